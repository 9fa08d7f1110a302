import { defineMessages } from 'react-intl';
import type { RoomBooking } from '@/data/records/roomBooking';
import type { PaginatedListDefinition } from '@/ui/pages/PageBodyPaginatedList';
import { fetchRoomBookingsGet } from '../api/fetchRoomBookingsGet';
import { ListButtonRoomBooking } from './ListButtonRoomBooking';

export const roomBookingHistory: PaginatedListDefinition<RoomBooking, { networkRef: string; userRef: string }> = {
  fetchPage: fetchRoomBookingsGet,
  renderRow: (roomBooking) => <ListButtonRoomBooking roomBooking={roomBooking} />,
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
