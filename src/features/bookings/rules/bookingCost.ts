import { paymentTypeIsNotSaved } from '@/data/money/paymentTypes';
import { getPriceRoundedToCurrencyFraction } from '@/data/money/prices';
import { getGrossPrice } from '@/data/money/taxes';
import { getPaymentKind, type PaymentKind } from '@/data/records/paymentKinds';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import type { PriceFromBalance } from '@/features/payments/rules/credits';
import type { PaymentDetails, ShownPrice } from '@/features/payments/rules/paymentDetails';

/** Prices as texts of input fields. */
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

/** Returns the price field that admins can change for a payment method, if any. */
export const getPriceFieldName = (paymentType: string | undefined) =>
  priceFieldsByPaymentKind[getPaymentKind(paymentType)];

/** Price of a booking in each unit that it can be paid with. */
export interface BookingCost extends PriceFromBalance {
  /** Without the tax that is added to it. */
  money?: number;
  /** Including tax. */
  moneyGross?: number;
}

/** Returns the price including tax: the quoted one, or one calculated from a price that an admin has entered. */
export function getGrossBookingPrice(quote: PaymentPrice, money: number | undefined): number | undefined {
  const { currencyCode, moneyAmount, moneyGrossAmount, taxIsInclusive, taxRate } = quote;
  if (money === undefined) return undefined;
  if (money === moneyAmount && moneyGrossAmount !== undefined) return moneyGrossAmount;
  const gross = getGrossPrice({ price: money, taxEnabled: taxRate !== undefined, taxIsInclusive, taxRate });
  return getPriceRoundedToCurrencyFraction(gross, currencyCode);
}

export interface BookingPaymentRequest {
  /** Id of a saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  /** The price shown to the buyer, or entered by an admin. */
  priceCredits?: number;
  priceMoney?: number;
  /** The price shown to the buyer, including tax. */
  price: ShownPrice;
  seen: object;
}

export const createBookingPaymentRequest = (
  { paymentMethodId, paymentType, seen }: PaymentDetails,
  { credits, money, moneyGross }: BookingCost,
): BookingPaymentRequest => ({
  seen,
  price: { creditsAmount: credits, moneyGrossAmount: moneyGross },
  ...(!paymentTypeIsNotSaved(paymentType) && { paymentMethodId, priceCredits: credits, priceMoney: money }),
});
