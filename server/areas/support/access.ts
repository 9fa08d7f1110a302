import { hasMembershipRoleSupportAccess } from '@/data/access/access';
import { DAY } from '@/data/dates/durations';
import { TICKET_STATUS_CLOSED, TICKET_STATUS_SOLVED } from '@/data/records/ticket';
import { findOrganization, getRole, isAdministrator, type RequestContext } from '../../access';
import type { StoredTicket } from './data';

const DAYS_UNTIL_ARCHIVED = 30;

/** Who turns to the staff of a location, and finds there what they have answered. Whoever has left it may not any more. */
export const hasSupport = (asking: RequestContext, organizationRef: string) =>
  hasMembershipRoleSupportAccess(getRole(asking, organizationRef), findOrganization(asking, organizationRef));

export const canReadTicket = (asking: RequestContext, { organizationRef, userRefRequester }: StoredTicket) =>
  userRefRequester === asking.viewer?.userRef || isAdministrator(asking, organizationRef);

/** What a location's list of tickets shows to its reader. */
export const isInTicketList = (asking: RequestContext, ticket: StoredTicket) =>
  canReadTicket(asking, ticket) && !isArchived(ticket);

const isArchived = ({ status, updateDate }: StoredTicket) =>
  (status === TICKET_STATUS_SOLVED || status === TICKET_STATUS_CLOSED) &&
  Date.parse(updateDate) < Date.now() - DAYS_UNTIL_ARCHIVED * DAY;
