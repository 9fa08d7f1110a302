import type { IntlShape } from 'react-intl';
import { getSearchLabel, getSearchResults, getUserBasicInfo } from '@/data/helpers/search';
import { compareDates } from '@/data/helpers/sorting';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { TICKET_STATUS_CLOSED, TICKET_STATUS_SOLVED, type Ticket } from '@/data/records/ticket';
import { getTicketStatusTranslated, getTicketTypeTranslated } from './ticketLabels';

const isClosed = ({ status }: Ticket) => status === TICKET_STATUS_SOLVED || status === TICKET_STATUS_CLOSED;

/** What is still open comes first, and then what has changed last. */
export const getSortedTickets = (tickets: Ticket[]): Ticket[] =>
  [...tickets].sort(
    (one, other) => Number(isClosed(one)) - Number(isClosed(other)) || compareDates(other.updateDate, one.updateDate),
  );

/** The tickets that say what somebody is looking for; all of them while nobody is. */
export function findTickets(intl: IntlShape, tickets: Ticket[], search: string): Ticket[] {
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
