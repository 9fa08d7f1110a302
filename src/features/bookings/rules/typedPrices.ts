import {
  paymentTypeIsBill,
  paymentTypeIsCredits,
  paymentTypeIsExternal,
  paymentTypeIsNotSaved,
} from '@/data/helpers/paymentTypes';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { BalancePrice } from '@/features/payments/rules/credits';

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

/** What the request for a booking says of its payment. A gateway asks for what the server has quoted. */
export const getPaymentToSend = ({ id, type }: PaymentMethodOption, { credits, money }: BookingCost) =>
  paymentTypeIsNotSaved(type) ? {} : { paymentMethodId: id, priceCredits: credits, priceMoney: money };
