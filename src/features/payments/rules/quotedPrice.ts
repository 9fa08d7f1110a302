import type { IntlShape } from 'react-intl';
import { paymentTypeIsBill, paymentTypeIsCard, paymentTypeIsCredits } from '@/data/helpers/paymentTypes';
import { formatCredits } from '@/data/helpers/prices';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { PaymentPrice } from '@/data/records/paymentPrice';

/** What the payer is charged in the chosen way, for the pay button: "€12.00". Nothing before that is known. */
export function getQuotedPrice({
  currencyCode,
  intl,
  quote: { paymentMethod, price },
}: {
  /** The location's. */
  currencyCode: string;
  intl: IntlShape;
  quote: { paymentMethod?: PaymentMethodOption; price?: PaymentPrice };
}): string | undefined {
  const { creditsAmount, moneyGrossAmount } = price ?? {};
  const type = paymentMethod?.type;
  if (paymentTypeIsCredits(type)) return creditsAmount === undefined ? undefined : formatCredits(creditsAmount);
  const isMoney = paymentTypeIsBill(type) || paymentTypeIsCard(type);
  if (!isMoney || moneyGrossAmount === undefined) return undefined;
  return intl.formatNumber(moneyGrossAmount, { style: 'currency', currency: currencyCode });
}
