import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { hasMembershipRoleEventsAccess, hasMembershipVisibilityAccess } from '@/data/helpers/access';
import type { Event } from '@/data/records/event';
import type { EventUser } from '@/data/records/eventUser';
import { type Asking, allowIf, findOrganization, getRole, isAdministrator } from '../../access';
import { findCurrent, findRecord, isCurrent } from '../../records';

export const findEvent = ({ data }: Pick<Asking, 'data'>, id: unknown) =>
  findCurrent(data.events, id, EXCEPTION_INVALID_PARAMS);

/** The event of a ticket, which may have been deleted since. */
export const findEventOf = ({ data }: Asking, { eventRef }: EventUser) =>
  findRecord(data.events, eventRef, EXCEPTION_INVALID_PARAMS);

export function isEventVisible(asking: Asking, event: Event) {
  const { organizationRef, visibilityType } = event;
  const role = getRole(asking, organizationRef);
  return (
    isCurrent(event) &&
    (isAdministrator(asking, organizationRef) ||
      (hasMembershipRoleEventsAccess(role, findOrganization(asking, organizationRef)) &&
        hasMembershipVisibilityAccess(role, visibilityType)))
  );
}

export function findVisibleEvent(asking: Asking, id: unknown): Event {
  const event = findEvent(asking, id);
  allowIf(isEventVisible(asking, event));
  return event;
}
