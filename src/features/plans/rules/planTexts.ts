import { defineMessages, type IntlShape } from 'react-intl';
import { getDateConfig } from '@/data/dates/dateFormats';
import { formatCredits, formatDayPasses } from '@/data/money/prices';
import type { Organization } from '@/data/records/organization';
import type { PlanPeriod } from '@/data/records/plan';
import type { Subscription } from '@/data/records/subscription';
import { isStringTrimmedEmpty, lowercaseWithinSentence } from '@/data/texts/texts';
import { formatCurrentAndNextTerm } from './formatCurrentAndNextTerm';

const periodLabels = defineMessages<PlanPeriod | 'unsupported'>({
  DAY: { id: 'utils-plans-period-day', defaultMessage: 'Day' },
  WEEK: { id: 'utils-plans-period-week', defaultMessage: 'Week' },
  MONTH: { id: 'utils-plans-period-month', defaultMessage: 'Month' },
  THREE_MONTHS: { id: 'utils-plans-period-three-months', defaultMessage: '3 months' },
  SIX_MONTHS: { id: 'utils-plans-period-six-months', defaultMessage: '6 months' },
  YEAR: { id: 'utils-plans-period-year', defaultMessage: 'Year' },
  unsupported: { id: 'utils-plans-period-unsupported', defaultMessage: 'Unsupported Period' },
});

export const getPlanPeriodTranslated = (intl: IntlShape, period: string | null | undefined): string =>
  intl.formatMessage(periodLabels[period as PlanPeriod] ?? periodLabels.unsupported);

export const getPlanTitle = (intl: IntlShape, title: string | null | undefined): string =>
  title && !isStringTrimmedEmpty(title)
    ? title
    : intl.formatMessage({ id: 'utils-plans-title-empty', defaultMessage: 'No Name' });

/** Example: "€50.00 / month". */
export const formatPricePerPlanPeriod = ({
  intl,
  planPeriod,
  price,
}: {
  intl: IntlShape;
  planPeriod: string;
  /** The formatted price. */
  price: string;
}): string => `${price} / ${lowercaseWithinSentence(getPlanPeriodTranslated(intl, planPeriod), intl)}`;

interface PlanPriceOptions {
  intl: IntlShape;
  organization: Pick<Organization, 'creditsEnabled' | 'currencyCode' | 'dayPassesEnabled'>;
}

/** Returns the price of a plan with its credits and day passes. Example: "€50.00, +5 ☆, +3 day passes". */
export function getPlanPrice({
  intl,
  organization: { creditsEnabled, currencyCode, dayPassesEnabled },
  planCredits,
  planDayPasses,
  planPrice,
}: PlanPriceOptions & {
  planPrice: number;
} & Pick<Subscription, 'planCredits' | 'planDayPasses'>): string {
  const parts = [intl.formatNumber(planPrice, { style: 'currency', currency: currencyCode })];
  if (creditsEnabled && planCredits) parts.push(`+${formatCredits(planCredits)}`);
  if (dayPassesEnabled && planDayPasses) parts.push(`+${formatDayPasses({ dayPasses: planDayPasses, intl })}`);
  return parts.join(', ');
}

/** Like `getPlanPrice`, but for a subscription: includes add-ons, and the next price if it changes. */
export const getSubscriptionPrice = (subscription: Subscription, context: PlanPriceOptions): string =>
  formatCurrentAndNextTerm(context.intl, subscription, ({ planCredits, planDayPasses, planWithAddonsPrice }) =>
    getPlanPrice({ ...context, planCredits, planDayPasses, planPrice: planWithAddonsPrice ?? 0 }),
  );

/** Describes how often and until when a subscription renews. */
export function getSubscriptionRenewDescription({
  intl,
  planDateEnd,
  planNextIntervalDateStart,
  planPeriod,
  planTimezoneId,
}: { intl: IntlShape } & Pick<
  Subscription,
  'planDateEnd' | 'planNextIntervalDateStart' | 'planPeriod' | 'planTimezoneId'
>): string {
  const period = lowercaseWithinSentence(getPlanPeriodTranslated(intl, planPeriod), intl);
  if (!planDateEnd) return intl.formatMessage({ defaultMessage: 'Renews forever every {period}.' }, { period });
  const dateEnd = intl.formatDate(planDateEnd, getDateConfig(planTimezoneId));
  return planNextIntervalDateStart
    ? intl.formatMessage({ defaultMessage: 'Renews every {period} until {dateEnd}.' }, { dateEnd, period })
    : intl.formatMessage({ defaultMessage: 'Until {dateEnd}.' }, { dateEnd });
}
