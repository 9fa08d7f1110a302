import { EXCEPTION_DESK_NOT_FOUND } from '@/data/api/exceptions';
import { hasMembershipRoleDesksAccess } from '@/data/helpers/access';
import type { Desk } from '@/data/records/desk';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { Asking } from '../../access';
import { findCurrent, findRecord } from '../../records';
import { isResourceVisible } from '../../resources';

export const findDesk = ({ data }: Asking, id: unknown) => findCurrent(data.desks, id, EXCEPTION_DESK_NOT_FOUND);

/** The desk of a booking, which may have been deleted since. */
export const findDeskOf = ({ data }: Asking, { deskRef }: DeskBooking) =>
  findRecord(data.desks, deskRef, EXCEPTION_DESK_NOT_FOUND);

export const isDeskVisible = (asking: Asking, desk: Desk, time?: number, until?: number) =>
  isResourceVisible(asking, desk, hasMembershipRoleDesksAccess, time, until);
