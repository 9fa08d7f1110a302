import type { IntlShape } from 'react-intl';
import { compareDates } from '@/data/comparison/sorting';
import { TICKET_STATUS_CLOSED, TICKET_STATUS_SOLVED, type Ticket } from '@/data/records/ticket';
import { getSearchableText, getSearchResults, getUserBasicInfo } from '@/data/texts/search';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { getTicketStatusTranslated, getTicketTypeTranslated } from './ticketLabels';

const isTicketClosed = ({ status }: Ticket) => status === TICKET_STATUS_SOLVED || status === TICKET_STATUS_CLOSED;

/** Sorts open tickets first, and then by the last change, the latest first. */
export const getSortedTickets = (tickets: Ticket[]): Ticket[] =>
  [...tickets].sort(
    (one, other) =>
      Number(isTicketClosed(one)) - Number(isTicketClosed(other)) || compareDates(other.updateDate, one.updateDate),
  );

/** Returns the tickets that match the search, or all if it is empty. */
export function searchTickets(intl: IntlShape, tickets: Ticket[], search: string): Ticket[] {
  if (isStringTrimmedEmpty(search)) return tickets;
  return getSearchResults(tickets, search, ({ description, number, status, type, userAssignee, userRequester }) =>
    getSearchableText([
      description,
      `#${number}`,
      getTicketStatusTranslated(intl, status),
      getTicketTypeTranslated(intl, type),
      ...getUserBasicInfo(userAssignee ?? undefined),
      ...getUserBasicInfo(userRequester),
    ]),
  );
}
