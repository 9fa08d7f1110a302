import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { EXCEPTION_PERMISSION_CALENDAR_DENIED } from '@/data/api/exceptions';
import { alertError, getAlertErrorOptions } from '@/data/helpers/errors';
import type { Organization } from '@/data/records/organization';
import type { RoomBooking } from '@/data/records/roomBooking';
import { useSelectorNetworkDomain } from '@/data/selectors/network';
import { addToCalendar } from '@/platform/calendar';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { pageLink } from '@/ui/navigation/pageLink';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';

interface ButtonAddToCalendarProps {
  booking: RoomBooking;
  organization: Organization;
}

/** Leaves the dialog for the person's own calendar, with a link back to the booking. */
export function ButtonAddToCalendar({ booking, organization }: ButtonAddToCalendarProps) {
  const intl = useIntl();
  const domain = useSelectorNetworkDomain();
  const close = useCloseScreen();

  const add = async () => {
    trackAmplitudeEvent('Room Booking Add to Calendar Tapped', { organizationId: organization.id });
    close();
    const isAllowed = await addToCalendar({
      title: booking.title ?? '',
      startDate: new Date(booking.dateStart).toISOString(),
      endDate: new Date(booking.dateEnd).toISOString(),
      location: organization.address,
      notes: booking.memo,
      url:
        domain +
        pageLink('/suite/organizations/:organizationId/rooms/booking/:bookingId', {
          organizationId: organization.id,
          bookingId: booking.id,
        }),
    });
    if (!isAllowed) alertError(getAlertErrorOptions({ type: EXCEPTION_PERMISSION_CALENDAR_DENIED }, intl));
  };

  return (
    <ButtonBigWrapper>
      <ButtonBigPrimary label={intl.formatMessage({ defaultMessage: 'Add to calendar' })} onTap={add} />
    </ButtonBigWrapper>
  );
}
