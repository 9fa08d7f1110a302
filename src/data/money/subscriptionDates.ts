import type { IntlShape } from 'react-intl';
import { formatDate, getDateConfig } from '@/data/dates/dateFormats';
import { MINUTE } from '@/data/dates/durations';
import { formatInterval, isDateFuture } from '@/data/dates/intervals';
import { getLastWholeDay } from '@/data/dates/timeZones';
import type { Subscription } from '@/data/records/subscription';

/** `now` is rounded down to the minute, so a new subscription could seem to start in the future. */
export const isSubscriptionUpcoming = ({ planDateStart }: Subscription, now: number) =>
  isDateFuture(planDateStart ?? 0, now + MINUTE);

/** Returns the start of an upcoming subscription, or the end of the current one, if it has one. */
export function formatSubscriptionDate({
  intl,
  now,
  subscription,
}: {
  intl: IntlShape;
  now: number;
  subscription: Subscription;
}): string | undefined {
  const { planDateEnd, planDateStart, planTimezoneId } = subscription;
  const format = (date: string) => formatDate(intl, date, getDateConfig(planTimezoneId));
  if (planDateStart && isSubscriptionUpcoming(subscription, now))
    return intl.formatMessage({ defaultMessage: 'Starts {startDate}' }, { startDate: format(planDateStart) });
  return planDateEnd
    ? intl.formatMessage({ defaultMessage: 'Until {endDate}' }, { endDate: format(planDateEnd) })
    : undefined;
}

/** Formats the current billing period, such as "Mar 1, 2026 – Mar 31, 2026". */
export function formatCurrentPeriod(
  intl: IntlShape,
  { planIntervalDateEnd, planIntervalDateStart, planTimezoneId }: Subscription,
): string | undefined {
  if (!planIntervalDateStart || !planIntervalDateEnd) return undefined;
  const options = getDateConfig(planTimezoneId);
  const period = { startDate: planIntervalDateStart, endDate: planIntervalDateEnd, timezoneId: planTimezoneId };
  return formatInterval(
    intl.formatDate(planIntervalDateStart, options),
    formatDate(intl, getLastWholeDay(period) ?? planIntervalDateEnd, options),
  );
}
