import type { Ticket } from '@/data/records/ticket';
import {
  TICKET_ACTIVITY_TYPE_ASSIGNEE_UPDATED,
  TICKET_ACTIVITY_TYPE_TICKET_CREATED,
  type TicketActivity,
} from '@/data/records/ticketActivity';
import type { User } from '@/data/records/user';
import type { RequestContext } from '../../access';
import { serializeUser, serializeUserAtLocation } from '../../people';
import type { StoredTicket, StoredTicketActivity } from './data';

export const serializeTicket = (context: RequestContext, ticket: StoredTicket): Ticket => ({
  ...ticket,
  userRequester: serializeUser(context, ticket.userRefRequester),
  userAssignee: serializeUser(context, ticket.userRefAssignee ?? undefined) ?? null,
});

/** Adds the users involved in an activity, and their memberships at the location. */
export function serializeActivity(
  context: RequestContext,
  ticket: StoredTicket,
  activity: StoredTicketActivity,
): TicketActivity {
  const find = (userRef: string | null | undefined) =>
    serializeUserAtLocation(context, ticket.organizationRef, userRef ?? undefined);
  const author = find(activity.userRef);
  const presented = { ...activity, user: author?.user as User, membershipRef: author?.membershipRef };

  if (activity.type === TICKET_ACTIVITY_TYPE_TICKET_CREATED)
    return { ...presented, membershipRefRequester: find(ticket.userRefRequester)?.membershipRef };
  if (activity.type !== TICKET_ACTIVITY_TYPE_ASSIGNEE_UPDATED) return presented;
  const before = find(activity.userRefAssigneeBefore);
  const after = find(activity.userRefAssigneeAfter);
  return {
    ...presented,
    userAssigneeBefore: before?.user,
    membershipRefAssigneeBefore: before?.membershipRef,
    userAssigneeAfter: after?.user,
    membershipRefAssigneeAfter: after?.membershipRef,
  };
}
