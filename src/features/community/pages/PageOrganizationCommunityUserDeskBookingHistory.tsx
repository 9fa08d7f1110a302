import { defineMessages, useIntl } from 'react-intl';
import { fetchUserDeskBookingsGet } from '@/data/calls/fetchUserDeskBookingsGet';
import { deskBookingHistory } from '@/features/desks/sections/deskBookingHistory';
import { MemberHistory } from '../frames/MemberHistory';

const history = {
  ...deskBookingHistory,
  fetchPage: fetchUserDeskBookingsGet,
  ...defineMessages({
    emptyText: {
      id: 'suite-page-organization-community-user-desk-booking-history-list-empty',
      defaultMessage: 'No Desk Bookings',
    },
  }),
};

export default function PageOrganizationCommunityUserDeskBookingHistory() {
  const intl = useIntl();
  return <MemberHistory title={intl.formatMessage({ defaultMessage: 'Desk Bookings' })} history={history} />;
}
