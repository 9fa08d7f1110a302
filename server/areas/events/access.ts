import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { hasMembershipRoleEventsAccess, hasMembershipVisibilityAccess } from '@/data/helpers/access';
import type { Event } from '@/data/records/event';
import { type Asking, allowIf, findOrganization, getRole, isAdministrator } from '../../access';
import { findRecord } from '../../records';

export const findEvent = ({ data }: Pick<Asking, 'data'>, id: unknown) =>
  findRecord(data.events, id, EXCEPTION_INVALID_PARAMS);

export function isEventVisible(asking: Asking, { organizationRef, visibilityType }: Event) {
  const role = getRole(asking, organizationRef);
  return (
    isAdministrator(asking, organizationRef) ||
    (hasMembershipRoleEventsAccess(role, findOrganization(asking, organizationRef)) &&
      hasMembershipVisibilityAccess(role, visibilityType))
  );
}

export function findVisibleEvent(asking: Asking, id: unknown): Event {
  const event = findEvent(asking, id);
  allowIf(isEventVisible(asking, event));
  return event;
}
