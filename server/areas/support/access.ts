import { hasMembershipRoleSupportAccess } from '@/data/access/access';
import { DAY } from '@/data/dates/durations';
import { TICKET_STATUS_CLOSED, TICKET_STATUS_SOLVED } from '@/data/records/ticket';
import { findOrganization, getRole, isAdministrator, type RequestContext } from '../../access';
import type { StoredTicket } from './data';

const DAYS_UNTIL_ARCHIVED = 30;

/** Whether the viewer can create tickets at a location and comment on them. */
export const hasSupportAccess = (context: RequestContext, organizationRef: string) =>
  hasMembershipRoleSupportAccess(getRole(context, organizationRef), findOrganization(context, organizationRef));

export const canReadTicket = (context: RequestContext, { organizationRef, userRefRequester }: StoredTicket) =>
  userRefRequester === context.viewer?.userRef || isAdministrator(context, organizationRef);

/** Whether the viewer's list contains the ticket. Tickets are archived some time after they were solved or closed. */
export const isInTicketList = (context: RequestContext, ticket: StoredTicket) =>
  canReadTicket(context, ticket) && !isArchived(ticket);

const isArchived = ({ status, updateDate }: StoredTicket) =>
  (status === TICKET_STATUS_SOLVED || status === TICKET_STATUS_CLOSED) &&
  Date.parse(updateDate) < Date.now() - DAYS_UNTIL_ARCHIVED * DAY;
