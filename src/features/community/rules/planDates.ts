import type { IntlShape } from 'react-intl';
import { getDateConfig, selectUnit } from '@/data/dates/dateFormats';
import { countDaysBetween } from '@/data/dates/dates';
import { HOUR } from '@/data/dates/durations';
import { getDateObjectFromInTimezone, getTimestamp, isYearToday } from '@/data/dates/timeZones';
import { isSubscriptionUpcoming } from '@/data/money/subscriptionDates';
import type { Subscription } from '@/data/records/subscription';

interface RenewalOptions {
  intl: IntlShape;
  subscription: Subscription;
  now: number;
}

/** Formats the time until a subscription renews or starts: "in 3 hours", "tomorrow" or "in 12 days". */
export function getPlanDateRenewal({ intl, subscription, now }: RenewalOptions): string | undefined {
  const { planPeriod, planDateStart, planNextIntervalDateStart, planTimezoneId: timezoneId } = subscription;
  if (!planPeriod) return undefined;
  const date = isSubscriptionUpcoming(subscription, now) ? planDateStart : planNextIntervalDateStart;
  if (!date) return undefined;

  const format = (value: number, unit: 'day' | 'hour' | 'minute' | 'second') =>
    intl.formatRelativeTime(value, unit, { numeric: 'auto' });
  const { unit, value } = selectUnit(now, date);
  if (unit === 'second' || unit === 'minute' || unit === 'hour') return format(value, unit);
  const getDay = (instant: number | string) => getDateObjectFromInTimezone({ date: instant, timezoneId });
  const days = countDaysBetween(getDay(now), getDay(date));
  return days === 0 ? format(Math.round((getTimestamp(date) - now) / HOUR), 'hour') : format(days, 'day');
}

/** Formats the end date of a subscription, if it has one. */
export function getPlanDateEnd({ intl, subscription, now }: RenewalOptions): string | undefined {
  const { planPeriod, planDateEnd, planTimezoneId: timezoneId } = subscription;
  if (!planPeriod || !planDateEnd) return undefined;
  const isThisYear = isYearToday({ date: planDateEnd, now, timezoneId });
  return intl.formatDate(planDateEnd, { ...getDateConfig(timezoneId), ...(isThisYear && { year: undefined }) });
}
