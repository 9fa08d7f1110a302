import { useState } from 'react';
import { type ApiError, getErrorWithFields } from '@/data/api/apiError';
import { EXCEPTION_PRICE_CHANGED } from '@/data/api/exceptions';
import { isDeepEqual } from '@/data/comparison/deepEqual';
import { isEquivalent } from '@/data/comparison/equivalence';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import { paymentTypeIsImmediate, paymentTypeIsNotSaved } from '@/data/money/paymentTypes';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import type { QuoteResponse } from '@/data/records/quoteResponse';
import { getShownPrice } from '../rules/orderPayment';
import { getPaymentMethodDefault } from '../rules/paymentMethodDefault';

export interface Quote<Price extends PaymentPrice = PaymentPrice> {
  isLoading: boolean;
  error?: ApiError;
  paymentMethods: PaymentMethodOption[];
  /** None while the quote for what is being bought now is still to come. */
  price?: Price;
  /** The chosen way to pay; at first the one that suits most. */
  paymentMethod?: PaymentMethodOption;
  selectPaymentMethod: (paymentMethod: PaymentMethodOption) => void;
  /** Asks once more, and gives the price. */
  reload: () => Promise<Price | undefined>;
  /** Fails where the purchase costs something else by now, and shows that. */
  check: () => Promise<void>;
}

/** Asks what the purchase costs whenever it changes. The chosen way to pay stays wherever the same payer can pay in it. */
export function useQuote<Purchase, Price extends PaymentPrice>(
  fetchQuote: (purchase: Purchase) => Promise<QuoteResponse<Price>>,
  purchase: Purchase | undefined,
): Quote<Price> {
  const { response, error, isLoading, reload: askAgain } = useLatestResponse(fetchQuote, purchase);
  const [chosen, selectPaymentMethod] = useState<PaymentMethodOption>();
  const reload = async () => (await askAgain())?.price;
  const check = async () => {
    const latest = purchase && (await fetchQuote(purchase));
    if (!latest || !response || isDeepEqual(getShownPrice(latest.price), getShownPrice(response.price))) return;
    await reload();
    throw getErrorWithFields({ type: EXCEPTION_PRICE_CHANGED });
  };

  if (isLoading || error || !response)
    return { isLoading, error, paymentMethods: [], selectPaymentMethod, reload, check };
  const { price } = response;
  // The server may have learned ways to pay that this app doesn't know.
  const paymentMethods = response.paymentMethods.filter(
    ({ type }) => paymentTypeIsImmediate(type) || paymentTypeIsNotSaved(type),
  );
  return {
    isLoading,
    paymentMethods,
    price,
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

/** Colleagues who pay with what their company has have the same payer. */
const getMethodIdentity = ({ companyRef, id, membershipRefOwner, type }: PaymentMethodOption) => ({
  type,
  id,
  payer: companyRef ?? membershipRefOwner,
});
