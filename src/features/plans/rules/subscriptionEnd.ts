import type { IntlShape } from 'react-intl';
import { MINUTE } from '@/data/dates/durations';
import { getDateFromDateObject, getDateTimeObjectInTimezone } from '@/data/dates/timeZones';
import type { SelectItem } from '@/ui/inputs/selectItems';
import { addPeriods } from './addPeriods';

export const SUBSCRIPTION_END_RENEWAL_NEVER = 'SUBSCRIPTION_END_RENEWAL_NEVER';
export const SUBSCRIPTION_END_RENEWAL_ON_DATE = 'SUBSCRIPTION_END_RENEWAL_ON_DATE';

export type SubscriptionEndRenewal = typeof SUBSCRIPTION_END_RENEWAL_NEVER | typeof SUBSCRIPTION_END_RENEWAL_ON_DATE;

/** Returns the options for the end of a subscription: never, or on a date. */
export const getSubscriptionEndRenewalItems = (intl: IntlShape): SelectItem<SubscriptionEndRenewal>[] => [
  {
    key: SUBSCRIPTION_END_RENEWAL_NEVER,
    value: SUBSCRIPTION_END_RENEWAL_NEVER,
    label: intl.formatMessage({ defaultMessage: 'Never' }),
  },
  {
    key: SUBSCRIPTION_END_RENEWAL_ON_DATE,
    value: SUBSCRIPTION_END_RENEWAL_ON_DATE,
    label: intl.formatMessage({ defaultMessage: 'On Date' }),
  },
];

/** Returns the end of the first billing period: the last minute of its last day in the subscription's time zone. */
export function getSubscriptionPeriodEndDate({
  dateStartMsec,
  planPeriod,
  timezoneId,
}: {
  dateStartMsec: number;
  planPeriod: string;
  timezoneId: string;
}): number {
  const dayStart = { ...getDateTimeObjectInTimezone({ date: dateStartMsec, timezoneId }), hour: 0, minute: 0 };
  return (
    getDateFromDateObject({ date: addPeriods(dayStart, planPeriod, 1), timezoneId }) + (dateStartMsec % MINUTE) - MINUTE
  );
}
