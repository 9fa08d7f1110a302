import { defineMessages } from 'react-intl';
import type { EventUser } from '@/data/records/eventUser';
import type { PaginatedListDefinition } from '@/ui/pages/PageBodyPaginatedList';
import { type EventUserFilters, fetchEventUsersGet } from '../api/fetchEventUsersGet';
import { ListButtonEventPass } from './ListButtonEventPass';

export const eventTicketHistory: PaginatedListDefinition<EventUser, EventUserFilters> = {
  fetchPage: fetchEventUsersGet,
  renderRow: (eventUser, { change }) => (
    <ListButtonEventPass
      eventUser={eventUser}
      onDelete={(id) => change(id, { deleteDate: new Date().toISOString() })}
    />
  ),
  ...defineMessages({
    emptyText: { id: 'no-tickets-events', defaultMessage: 'No Tickets' },
    failedText: { defaultMessage: "Couldn't show tickets. Check the internet and try again." },
  }),
};
