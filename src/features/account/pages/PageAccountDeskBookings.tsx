import { useIntl } from 'react-intl';
import { PageAccountHistory } from '@/features/account/sections/PageAccountHistory';
import { fetchDeskBookingsGet } from '@/features/desks/api/fetchDeskBookingsGet';
import { ListButtonDeskBooking } from '@/features/desks/sections/ListButtonDeskBooking';
import { pageLink } from '@/ui/navigation/pageLink';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodyPagedList } from '@/ui/pages/PageBodyPagedList';

export default function PageAccountDeskBookings() {
  const intl = useIntl();
  return (
    <PageAccountHistory title={intl.formatMessage({ defaultMessage: 'Desk Bookings' })}>
      {(own) => (
        <PageBodyPagedList
          fetchPage={fetchDeskBookingsGet}
          filters={{ limit: 25, ...own }}
          renderRow={(deskBooking) => (
            <ListButtonDeskBooking
              deskBooking={deskBooking}
              href={pageLink('/suite/organizations/:organizationId/desks/booking/:deskBookingId', {
                organizationId: deskBooking.organizationRef,
                deskBookingId: deskBooking.id,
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
