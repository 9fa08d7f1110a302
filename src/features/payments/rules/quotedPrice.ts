import type { IntlShape } from 'react-intl';
import { formatChargedPrice } from '@/data/money/prices';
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
  const { creditsAmount: credits, dayPassesAmount: dayPasses, moneyGrossAmount: money } = price ?? {};
  return formatChargedPrice(intl, paymentMethod?.type, { credits, dayPasses, money, currencyCode });
}
