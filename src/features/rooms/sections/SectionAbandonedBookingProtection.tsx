import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import { autoReleaseMinutes, checkInMinutes } from '@/data/records/roomIntervals';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { SectionGroupSwitch } from '@/ui/inputs/SectionGroupSwitch';
import { getSelectItems } from '@/ui/inputs/selectItems';
import type { RoomValues } from '../rules/roomForm';
import {
  getRoomBookingAutoReleaseTimeIntervalLabel,
  getRoomBookingCheckInTimeIntervalLabel,
} from '../rules/roomLabels';

/** Settings for cancelling bookings if nobody checks in. */
export function SectionAbandonedBookingProtection({ form }: { form: Form<RoomValues> }) {
  const intl = useIntl();
  return (
    <>
      <SectionGroupSwitch
        {...form.getSwitchProps('bookingAutoReleaseEnabled')}
        header={intl.formatMessage({ defaultMessage: 'Abandoned Booking Protection' })}
        label={intl.formatMessage({ id: 'check-in-room-switch', defaultMessage: 'Check In' })}
        textHelper={intl.formatMessage({
          defaultMessage:
            'Enable check-in through the room display. Bookings are automatically deleted if nobody checks in. Applies to free bookings only.',
        })}
      />
      {form.values.bookingAutoReleaseEnabled && (
        <>
          <SectionGroupSelect
            {...form.getSelectProps('bookingAutoReleaseInterval')}
            iconLeftNameAndroid="update"
            label={intl.formatMessage({ defaultMessage: 'Abandoned Threshold' })}
            items={getSelectItems(intl, Object.keys(autoReleaseMinutes), getRoomBookingAutoReleaseTimeIntervalLabel)}
            textHelper={intl.formatMessage({
              defaultMessage: 'Time to wait before a booking is deleted if nobody checks in.',
            })}
          />
          <SectionGroupSelect
            {...form.getSelectProps('bookingCheckInInterval')}
            iconLeftNameAndroid="update"
            label={intl.formatMessage({
              id: 'suite-page-organization-bookings-property-create-booking-check-in-interval-label',
              defaultMessage: 'Early Check In',
            })}
            items={getSelectItems(intl, Object.keys(checkInMinutes), getRoomBookingCheckInTimeIntervalLabel)}
            textHelper={intl.formatMessage({ defaultMessage: 'Allow to check in before the booking starts.' })}
          />
        </>
      )}
    </>
  );
}
