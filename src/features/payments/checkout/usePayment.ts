import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { logGAPurchaseEvent } from '@/data/analytics/appEvents';
import { isNotFoundError } from '@/data/api/apiError';
import { refetchPages } from '@/data/api/pageRefetches';
import { reportPayment } from '@/data/api/paymentReports';
import { rememberSignedInUser } from '@/data/api/session';
import type { BillItem } from '@/data/records/billItem';
import type { Transaction } from '@/data/records/transaction';
import { useSelectorNetworkPaymentUrl } from '@/data/selectors/network';
import { PAYMENT_TIME } from '@/data/store/slices/paymentReportsReducers';
import { notificationAsyncSuccess } from '@/ui/device/haptics';
import { getPaymentUrlByPaymentMethodType } from '../rules/paymentPages';
import { windowOpenPayment } from './windowOpenPayment';

export const PAYMENT_STATUS_SUCCESS = 'PAYMENT_STATUS_SUCCESS';
export const PAYMENT_STATUS_PENDING = 'PAYMENT_STATUS_PENDING';
export const PAYMENT_STATUS_FAILURE = 'PAYMENT_STATUS_FAILURE';

export type PaymentStatus =
  typeof PAYMENT_STATUS_SUCCESS | typeof PAYMENT_STATUS_PENDING | typeof PAYMENT_STATUS_FAILURE;

/** Whatever is paid: a booking, a ticket, an order, an invoice. Its record says whether the money has arrived. */
export interface Payable {
  paymentType?: string;
  /** What is charged with an invoice. */
  billItem?: BillItem;
  /** Tickets tell here, too, where a payment at a gateway is waiting. */
  paymentRequestId?: string;
  paymentUrl?: string;
  transaction?: Transaction;
  /** For a plan: the member or company that buys it. */
  subscriberRef?: string;
}

export interface PaymentOptions<Item extends Payable> {
  /** Fetches anew what is paid, and what else a payment changes. Gives the record where there is one. */
  refetch?: (item: Item) => Promise<Item | undefined>;
  /** Cancels what wasn't paid, so that it isn't in the way of the next attempt. */
  cancel?: (item: Item) => Promise<unknown>;
  onEnd?: (status: PaymentStatus) => void;
}

interface PaymentProgress<Item> {
  item?: Item;
  /** The gateway has the word: its page is open, or was closed before the payment ended. */
  isProcessing: boolean;
  status?: PaymentStatus;
  /** Why the gateway refused, in its own words. */
  failureText?: string;
  /** Opens the gateway's page again after it was closed too early. */
  resume?: () => void;
}

export interface Payment<Item extends Payable = Payable> extends PaymentProgress<Item> {
  end: (item: Item, status: PaymentStatus, failureText?: string) => void;
  /** Shows the gateway's page where the payment waits for its payer. */
  payAtGateway: (item: Item, requestId: string, paymentType: string | undefined) => void;
  /** Forgets how it ended, for a screen that stays open. */
  reset: () => void;
}

const POLLING_INTERVAL = 5000;

/**
 * Follows a payment at a gateway to its end, also when the payer closes the gateway's page: then the record is read
 * until it says what has become of the payment.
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

  const visit = async (item: Item, url: string, requestId: string) => {
    setProgress({ isProcessing: true, item });
    const result = await windowOpenPayment(url);
    const reported = result && getReportedStatus(result);
    if (reported)
      reportPayment({
        requestId,
        status: reported === PAYMENT_STATUS_FAILURE ? 'FAILED' : 'PROCESSING',
        subscriberRef: item.subscriberRef,
      });
    // The record wins: the user may have paid in another tab.
    const confirmed = await refetchPaymentStatus(item, refetch);
    const status = confirmed ?? reported;
    if (!status) return setProgress({ isProcessing: true, item, resume: () => visit(item, url, requestId) });
    // If that fails, the server does it once it has the confirmation.
    if (!confirmed && status === PAYMENT_STATUS_FAILURE) await cancel?.(item).catch(() => undefined);
    endAtGateway(item, status, result?.errorMessage);
    if (confirmed) return;
    const final = await waitForConfirmation(item, refetch);
    // Unless the screen shows another payment by now.
    if (final) setProgress((current) => (current.item === item ? { ...current, status: final } : current));
  };

  const look = useEffectEvent(async (isAwaited: () => boolean) => {
    const { item } = progress;
    const status = item && (await refetchPaymentStatus(item, refetch));
    if (status && isAwaited()) endAtGateway(item, status);
  });
  const isLeft = progress.resume !== undefined;
  useEffect(() => {
    if (!isLeft) return;
    // On a slow connection several looks are on their way, and all of them would tell of the end.
    let isAwaited = true;
    const timer = setInterval(look, POLLING_INTERVAL, () => isAwaited);
    return () => {
      isAwaited = false;
      clearInterval(timer);
    };
  }, [isLeft]);

  const payAtGateway = (item: Item, requestId: string, paymentType = '') => {
    const url = getPaymentUrlByPaymentMethodType(intl, requestId, paymentType, networkPaymentUrl);
    if (!url) throw new Error(`There is no page to pay with ${paymentType}.`);
    visit(item, url, requestId);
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

/** What a record says of its payment; nothing while that still waits for the payer. */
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

/** Fetches the record, and returns the status of its payment. Undefined if the server doesn't know it, or can't be reached. */
async function refetchPaymentStatus<Item extends Payable>(
  item: Item,
  read: PaymentOptions<Item>['refetch'],
): Promise<PaymentStatus | undefined> {
  try {
    const current = await read?.(item);
    return current && !current.transaction?.money?.isUnconfirmed ? getPaymentStatus(current) : undefined;
  } catch (error) {
    // The server deletes what isn't paid in time.
    return isNotFoundError(error) ? PAYMENT_STATUS_FAILURE : undefined;
  }
}

/**
 * Polls the record until the server has the provider's confirmation, also after the screen has closed. Then the open pages
 * refetch what else the payment changes, such as a balance. Returns undefined if the payment has expired.
 */
async function waitForConfirmation<Item extends Payable>(
  item: Item,
  read: PaymentOptions<Item>['refetch'],
): Promise<PaymentStatus | undefined> {
  const session = rememberSignedInUser();
  let status: PaymentStatus | undefined;
  for (let time = 0; !status && time < PAYMENT_TIME; time += POLLING_INTERVAL) {
    await new Promise((resolve) => setTimeout(resolve, POLLING_INTERVAL));
    if (session.isAskerGone()) return undefined;
    status = await refetchPaymentStatus(item, read);
  }
  refetchPages();
  return status;
}
