import { defineMessages, useIntl } from 'react-intl';
import { fetchUserRoomBookingsGet } from '@/data/calls/fetchUserRoomBookingsGet';
import { roomBookingHistory } from '@/features/rooms/sections/roomBookingHistory';
import { MemberHistory } from '../frames/MemberHistory';

const history = {
  ...roomBookingHistory,
  fetchPage: fetchUserRoomBookingsGet,
  ...defineMessages({
    emptyText: {
      id: 'suite-page-organization-community-user-booking-history-list-empty',
      defaultMessage: 'No Room Bookings',
    },
  }),
};

export default function PageOrganizationCommunityUserRoomBookingHistory() {
  const intl = useIntl();
  return <MemberHistory title={intl.formatMessage({ defaultMessage: 'Room Bookings' })} history={history} />;
}
