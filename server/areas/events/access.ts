import { hasMembershipRoleEventsAccess, hasMembershipVisibilityAccess } from '@/data/access/access';
import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import type { Event } from '@/data/records/event';
import type { EventUser } from '@/data/records/eventUser';
import { assertAllowed, findOrganization, getRole, isAdministrator, type RequestContext } from '../../access';
import { findNotDeleted, findRecord, isNotDeleted } from '../../records';

export const findEvent = ({ data }: Pick<RequestContext, 'data'>, id: unknown) =>
  findNotDeleted(data.events, id, EXCEPTION_INVALID_PARAMS);

/** The event of a ticket, even if it was deleted. */
export const findEventOfTicket = ({ data }: RequestContext, { eventRef }: EventUser) =>
  findRecord(data.events, eventRef, EXCEPTION_INVALID_PARAMS);

export function isEventVisible(context: RequestContext, event: Event) {
  const { organizationRef, visibilityType } = event;
  const role = getRole(context, organizationRef);
  return (
    isNotDeleted(event) &&
    (isAdministrator(context, organizationRef) ||
      (hasMembershipRoleEventsAccess(role, findOrganization(context, organizationRef)) &&
        hasMembershipVisibilityAccess(role, visibilityType)))
  );
}

export function findVisibleEvent(context: RequestContext, id: unknown): Event {
  const event = findEvent(context, id);
  assertAllowed(isEventVisible(context, event));
  return event;
}
