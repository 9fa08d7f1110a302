import { useIntl } from 'react-intl';
import { PageAccountHistory } from '@/features/account/sections/PageAccountHistory';
import { deskBookingHistory } from '@/features/desks/sections/deskBookingHistory';

export default function PageAccountDeskBookings() {
  const intl = useIntl();
  return (
    <PageAccountHistory title={intl.formatMessage({ defaultMessage: 'Desk Bookings' })} history={deskBookingHistory} />
  );
}
