import type { IntlShape } from 'react-intl';
import { formatDate, getDateConfig } from '@/data/dates/dateFormats';
import { getCurrentAndNextTerms } from '@/data/money/subscriptionTerms';
import type { Subscription } from '@/data/records/subscription';

/** Something that was agreed on as it is in the period that runs, and from when on it is something else. */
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
