import { useState } from 'react';
import { type ApiError, getErrorWithFields } from '@/data/api/apiError';
import { EXCEPTION_PRICE_CHANGED } from '@/data/api/exceptions';
import { hasUnconfirmedRequests } from '@/data/api/unconfirmedRequests';
import { isDeepEqual } from '@/data/comparison/deepEqual';
import { isEquivalent } from '@/data/comparison/equivalence';
import { usePageResponse } from '@/data/hooks/usePageResponse';
import { paymentTypeIsImmediate, paymentTypeIsNotSaved } from '@/data/money/paymentTypes';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import type { QuoteResponse } from '@/data/records/quoteResponse';
import { useAppSelector } from '@/data/store/hooks';
import { getShownPrice } from '../rules/paymentDetails';
import { getPaymentMethodDefault } from '../rules/paymentMethodDefault';

export interface Quote<Price extends PaymentPrice = PaymentPrice> {
  /** The item and quantity to which the price applies, for example a room and a time. */
  purchase: unknown;
  isLoading: boolean;
  error?: ApiError;
  paymentMethods: PaymentMethodOption[];
  /** Undefined until the price of the current purchase is loaded. */
  price?: Price;
  /** The selected payment method. Initially the most suitable one. */
  paymentMethod?: PaymentMethodOption;
  selectPaymentMethod: (paymentMethod: PaymentMethodOption) => void;
  /** Refetches the quote and returns the price. */
  reload: () => Promise<Price | undefined>;
  /** Rejects if the price has changed, and shows the new one. */
  check: () => Promise<void>;
}

/**
 * Fetches the price and the payment methods whenever the purchase changes, and when they may be stale: the buyer may
 * have bought credits on another device. Meanwhile, the stale ones stay visible, also without a connection. Keeps the
 * selected method if the same payer can use it.
 */
export function useQuote<Purchase, Price extends PaymentPrice>(
  fetchQuote: (purchase: Purchase) => Promise<QuoteResponse<Price>>,
  purchase: Purchase | undefined,
): Quote<Price> {
  const isOutcomeUnknown = useAppSelector(hasUnconfirmedRequests);
  const load = usePageResponse(
    async (quoted: Purchase) => ({ quoted, quote: await fetchQuote(quoted) }),
    purchase,
    // If only the response was lost, the server has charged the buyer: the remaining balance would look too low.
    isOutcomeUnknown,
  );
  const response = isDeepEqual(load.response?.quoted, purchase) ? load.response?.quote : undefined;
  const [chosen, selectPaymentMethod] = useState<PaymentMethodOption>();
  const reload = async () => (await load.reload())?.quote.price;
  const check = async () => {
    const latest = purchase && (await fetchQuote(purchase));
    if (!latest || !response || isDeepEqual(getShownPrice(latest.price), getShownPrice(response.price))) return;
    await reload();
    throw getErrorWithFields({ type: EXCEPTION_PRICE_CHANGED });
  };

  // The server may offer payment methods that this version of the app doesn't support.
  const paymentMethods = (response?.paymentMethods ?? []).filter(
    ({ type }) => paymentTypeIsImmediate(type) || paymentTypeIsNotSaved(type),
  );
  return {
    purchase,
    isLoading: !response && load.isLoading,
    error: response ? undefined : load.error,
    paymentMethods,
    price: response?.price,
    paymentMethod:
      paymentMethods.find((method) => chosen && isSameMethod(method, chosen)) ??
      getPaymentMethodDefault(paymentMethods),
    selectPaymentMethod,
    reload,
    check,
  };
}

const isSameMethod = (one: PaymentMethodOption, other: PaymentMethodOption) =>
  isEquivalent(getMethodIdentity(one), getMethodIdentity(other));

/**
 * Returns the fields that identify a payment method across quotes. All members of a company have the same payer when
 * they pay with the company's money, so the method stays selected when the booking moves to a colleague.
 */
const getMethodIdentity = ({ companyRef, id, membershipRefOwner, type }: PaymentMethodOption) => ({
  type,
  id,
  payer: companyRef ?? membershipRefOwner,
});
