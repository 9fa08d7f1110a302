import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { PageAccountHistory } from '@/features/account/sections/PageAccountHistory';
import { fetchRoomBookingsGet } from '@/features/rooms/api/fetchRoomBookingsGet';
import { ListButtonRoomBooking } from '@/features/rooms/sections/ListButtonRoomBooking';
import { pageLink } from '@/ui/navigation/pageLink';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodyPagedList } from '@/ui/pages/PageBodyPagedList';

export default function PageAccountRoomBookings() {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Account Room Bookings Opened');

  return (
    <PageAccountHistory title={intl.formatMessage({ defaultMessage: 'Room Bookings' })}>
      {(own) => (
        <PageBodyPagedList
          fetchPage={fetchRoomBookingsGet}
          filters={{ limit: 25, ...own }}
          renderRow={(roomBooking) => (
            <ListButtonRoomBooking
              roomBooking={roomBooking}
              href={pageLink('/suite/organizations/:organizationId/rooms/booking/:bookingId', {
                organizationId: roomBooking.organizationRef,
                bookingId: roomBooking.id,
              })}
            />
          )}
          emptyText={intl.formatMessage({ defaultMessage: 'No Bookings' })}
          renderFailure={() => (
            <PageBodyNoData
              text={intl.formatMessage({ defaultMessage: "Couldn't show bookings. Check the internet and try again." })}
            />
          )}
        />
      )}
    </PageAccountHistory>
  );
}
