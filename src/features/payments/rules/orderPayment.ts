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

/** What a buyer was told that something costs, in the words of the quote. The server refuses to charge anything else. */
export type ShownPrice = Pick<PaymentPrice, 'creditsAmount' | 'moneyAmount' | 'moneyGrossAmount'>;

export const getShownPrice = ({ creditsAmount, moneyGrossAmount }: ShownPrice = {}): ShownPrice => ({
  creditsAmount,
  moneyGrossAmount,
});

/** How something is paid, as it is sent. */
export interface OrderPayment {
  /** The membership that pays. */
  membershipRefOwner?: PaymentMethodOption['membershipRefOwner'];
  /** A saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  paymentType: string;
  price: ShownPrice;
  /** What was bought, and the company that pays, as the buyer saw them. The server refuses to sell anything else. */
  seen: object;
}

export const getOrderPayment = (
  { companyRef: payingCompanyRef, id: paymentMethodId, membershipRefOwner, type: paymentType }: PaymentMethodOption,
  price?: ShownPrice,
  seen: object = {},
): OrderPayment => ({
  membershipRefOwner,
  paymentMethodId,
  paymentType,
  price: getShownPrice(price),
  seen: { ...seen, payingCompanyRef },
});

/** What a server says for whom the price, the ways to pay or the balance are not what the buyer saw. */
const outdatedPriceErrorTypes: unknown[] = [
  EXCEPTION_BOOKING_CREDITS_BALANCE_INVALID,
  EXCEPTION_BOOKING_DAY_PASSES_BALANCE_INVALID,
  EXCEPTION_BOOKING_PRICE_IS_NOT_VALID,
  EXCEPTION_PAYMENT_METHOD_NOT_VALID,
];

/** Why a purchase was refused. Where the price may be the reason, it is asked for again, and told to have changed. */
export async function getPriceChangedError<Price>(
  error: ApiError,
  seen: Price | undefined,
  askAgain: () => Promise<Price | undefined>,
): Promise<ApiError> {
  if (error.type === EXCEPTION_CHANGED_MEANWHILE) await askAgain();
  if (!outdatedPriceErrorTypes.includes(error.type)) return error;
  const price = await askAgain();
  return price === undefined || isDeepEqual(price, seen)
    ? error
    : getErrorWithFields({ type: EXCEPTION_PRICE_CHANGED });
}
