import type { IntlShape } from 'react-intl';
import { formatChargedPrice } from '@/data/money/prices';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { PaymentPrice } from '@/data/records/paymentPrice';

/**
 * Returns the price for the selected payment method, to show on the pay button. Example: "€12.00". Undefined until the
 * price is loaded.
 */
export function getQuotedPrice({
  currencyCode,
  intl,
  quote: { paymentMethod, price },
}: {
  /** Currency of the location. */
  currencyCode: string;
  intl: IntlShape;
  quote: { paymentMethod?: PaymentMethodOption; price?: PaymentPrice };
}): string | undefined {
  const { creditsAmount: credits, dayPassesAmount: dayPasses, moneyGrossAmount: money } = price ?? {};
  return formatChargedPrice(intl, paymentMethod?.type, { credits, dayPasses, money, currencyCode });
}
