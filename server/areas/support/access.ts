import { DAY } from '@/data/helpers/durations';
import { TICKET_STATUS_CLOSED, TICKET_STATUS_SOLVED } from '@/data/records/ticket';
import { type Asking, isAdministrator } from '../../access';
import type { StoredTicket } from './data';

const DAYS_UNTIL_ARCHIVED = 30;

export const mayRead = (asking: Asking, { organizationRef, userRefRequester }: StoredTicket) =>
  userRefRequester === asking.viewer?.userRef || isAdministrator(asking, organizationRef);

/** What a location's list of tickets shows to its reader. */
export const isListed = (asking: Asking, ticket: StoredTicket) => mayRead(asking, ticket) && !isArchived(ticket);

const isArchived = ({ status, updateDate }: StoredTicket) =>
  (status === TICKET_STATUS_SOLVED || status === TICKET_STATUS_CLOSED) &&
  Date.parse(updateDate) < Date.now() - DAYS_UNTIL_ARCHIVED * DAY;
