import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { PageAccountHistory } from '@/features/account/sections/PageAccountHistory';
import { roomBookingHistory } from '@/features/rooms/sections/roomBookingHistory';

export default function PageAccountRoomBookings() {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Account Room Bookings Opened');
  return (
    <PageAccountHistory title={intl.formatMessage({ defaultMessage: 'Room Bookings' })} history={roomBookingHistory} />
  );
}
