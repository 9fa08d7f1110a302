import { EVENT_ROLE_TYPE_ATTENDEE } from '@/data/records/eventUser';
import type { Area } from '../../api';
import { filterHistory, sortByDate } from '../../history';
import { answerPage } from '../../paging';
import { presentEventUser } from './present';

export const calls: Area = ({ get }) => {
  get('/event_users/v1.0', (call) => {
    const { data, query } = call;
    const { 'endDate[gt]': after, 'endDate[lt]': before, includeDeleted, order } = query;
    const findEvent = (eventRef: string) => data.events.find(({ id }) => id === eventRef);

    const tickets = filterHistory(call, data.eventUsers, ({ userRef }) => userRef).filter((ticket) => {
      const endDate = Date.parse(findEvent(ticket.eventRef)?.endDate ?? '');
      return (
        ticket.role === EVENT_ROLE_TYPE_ATTENDEE &&
        (includeDeleted === 'true' || !ticket.deleteDate) &&
        (!after || endDate > Date.parse(after)) &&
        (!before || endDate < Date.parse(before))
      );
    });
    const sorted = sortByDate(tickets, ({ eventRef }) => findEvent(eventRef)?.startDate, order);
    return answerPage('eventUsers', sorted, query, (ticket) => presentEventUser(call, ticket));
  });
};
