import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { logGAPurchaseEvent } from '@/data/analytics/appEvents';
import { isNotFoundError, isOutcomeUnknown } from '@/data/api/apiError';
import { refetchPages } from '@/data/api/pageRefetches';
import { storePaymentOutcome } from '@/data/api/paymentOutcomes';
import { captureSession } from '@/data/api/session';
import type { BillItem } from '@/data/records/billItem';
import type { Transaction } from '@/data/records/transaction';
import { useSelectorNetworkPaymentUrl } from '@/data/selectors/network';
import { PAYMENT_TIME } from '@/data/store/slices/paymentOutcomesReducers';
import { notificationAsyncSuccess } from '@/platform/haptics';
import { getPaymentUrlByPaymentMethodType } from '../rules/paymentPages';
import { windowOpenPayment } from './windowOpenPayment';

export const PAYMENT_STATUS_SUCCESS = 'PAYMENT_STATUS_SUCCESS';
export const PAYMENT_STATUS_PENDING = 'PAYMENT_STATUS_PENDING';
export const PAYMENT_STATUS_FAILURE = 'PAYMENT_STATUS_FAILURE';

export type PaymentStatus =
  typeof PAYMENT_STATUS_SUCCESS | typeof PAYMENT_STATUS_PENDING | typeof PAYMENT_STATUS_FAILURE;

/** A record that can be paid, such as a booking, ticket, order or invoice. Its transaction has the payment status. */
export interface Payable {
  paymentType?: string;
  /** The invoice line, if the record is paid by invoice. */
  billItem?: BillItem;
  /** For tickets, a payment that waits at a gateway can also be in these two fields. */
  paymentRequestId?: string;
  paymentUrl?: string;
  transaction?: Transaction;
  /** Only for plans: the member or company that buys the plan. */
  subscriberRef?: string;
}

export interface PaymentOptions<Item extends Payable> {
  /** Refetches the paid record, and other data that the payment changes. Returns the record, if there is one. */
  refetch?: (item: Item) => Promise<Item | undefined>;
  /** Cancels an unpaid purchase, so that it doesn't block the next attempt. */
  cancel?: (item: Item) => Promise<unknown>;
  onEnd?: (status: PaymentStatus) => void;
}

interface PaymentProgress<Item> {
  item?: Item;
  /** Whether the gateway's payment page is open, or was closed before the payment ended. */
  isProcessing: boolean;
  status?: PaymentStatus;
  /** Error message of the gateway. */
  failureText?: string;
  /** Reopens the payment page after the user has closed it too early. */
  resume?: () => void;
}

export interface Payment<Item extends Payable = Payable> extends PaymentProgress<Item> {
  end: (item: Item, status: PaymentStatus, failureText?: string) => void;
  /** Opens the gateway's payment page for this request. */
  payAtGateway: (item: Item, requestId: string, paymentType: string | undefined) => void;
  /** Clears the result, for screens that stay open. */
  reset: () => void;
}

const POLLING_INTERVAL = 5000;

/**
 * Follows a payment at a gateway until it ends. If the user closes the payment page too early, polls the record until
 * it has the result.
 */
export function usePayment<Item extends Payable>({ refetch, cancel, onEnd }: PaymentOptions<Item>): Payment<Item> {
  const intl = useIntl();
  const networkPaymentUrl = useSelectorNetworkPaymentUrl();
  const [progress, setProgress] = useState<PaymentProgress<Item>>({ isProcessing: false });

  const end = (item: Item, status: PaymentStatus, failureText?: string) => {
    setProgress({ isProcessing: false, item, status, failureText });
    if (status === PAYMENT_STATUS_SUCCESS) notificationAsyncSuccess();
    onEnd?.(status);
  };

  const endAtGateway = (item: Item, status: PaymentStatus, failureText?: string) => {
    if (status === PAYMENT_STATUS_SUCCESS) logCardCharged(item);
    end(item, status, failureText);
  };

  const openPaymentPage = async (item: Item, url: string, requestId: string) => {
    setProgress({ isProcessing: true, item });
    const { subscriberRef } = item;
    // The system may close the app while the payment page covers it.
    storePaymentOutcome({ requestId, subscriberRef });
    const result = await windowOpenPayment(url);
    const reported = result && getReportedStatus(result);
    if (reported) {
      const status = reported === PAYMENT_STATUS_FAILURE ? 'FAILED' : 'PROCESSING';
      storePaymentOutcome({ requestId, status, subscriberRef });
    }
    let isCancellationDue = reported === PAYMENT_STATUS_FAILURE;
    const refetchStatus = async () => {
      const confirmed = await refetchPaymentStatus(item, refetch);
      // Until an unpaid purchase is cancelled, it blocks the next attempt. So retry with the next poll if there is no
      // response.
      if (!confirmed && isCancellationDue)
        isCancellationDue = await Promise.resolve(cancel?.(item)).then(() => false, isOutcomeUnknown);
      return confirmed;
    };
    // If the statuses differ, use that of the record, because the user may have paid in another tab.
    const confirmed = await refetchStatus();
    const status = confirmed ?? reported;
    if (!status) return setProgress({ isProcessing: true, item, resume: () => openPaymentPage(item, url, requestId) });
    endAtGateway(item, status, result?.errorMessage);
    if (confirmed) return;
    const final = await waitForConfirmation(refetchStatus);
    // Ignore the result if the screen shows another payment by now.
    if (final) setProgress((current) => (current.item === item ? { ...current, status: final } : current));
  };

  const poll = useEffectEvent(async (isAwaited: () => boolean) => {
    const { item } = progress;
    const status = item && (await refetchPaymentStatus(item, refetch));
    if (status && isAwaited()) endAtGateway(item, status);
  });
  const isClosedEarly = progress.resume !== undefined;
  useEffect(() => {
    if (!isClosedEarly) return;
    // On a slow connection, several requests may be in flight. Only report the first result.
    let isAwaited = true;
    const timer = setInterval(poll, POLLING_INTERVAL, () => isAwaited);
    return () => {
      isAwaited = false;
      clearInterval(timer);
    };
  }, [isClosedEarly]);

  const payAtGateway = (item: Item, requestId: string, paymentType = '') => {
    const url = getPaymentUrlByPaymentMethodType(intl, requestId, paymentType, networkPaymentUrl);
    if (!url) throw new Error(`No payment page for ${paymentType}.`);
    openPaymentPage(item, url, requestId);
  };

  return { ...progress, end, payAtGateway, reset: () => setProgress({ isProcessing: false }) };
}

export function logCardCharged({ transaction }: Payable) {
  const money = transaction?.money;
  if (money) logGAPurchaseEvent({ currency: money.currencyCode, value: money.amount });
}

function getReportedStatus({ status }: Record<string, string>): PaymentStatus {
  if (status === 'failure') return PAYMENT_STATUS_FAILURE;
  return status === 'pending' ? PAYMENT_STATUS_PENDING : PAYMENT_STATUS_SUCCESS;
}

/** Returns the payment status of a record. Undefined while the payment waits for the user. */
export function getPaymentStatus({ transaction }: Payable): PaymentStatus | undefined {
  switch (transaction?.money?.status) {
    case 'APPROVED':
      return PAYMENT_STATUS_SUCCESS;
    case 'PROCESSING':
      return PAYMENT_STATUS_PENDING;
    case 'CANCELED':
    case 'FAILED':
      return PAYMENT_STATUS_FAILURE;
    default:
      return undefined;
  }
}

/**
 * Refetches a record, and returns the status of its payment. Undefined if the payment is unconfirmed, or the request
 * fails.
 */
async function refetchPaymentStatus<Item extends Payable>(
  item: Item,
  read: PaymentOptions<Item>['refetch'],
): Promise<PaymentStatus | undefined> {
  try {
    const current = await read?.(item);
    return current && !current.transaction?.money?.isUnconfirmed ? getPaymentStatus(current) : undefined;
  } catch (error) {
    // The server deletes purchases that are not paid in time.
    return isNotFoundError(error) ? PAYMENT_STATUS_FAILURE : undefined;
  }
}

/**
 * Polls the record until the server has the provider's confirmation, also after the screen has closed. Then the open pages
 * refetch what else the payment changes, such as a balance. Returns undefined if the payment has expired.
 */
async function waitForConfirmation(
  refetchStatus: () => Promise<PaymentStatus | undefined>,
): Promise<PaymentStatus | undefined> {
  const session = captureSession();
  let status: PaymentStatus | undefined;
  for (let time = 0; !status && time < PAYMENT_TIME; time += POLLING_INTERVAL) {
    await new Promise((resolve) => setTimeout(resolve, POLLING_INTERVAL));
    if (session.hasEnded()) return undefined;
    status = await refetchStatus();
  }
  refetchPages();
  return status;
}
