import { defineMessages } from 'react-intl';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { PaginatedListDefinition } from '@/ui/pages/PageBodyPaginatedList';
import { fetchDeskBookingsGet } from '../api/fetchDeskBookingsGet';
import { ListButtonDeskBooking } from './ListButtonDeskBooking';

export const deskBookingHistory: PaginatedListDefinition<DeskBooking, { networkRef: string; userRef: string }> = {
  fetchPage: fetchDeskBookingsGet,
  renderRow: (deskBooking) => <ListButtonDeskBooking deskBooking={deskBooking} />,
  refetchesOnReturn: true,
  ...defineMessages({
    emptyText: {
      id: 'suite-page-organization-membership-user-booking-history-list-empty',
      defaultMessage: 'No Bookings',
    },
    failedText: {
      id: 'suite-page-organization-membership-user-booking-history-fetch-failure',
      defaultMessage: "Couldn't show bookings. Check the internet and try again.",
    },
  }),
};
