import type { IntlShape } from 'react-intl';
import { formatDate, getDateConfig } from '@/data/helpers/dateFormats';
import { formatInterval, isDateFuture } from '@/data/helpers/intervals';
import type { Subscription } from '@/data/records/subscription';

/** When a subscription starts, or until when it goes on; nothing for one that runs without end. */
export function getSubscriptionDate({
  intl,
  now,
  subscription: { planDateEnd, planDateStart, planTimezoneId },
}: {
  intl: IntlShape;
  now: number;
  subscription: Subscription;
}): string | undefined {
  const format = (date: string) => formatDate(intl, date, getDateConfig(planTimezoneId));
  if (planDateStart && isDateFuture(planDateStart, now))
    return intl.formatMessage({ defaultMessage: 'Starts {startDate}' }, { startDate: format(planDateStart) });
  return planDateEnd
    ? intl.formatMessage({ defaultMessage: 'Until {endDate}' }, { endDate: format(planDateEnd) })
    : undefined;
}

/** "Mar 1, 2026 – Mar 31, 2026". */
export function getCurrentPeriod(
  intl: IntlShape,
  { planIntervalDateEnd, planIntervalDateStart, planTimezoneId }: Subscription,
): string | undefined {
  if (!planIntervalDateStart || !planIntervalDateEnd) return undefined;
  const options = getDateConfig(planTimezoneId);
  return formatInterval(
    intl.formatDate(planIntervalDateStart, options),
    formatDate(intl, planIntervalDateEnd, options),
  );
}
