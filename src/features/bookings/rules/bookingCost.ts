import { paymentTypeIsNotSaved } from '@/data/money/paymentTypes';
import { getPriceRoundedToCurrencyFraction } from '@/data/money/prices';
import { getGrossPrice } from '@/data/money/taxes';
import { getPaymentKind, type PaymentKind } from '@/data/records/paymentKinds';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import type { BalancePrice } from '@/features/payments/rules/credits';
import type { OrderPayment, ShownPrice } from '@/features/payments/rules/orderPayment';

/** The prices as fields hold them. */
export interface BookingPriceFields {
  priceCredits: string;
  priceMoney: string;
}

const priceFieldsByPaymentKind: Record<PaymentKind, keyof BookingPriceFields | undefined> = {
  free: undefined,
  credits: 'priceCredits',
  dayPasses: undefined,
  invoices: 'priceMoney',
  externalPayment: 'priceMoney',
  paymentGateway: undefined,
};

/** Which of the two prices a way to pay is charged with, where an administrator may name another. */
export const getPriceFieldName = (paymentType: string | undefined) =>
  priceFieldsByPaymentKind[getPaymentKind(paymentType)];

/** What a booking costs, by what it is paid with. */
export interface BookingCost extends BalancePrice {
  /** Without the tax that comes on top. */
  money?: number;
  /** As the payer is charged it. */
  moneyGross?: number;
}

/** What somebody is charged who pays so much before tax: what was quoted, or the same with another price. */
export function getGrossBookingPrice(quote: PaymentPrice, money: number | undefined): number | undefined {
  const { currencyCode, moneyAmount, moneyGrossAmount, taxIsInclusive, taxRate } = quote;
  if (money === undefined) return undefined;
  if (money === moneyAmount && moneyGrossAmount !== undefined) return moneyGrossAmount;
  const gross = getGrossPrice({ price: money, taxEnabled: taxRate !== undefined, taxIsInclusive, taxRate });
  return getPriceRoundedToCurrencyFraction(gross, currencyCode);
}

/** What the request for a booking says of its payment. */
export interface BookingPaymentRequest {
  /** A saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  /** What the buyer saw, or an administrator wants to be charged. */
  priceCredits?: number;
  priceMoney?: number;
  /** The same as the payer is charged it, with tax. */
  price: ShownPrice;
  seen: object;
}

export const createBookingPaymentRequest = (
  { paymentMethodId, paymentType, seen }: OrderPayment,
  { credits, money, moneyGross }: BookingCost,
): BookingPaymentRequest => ({
  seen,
  price: { creditsAmount: credits, moneyGrossAmount: moneyGross },
  ...(!paymentTypeIsNotSaved(paymentType) && { paymentMethodId, priceCredits: credits, priceMoney: money }),
});
