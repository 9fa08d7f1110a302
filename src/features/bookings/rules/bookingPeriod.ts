import { defineMessages, type IntlShape, type MessageDescriptor } from 'react-intl';
import { addDays, addMonths, addYears, type DateObject, getDateQuerystring } from '@/data/dates/dates';
import * as periods from '@/data/records/bookingPeriod';

/** Returns the last day that members can book, counted from `dateStartObject`. Without a period, that day itself. */
export function getBookingPeriodAvailabilityLimit({
  dateStartObject,
  period,
}: {
  dateStartObject: DateObject;
  period: string | undefined;
}): DateObject {
  const dayBefore = addDays(dateStartObject, -1);
  switch (period) {
    case periods.BOOKING_PERIOD_ONE_WEEK:
      return addDays(dayBefore, 7);
    case periods.BOOKING_PERIOD_TWO_WEEKS:
      return addDays(dayBefore, 14);
    case periods.BOOKING_PERIOD_ONE_MONTH:
      return addMonths(dayBefore, 1);
    case periods.BOOKING_PERIOD_THREE_MONTHS:
      return addMonths(dayBefore, 3);
    case periods.BOOKING_PERIOD_SIX_MONTHS:
      return addMonths(dayBefore, 6);
    case periods.BOOKING_PERIOD_ONE_YEAR:
      return addYears(dayBefore, 1);
    default:
      return dateStartObject;
  }
}

/** Whether members can't book a day yet, because it is after the booking period. */
export function isBeyondBookingPeriod({
  dateObject,
  ...window
}: {
  dateObject: DateObject;
  dateStartObject: DateObject;
  period: string | undefined;
}): boolean {
  return getDateQuerystring(dateObject) > getDateQuerystring(getBookingPeriodAvailabilityLimit(window));
}

const bookingPeriodLabels: Record<string, MessageDescriptor> = defineMessages({
  [periods.BOOKING_PERIOD_ONE_WEEK]: { defaultMessage: '1 week' },
  [periods.BOOKING_PERIOD_TWO_WEEKS]: { defaultMessage: '2 weeks' },
  [periods.BOOKING_PERIOD_ONE_MONTH]: { defaultMessage: '1 month' },
  [periods.BOOKING_PERIOD_THREE_MONTHS]: { defaultMessage: '3 months' },
  [periods.BOOKING_PERIOD_SIX_MONTHS]: { defaultMessage: '6 months' },
  [periods.BOOKING_PERIOD_ONE_YEAR]: { defaultMessage: '1 year' },
});

export const getBookingPeriodLabel = (intl: IntlShape, period: string): string | undefined =>
  bookingPeriodLabels[period] && intl.formatMessage(bookingPeriodLabels[period]);
