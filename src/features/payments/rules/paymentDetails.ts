import { type ApiError, getErrorWithFields } from '@/data/api/apiError';
import {
  EXCEPTION_BOOKING_CREDITS_BALANCE_INVALID,
  EXCEPTION_BOOKING_DAY_PASSES_BALANCE_INVALID,
  EXCEPTION_BOOKING_PRICE_IS_NOT_VALID,
  EXCEPTION_CHANGED_MEANWHILE,
  EXCEPTION_PAYMENT_METHOD_NOT_VALID,
  EXCEPTION_PRICE_CHANGED,
} from '@/data/api/exceptions';
import { isDeepEqual } from '@/data/comparison/deepEqual';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { PaymentPrice } from '@/data/records/paymentPrice';

/**
 * The price as shown to the buyer, with the field names of the quote. The server rejects the purchase if it has
 * changed.
 */
export type ShownPrice = Pick<PaymentPrice, 'creditsAmount' | 'moneyAmount' | 'moneyGrossAmount'>;

export const getShownPrice = ({ creditsAmount, moneyGrossAmount }: ShownPrice = {}): ShownPrice => ({
  creditsAmount,
  moneyGrossAmount,
});

/** Payment details of a purchase request. */
export interface PaymentDetails {
  /** The membership that pays. */
  membershipRefOwner?: PaymentMethodOption['membershipRefOwner'];
  /** Id of a saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  paymentType: string;
  price: ShownPrice;
  /** The item and the paying company, as shown to the buyer. The server rejects the purchase if they have changed. */
  seen: object;
}

export const getPaymentDetails = (
  { companyRef: payingCompanyRef, id: paymentMethodId, membershipRefOwner, type: paymentType }: PaymentMethodOption,
  price?: ShownPrice,
  seen: object = {},
): PaymentDetails => ({
  membershipRefOwner,
  paymentMethodId,
  paymentType,
  price: getShownPrice(price),
  seen: { ...seen, payingCompanyRef },
});

/** Errors that may mean that the price, the payment methods or the balance have changed since they were shown. */
const outdatedPriceErrorTypes: unknown[] = [
  EXCEPTION_BOOKING_CREDITS_BALANCE_INVALID,
  EXCEPTION_BOOKING_DAY_PASSES_BALANCE_INVALID,
  EXCEPTION_BOOKING_PRICE_IS_NOT_VALID,
  EXCEPTION_PAYMENT_METHOD_NOT_VALID,
];

/**
 * Returns the error to show after the server has rejected a purchase. If the price may be the reason, refetches it, and
 * returns a different error if it has changed. `seen` is undefined if the price wasn't loaded yet.
 */
export async function getPriceChangedError<Price>(
  error: ApiError,
  seen: Price | undefined,
  refetchPrice: () => Promise<Price | undefined>,
): Promise<ApiError> {
  if (error.type === EXCEPTION_CHANGED_MEANWHILE) await refetchPrice();
  if (!outdatedPriceErrorTypes.includes(error.type)) return error;
  const price = await refetchPrice();
  return price === undefined || seen === undefined || isDeepEqual(price, seen)
    ? error
    : getErrorWithFields({ type: EXCEPTION_PRICE_CHANGED });
}
