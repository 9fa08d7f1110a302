import {
  paymentTypeIsBill,
  paymentTypeIsCredits,
  paymentTypeIsExternal,
  paymentTypeIsNotSaved,
} from '@/data/helpers/paymentTypes';
import type { BalancePrice } from '@/features/payments/rules/credits';
import type { OrderPayment } from '@/features/payments/rules/orderPayment';

/** The prices as fields hold them. */
export interface BookingPrices {
  priceCredits: string;
  priceMoney: string;
}

/** Which of the two prices a way to pay is charged with, where an administrator may name another. */
export function getTypedPriceName(paymentType: string | undefined): keyof BookingPrices | undefined {
  if (paymentTypeIsCredits(paymentType)) return 'priceCredits';
  return paymentTypeIsBill(paymentType) || paymentTypeIsExternal(paymentType) ? 'priceMoney' : undefined;
}

/** What a booking costs, by what it is paid with. Money is without an exclusive tax. */
export interface BookingCost extends BalancePrice {
  money?: number;
}

/** What the request for a booking says of its payment. An administrator may have typed another price than was quoted. */
export const getPaymentToSend = (
  { paymentMethodId, paymentType, price, seen }: OrderPayment,
  { credits, money }: BookingCost,
) => ({
  seen,
  ...(paymentTypeIsNotSaved(paymentType) ? { price } : { paymentMethodId, priceCredits: credits, priceMoney: money }),
});
