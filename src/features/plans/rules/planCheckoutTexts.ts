import type { IntlShape } from 'react-intl';
import { getDateWithMonthLongConfig } from '@/data/dates/dateFormats';
import { formatCredits, formatDayPasses } from '@/data/money/prices';
import { getPriceWithTaxes } from '@/data/money/taxes';
import type { Organization } from '@/data/records/organization';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import type { Quote } from '@/features/payments/checkout/useQuote';
import type { PlanGrants, PlanPrice } from '../api/fetchPaymentMethodsPlan';
import { formatPricePerPlanPeriod } from './planTexts';

/**
 * Returns a sentence with the price of a plan. If the first period is prorated, it contains the amount due today and
 * the price from the next period on.
 */
export function getPlanPriceSentence({
  intl,
  planPeriod,
  price: { currencyCode, isProrated, moneyAmount = 0, moneyGrossAmount = 0, nextIntervalDate, taxIsInclusive, taxRate },
  timezoneId,
}: {
  intl: IntlShape;
  planPeriod: string;
  price: PlanPrice;
  /** Time zone of the location. */
  timezoneId: string;
}): string {
  const format = (amount: number) => intl.formatNumber(amount, { style: 'currency', currency: currencyCode });
  const priceMoney = getPriceWithTaxes({
    intl,
    priceLabel: format(moneyAmount),
    taxEnabled: taxRate !== undefined,
    taxIsInclusive,
    taxRate,
  });
  if (!isProrated) return intl.formatMessage({ defaultMessage: 'The price is {priceMoney}.' }, { priceMoney });

  const today = intl.formatMessage({ defaultMessage: 'Due today: {price}.' }, { price: format(moneyGrossAmount) });
  if (!nextIntervalDate) return today;
  const later = intl.formatMessage(
    { defaultMessage: 'Starting {date}: {price}.' },
    {
      date: intl.formatDate(nextIntervalDate, getDateWithMonthLongConfig(timezoneId)),
      price: formatPricePerPlanPeriod({ intl, planPeriod, price: priceMoney }),
    },
  );
  return `${today} ${later}`;
}

/** Returns a sentence with the credits and day passes of a prorated first period, if the plan has any. */
export function getProratedGrantsSentence({
  grants: { credits, dayPasses } = {},
  intl,
  organization: { creditsEnabled, dayPassesEnabled },
  plan,
}: {
  grants: PlanGrants | undefined;
  intl: IntlShape;
  organization: Pick<Organization, 'creditsEnabled' | 'dayPassesEnabled'>;
  plan: PlanGrants;
}): string | undefined {
  const parts: string[] = [];
  if (creditsEnabled && plan.credits && credits !== undefined) parts.push(formatCredits(credits));
  if (dayPassesEnabled && plan.dayPasses && dayPasses !== undefined) parts.push(formatDayPasses({ dayPasses, intl }));
  if (parts.length === 0) return undefined;
  return intl.formatMessage(
    { defaultMessage: 'The first period includes {grants}.' },
    { grants: intl.formatList(parts) },
  );
}

/** Returns the label of the button that buys a plan. */
export function getPlanSubscribeButtonLabel({
  intl,
  organization,
  quote: { paymentMethod, price },
}: {
  intl: IntlShape;
  organization: Pick<Organization, 'currencyCode'>;
  quote: Pick<Quote, 'paymentMethod' | 'price'>;
}): string {
  if (paymentMethod?.type === PAYMENT_TYPE_FREE) return intl.formatMessage({ defaultMessage: 'Subscribe for free' });
  if (price?.moneyGrossAmount === undefined) return intl.formatMessage({ defaultMessage: 'Subscribe' });
  const { currencyCode: currency } = organization;
  return intl.formatMessage(
    { defaultMessage: 'Subscribe for {price}' },
    { price: intl.formatNumber(price.moneyGrossAmount, { style: 'currency', currency }) },
  );
}
