import type { IntlShape } from 'react-intl';
import { formatDate, getDateConfig } from '@/data/dates/dateFormats';
import { getCurrentAndNextTerms } from '@/data/money/subscriptionTerms';
import type { Subscription } from '@/data/records/subscription';

/**
 * Formats a term of a subscription, such as its price. If the term changes with the next period, the text includes the
 * new value and the date.
 */
export function formatCurrentAndNextTerm(
  intl: IntlShape,
  subscription: Subscription,
  format: (terms: Subscription) => string,
): string {
  const { planNextIntervalDateStart = '', planTimezoneId } = subscription;
  const [value = '', nextValue = value] = getCurrentAndNextTerms(subscription).map(format);
  return nextValue === value
    ? value
    : intl.formatMessage(
        { defaultMessage: '{value} (starting {date}: {nextValue})' },
        { value, nextValue, date: formatDate(intl, planNextIntervalDateStart ?? '', getDateConfig(planTimezoneId)) },
      );
}
