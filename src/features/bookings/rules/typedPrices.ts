import { paymentTypeIsNotSaved } from '@/data/helpers/paymentTypes';
import { getPriceRoundedToCurrencyFraction } from '@/data/helpers/prices';
import { getGrossPrice } from '@/data/helpers/taxes';
import { getPaymentKind, type PaymentKind } from '@/data/records/paymentKinds';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import type { BalancePrice } from '@/features/payments/rules/credits';
import type { OrderPayment, SeenPrice } from '@/features/payments/rules/orderPayment';

/** The prices as fields hold them. */
export interface BookingPrices {
  priceCredits: string;
  priceMoney: string;
}

const typedPrices: Record<PaymentKind, keyof BookingPrices | undefined> = {
  free: undefined,
  credits: 'priceCredits',
  dayPasses: undefined,
  invoices: 'priceMoney',
  externalPayment: 'priceMoney',
  paymentGateway: undefined,
};

/** Which of the two prices a way to pay is charged with, where an administrator may name another. */
export const getTypedPriceName = (paymentType: string | undefined) => typedPrices[getPaymentKind(paymentType)];

/** What a booking costs, by what it is paid with. */
export interface BookingCost extends BalancePrice {
  /** Without the tax that comes on top. */
  money?: number;
  /** As the payer is charged it. */
  moneyGross?: number;
}

/** What somebody is charged who pays so much before tax: what was quoted, or the same with another price. */
export function getChargedMoney(quote: PaymentPrice, money: number | undefined): number | undefined {
  const { currencyCode, moneyAmount, moneyGrossAmount, taxIsInclusive, taxRate } = quote;
  if (money === undefined) return undefined;
  if (money === moneyAmount && moneyGrossAmount !== undefined) return moneyGrossAmount;
  const gross = getGrossPrice({ price: money, taxEnabled: taxRate !== undefined, taxIsInclusive, taxRate });
  return getPriceRoundedToCurrencyFraction(gross, currencyCode);
}

/** What the request for a booking says of its payment. */
export interface BookingPayment {
  /** A saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  /** What the buyer saw, or an administrator wants to be charged. */
  priceCredits?: number;
  priceMoney?: number;
  /** The same as the payer is charged it, with tax. */
  price: SeenPrice;
  seen: object;
}

export const getPaymentToSend = (
  { paymentMethodId, paymentType, seen }: OrderPayment,
  { credits, money, moneyGross }: BookingCost,
): BookingPayment => ({
  seen,
  price: { creditsAmount: credits, moneyGrossAmount: moneyGross },
  ...(!paymentTypeIsNotSaved(paymentType) && { paymentMethodId, priceCredits: credits, priceMoney: money }),
});
