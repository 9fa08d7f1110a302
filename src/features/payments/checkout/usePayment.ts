import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { logGAPurchaseEvent } from '@/data/analytics/appEvents';
import { isGone } from '@/data/api/apiError';
import { watchSession } from '@/data/api/session';
import { MINUTE } from '@/data/helpers/durations';
import type { BillItem } from '@/data/records/billItem';
import type { Transaction } from '@/data/records/transaction';
import { useSelectorNetworkPaymentUrl } from '@/data/selectors/network';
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
}

export interface PaymentOptions<Item extends Payable> {
  /** Fetches anew what is paid, and what else a payment changes. Gives the record where there is one. */
  read?: (item: Item) => Promise<Item | undefined>;
  /** Takes out of the store what was not paid. */
  drop?: (item: Item) => void;
  onEnd?: (status: PaymentStatus) => void;
}

interface Progress<Item> {
  item?: Item;
  /** The gateway has the word: its page is open, or was closed before the payment ended. */
  isProcessing: boolean;
  status?: PaymentStatus;
  /** Why the gateway refused, in its own words. */
  failureText?: string;
  /** Opens the gateway's page again after it was closed too early. */
  resume?: () => void;
}

export interface Payment<Item extends Payable = Payable> extends Progress<Item> {
  end: (item: Item, status: PaymentStatus, failureText?: string) => void;
  /** Shows the gateway's page where the payment waits for its payer. */
  payAtGateway: (item: Item, requestId: string, paymentType: string | undefined) => void;
  /** Forgets how it ended, for a screen that stays open. */
  reset: () => void;
}

const LOOK_INTERVAL = 5000;
const LOOK_TIME = 3 * MINUTE;

/**
 * Follows a payment at a gateway to its end, also when the payer closes the gateway's page: then the record is read
 * until it says what has become of the payment.
 */
export function usePayment<Item extends Payable>({ read, drop, onEnd }: PaymentOptions<Item>): Payment<Item> {
  const intl = useIntl();
  const networkPaymentUrl = useSelectorNetworkPaymentUrl();
  const [progress, setProgress] = useState<Progress<Item>>({ isProcessing: false });
  const visits = useRef(0);

  const end = (item: Item, status: PaymentStatus, failureText?: string) => {
    setProgress({ isProcessing: false, item, status, failureText });
    if (status === PAYMENT_STATUS_FAILURE) drop?.(item);
    if (status === PAYMENT_STATUS_SUCCESS) notificationAsyncSuccess();
    onEnd?.(status);
  };

  const endAtGateway = (item: Item, status: PaymentStatus, failureText?: string) => {
    if (status === PAYMENT_STATUS_SUCCESS) logCardCharged(item);
    end(item, status, failureText);
  };

  /**
   * Servers may hear of a payment later than its payer comes back. Whatever shows what it changes is read anew then. Who
   * tries again hears of that alone.
   */
  const waitForRecord = async (item: Item, told: PaymentStatus) => {
    const session = watchSession();
    const visit = visits.current;
    for (let time = 0; time < LOOK_TIME; time += LOOK_INTERVAL) {
      await new Promise((resolve) => setTimeout(resolve, LOOK_INTERVAL));
      if (session.isAskerGone() || visit !== visits.current) return;
      const status = await readStatus(item, read);
      if (status && status !== told) endAtGateway(item, status);
      // Reading has brought it back.
      else if (told === PAYMENT_STATUS_FAILURE) drop?.(item);
      if (status) return;
    }
  };

  const visit = async (item: Item, url: string) => {
    visits.current += 1;
    setProgress({ isProcessing: true, item });
    const told = await windowOpenPayment(url);
    // The record, not the gateway's page, has the last word on what is paid: that may have happened in another tab.
    const known = await readStatus(item, read);
    const status = known ?? (told && getToldStatus(told));
    if (!status) return setProgress({ isProcessing: true, item, resume: () => visit(item, url) });
    endAtGateway(item, status, told?.errorMessage);
    if (!known) waitForRecord(item, status);
  };

  const look = useEffectEvent(async (isAwaited: () => boolean) => {
    const { item } = progress;
    const status = item && (await readStatus(item, read));
    if (status && isAwaited()) endAtGateway(item, status);
  });
  const isLeft = progress.resume !== undefined;
  useEffect(() => {
    if (!isLeft) return;
    // On a slow connection several looks are on their way, and all of them would tell of the end.
    let isAwaited = true;
    const timer = setInterval(look, LOOK_INTERVAL, () => isAwaited);
    return () => {
      isAwaited = false;
      clearInterval(timer);
    };
  }, [isLeft]);

  const payAtGateway = (item: Item, requestId: string, paymentType = '') => {
    const url = getPaymentUrlByPaymentMethodType(intl, requestId, paymentType, networkPaymentUrl);
    if (!url) throw new Error(`There is no page to pay with ${paymentType}.`);
    visit(item, url);
  };

  return { ...progress, end, payAtGateway, reset: () => setProgress({ isProcessing: false }) };
}

export function logCardCharged({ transaction }: Payable) {
  const money = transaction?.money;
  if (money) logGAPurchaseEvent({ currency: money.currencyCode, value: money.amount });
}

function getToldStatus({ status }: Record<string, string>): PaymentStatus {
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

/** The same as of now; nothing, too, when nobody knows. */
async function readStatus<Item extends Payable>(
  item: Item,
  read: PaymentOptions<Item>['read'],
): Promise<PaymentStatus | undefined> {
  try {
    const current = await read?.(item);
    return current && getPaymentStatus(current);
  } catch (error) {
    // What isn't paid in time is gone.
    return isGone(error) ? PAYMENT_STATUS_FAILURE : undefined;
  }
}
