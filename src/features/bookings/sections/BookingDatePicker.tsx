import { useIntl } from 'react-intl';
import type { DateObject } from '@/data/dates/dates';
import { getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNow } from '@/data/hooks/useClock';
import { DatePicker } from '@/ui/inputs/DatePicker';
import { getBookingPeriodAvailabilityLimit } from '../rules/bookingPeriod';

interface BookingDatePickerProps {
  date: DateObject;
  onChange: (date: DateObject) => void;
  /** How far ahead members can book. Admins have no limit. */
  period: string | undefined;
  isDisabled?: boolean;
}

/** Date picker for a booking, starting with today in the location's time zone. */
export function BookingDatePicker({ period, ...field }: BookingDatePickerProps) {
  const intl = useIntl();
  const now = useNow();
  const { isAdmin, organization } = useOrganizationContext();
  const today = getDateObjectFromInTimezone({ date: now, timezoneId: organization.timezoneId });
  return (
    <DatePicker
      {...field}
      iconLeftNameAndroid="event"
      label={intl.formatMessage({ defaultMessage: 'Date' })}
      minimumDate={today}
      maximumDate={isAdmin ? undefined : getBookingPeriodAvailabilityLimit({ dateStartObject: today, period })}
    />
  );
}
