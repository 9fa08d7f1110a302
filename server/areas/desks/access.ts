import { hasMembershipRoleDesksAccess } from '@/data/access/access';
import { EXCEPTION_DESK_NOT_FOUND } from '@/data/api/exceptions';
import type { Desk } from '@/data/records/desk';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { RequestContext } from '../../access';
import { findNotDeleted, findRecord } from '../../records';
import { isResourceVisible } from '../../resources';

export const findDesk = ({ data }: RequestContext, id: unknown) =>
  findNotDeleted(data.desks, id, EXCEPTION_DESK_NOT_FOUND);

/** The desk of a booking, even if it was deleted. */
export const findDeskOfBooking = ({ data }: RequestContext, { deskRef }: DeskBooking) =>
  findRecord(data.desks, deskRef, EXCEPTION_DESK_NOT_FOUND);

export const isDeskVisible = (context: RequestContext, desk: Desk, time?: number, until?: number) =>
  isResourceVisible(context, desk, hasMembershipRoleDesksAccess, time, until);
