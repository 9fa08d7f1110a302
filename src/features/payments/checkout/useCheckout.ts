import { useState } from 'react';
import { useIntl } from 'react-intl';
import { logGABeginCheckoutEvent, logGAPurchaseEvent } from '@/data/analytics/appEvents';
import { paymentTypeIsNotSaved, paymentTypeIsSaved } from '@/data/helpers/paymentTypes';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import type { PaymentRequest } from '@/data/records/paymentRequest';
import type { Transaction } from '@/data/records/transaction';
import { useSelectorNetworkPaymentUrl } from '@/data/selectors/network';
import { notificationAsyncSuccess } from '@/ui/device/haptics';
import { getPaymentUrlByPaymentMethodType } from '../rules/paymentPages';
import { windowOpenPayment } from './windowOpenPayment';

export const PAYMENT_STATUS_SUCCESS = 'PAYMENT_STATUS_SUCCESS';
export const PAYMENT_STATUS_PENDING = 'PAYMENT_STATUS_PENDING';
export const PAYMENT_STATUS_FAILURE = 'PAYMENT_STATUS_FAILURE';

/** What the request of a purchase gives: the gateway's part, and the money that was or will be paid. */
export interface Purchased<Item> {
  item: Item;
  paymentRequest?: PaymentRequest;
  money?: Transaction['money'];
}

export interface Checkout<Item = unknown> {
  /** Pays in the given way, unless a payment is on its way already. */
  pay: (paymentMethod: PaymentMethodOption) => void;
  /** The request that creates the purchase is running. */
  isPaying: boolean;
  /** The gateway's page is open, or was closed without a word: the payment may still come. */
  isProcessing: boolean;
  status?: PaymentStatus;
  /** What was bought, as the request of the purchase gave it. */
  item?: Item;
  /** Why the gateway refused, in its own words. */
  failureText?: string;
}

type PaymentStatus = typeof PAYMENT_STATUS_SUCCESS | typeof PAYMENT_STATUS_PENDING | typeof PAYMENT_STATUS_FAILURE;

interface CheckoutOptions<Item> {
  /** Creates what is bought; it is paid by then, or opens a payment at a gateway. */
  purchase: (paymentMethod: PaymentMethodOption) => Promise<Purchased<Item>>;
  /** The quote, where analytics are to know what is about to be paid. */
  price?: PaymentPrice;
  /** Fetches again what the purchase changed. */
  onSuccess: (item: Item) => void;
  /** Takes back what was created before a payment that failed. */
  onFailure?: (item: Item) => void;
}

/**
 * Takes a purchase from the pay button to its result. Credits, invoices, kept cards and the like are paid with the
 * request itself; a gateway shows its own page first. `CheckoutBody` draws where the payment stands.
 */
export function useCheckout<Item>({ purchase, price, onSuccess, onFailure }: CheckoutOptions<Item>): Checkout<Item> {
  const intl = useIntl();
  const networkPaymentUrl = useSelectorNetworkPaymentUrl();
  const [progress, setProgress] = useState<
    Pick<Checkout<Item>, 'status' | 'failureText' | 'item'> & { isProcessing: boolean }
  >({
    isProcessing: false,
  });

  const succeed = ({ item, money }: Purchased<Item>, isCardCharged: boolean) => {
    setProgress({ isProcessing: false, status: PAYMENT_STATUS_SUCCESS, item });
    notificationAsyncSuccess();
    if (isCardCharged && money) logGAPurchaseEvent({ currency: money.currencyCode, value: money.amount });
    onSuccess(item);
  };

  const payAtGateway = async (purchased: Purchased<Item>, url: string) => {
    setProgress({ isProcessing: true });
    const result = await windowOpenPayment(url);
    if (!result) return;
    if (result.status === 'pending') setProgress({ isProcessing: false, status: PAYMENT_STATUS_PENDING });
    else if (result.status === 'failure') {
      setProgress({ isProcessing: false, status: PAYMENT_STATUS_FAILURE, failureText: result.errorMessage });
      onFailure?.(purchased.item);
    } else succeed(purchased, true);
  };

  const { submit, isSubmitting } = useSubmit(async (paymentMethod: PaymentMethodOption) => {
    const isGateway = paymentTypeIsNotSaved(paymentMethod.type);
    if (isGateway) logGABeginCheckoutEvent(price && { currency: price.currencyCode, value: price.moneyGrossAmount });
    const purchased = await purchase(paymentMethod);
    if (!isGateway) return succeed(purchased, paymentTypeIsSaved(paymentMethod.type));

    const { paymentRequest } = purchased;
    const url =
      paymentRequest &&
      getPaymentUrlByPaymentMethodType(intl, paymentRequest.id, paymentMethod.type, networkPaymentUrl);
    if (!url) throw new Error('The server has opened no payment.');
    // The page stays open for as long as the payer needs; the request is done.
    payAtGateway(purchased, url);
  });

  return { ...progress, pay: submit, isPaying: isSubmitting };
}
