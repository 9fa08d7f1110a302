import { EXCEPTION_DESK_NOT_FOUND } from '@/data/api/exceptions';
import { hasMembershipRoleDesksAccess } from '@/data/helpers/access';
import type { Desk } from '@/data/records/desk';
import type { Asking } from '../../access';
import { findRecord } from '../../records';
import { isResourceVisible } from '../../resources';

export const findDesk = ({ data }: Asking, id: unknown) => findRecord(data.desks, id, EXCEPTION_DESK_NOT_FOUND);

export const isDeskVisible = (asking: Asking, desk: Desk) =>
  isResourceVisible(asking, desk, hasMembershipRoleDesksAccess);
