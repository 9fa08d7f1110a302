import { useIntl } from 'react-intl';
import { formatTime, getDateTimeConfig, getTimeConfig } from '@/data/dates/dateFormats';
import { formatInterval, formatWholeDays, isDateFuture } from '@/data/dates/intervals';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNow } from '@/data/hooks/useClock';
import { displayResourceLocation } from '@/data/records/resources';
import type { RoomBooking } from '@/data/records/roomBooking';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import {
  getUserHasBookingPaymentPermission,
  getUserHasBookingPrivateInfoPermission,
} from '@/features/bookings/rules/permissions';
import { CancelNotice } from '@/features/bookings/sections/CancelNotice';
import { SectionBookingPaymentStatus } from '@/features/bookings/sections/SectionBookingPaymentStatus';
import { SectionBookingPeople } from '@/features/bookings/sections/SectionBookingPeople';
import { SectionBookingSummary } from '@/features/bookings/sections/SectionBookingSummary';
import { useViewerMemberships } from '@/features/bookings/sections/useViewerMemberships';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { isCheckInAwaited } from '../rules/checkIn';
import { BookingAttendees } from './BookingAttendees';

interface BookingDetailsProps {
  booking: RoomBooking;
  /** Opens the payment page of the gateway. Undefined if the booking is paid. */
  onPaymentComplete?: () => void;
}

/** Details of a booking, as far as the viewer has permission to see them. */
export function BookingDetails({ booking, onPaymentComplete }: BookingDetailsProps) {
  const { dateEnd, dateStart, deleteDate, gcalEventLink, isGCalImported, memo, room, title } = booking;
  const intl = useIntl();
  const now = useNow();
  const { organization } = useOrganizationContext();
  const { timezoneId } = organization;
  const viewed = { booking, ...useViewerMemberships() };

  return (
    <>
      <SectionBookingSummary
        iconName="event"
        title={isStringTrimmedEmpty(title) ? intl.formatMessage({ defaultMessage: 'No Title' }) : title}
        place={displayResourceLocation(room)}
        time={
          formatWholeDays({ startDate: dateStart, endDate: dateEnd, intl, now, timezoneId }) ??
          formatInterval(
            intl.formatDate(dateStart, getDateTimeConfig(timezoneId)),
            formatTime(intl, dateEnd, getTimeConfig(timezoneId)),
          )
        }
        memo={getUserHasBookingPrivateInfoPermission(viewed) && memo}
      />

      <SectionBookingPeople booking={booking}>
        <BookingAttendees booking={booking} />
      </SectionBookingPeople>

      {isGCalImported && (
        <SectionGroup
          footer={intl.formatMessage({
            defaultMessage: 'This booking was created by Google Calendar and can only be managed from there.',
          })}
        >
          {gcalEventLink && /^https?:/i.test(gcalEventLink) && (
            <ButtonsRowColumn>
              <ButtonFullListItem
                typeAndroid="outlined"
                label={intl.formatMessage({ defaultMessage: 'Google Calendar Booking' })}
                onTap={() => openURLEmbedded(gcalEventLink)}
              />
            </ButtonsRowColumn>
          )}
        </SectionGroup>
      )}

      {!isGCalImported && getUserHasBookingPaymentPermission(viewed) && (
        <>
          <SectionBookingPaymentStatus booking={booking} onPaymentComplete={onPaymentComplete} />
          {isCheckInAwaited(room, booking) && isDateFuture(dateEnd, now) && (
            <SectionGroup
              footer={intl.formatMessage({
                defaultMessage:
                  'This booking requires a check in via the room display at the door. If nobody checks in, the booking will auto-cancel after a few minutes to free up space.',
              })}
            />
          )}
        </>
      )}

      {deleteDate && <SectionGroup footer={<CancelNotice kind="booking" record={booking} />} />}
    </>
  );
}
