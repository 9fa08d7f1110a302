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
  /** How far members may book ahead. Administrators may without an end. */
  period: string | undefined;
  isDisabled?: boolean;
}

/** The day of a booking at the location around, from today on. */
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
