import type { IntlShape } from 'react-intl';
import { compareDates } from '@/data/comparison/sorting';
import { TICKET_STATUS_CLOSED, TICKET_STATUS_SOLVED, type Ticket } from '@/data/records/ticket';
import { getSearchLabel, getSearchResults, getUserBasicInfo } from '@/data/texts/search';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { getTicketStatusTranslated, getTicketTypeTranslated } from './ticketLabels';

const isTicketClosed = ({ status }: Ticket) => status === TICKET_STATUS_SOLVED || status === TICKET_STATUS_CLOSED;

/** What is still open comes first, and then what has changed last. */
export const getSortedTickets = (tickets: Ticket[]): Ticket[] =>
  [...tickets].sort(
    (one, other) =>
      Number(isTicketClosed(one)) - Number(isTicketClosed(other)) || compareDates(other.updateDate, one.updateDate),
  );

/** The tickets that say what somebody is looking for; all of them while nobody is. */
export function searchTickets(intl: IntlShape, tickets: Ticket[], search: string): Ticket[] {
  if (isStringTrimmedEmpty(search)) return tickets;
  return getSearchResults(tickets, search, ({ description, number, status, type, userAssignee, userRequester }) =>
    getSearchLabel([
      description,
      `#${number}`,
      getTicketStatusTranslated(intl, status),
      getTicketTypeTranslated(intl, type),
      ...getUserBasicInfo(userAssignee ?? undefined),
      ...getUserBasicInfo(userRequester),
    ]),
  );
}
