import type { IntlShape } from 'react-intl';
import type { SentOnce } from '@/data/api/findSent';
import { paymentTypeIsNotSaved } from '@/data/helpers/paymentTypes';
import { getPaymentPrice } from '@/data/helpers/prices';
import { join } from '@/data/helpers/texts';
import { getPaymentStatus, PAYMENT_STATUS_FAILURE, type Payable } from './usePayment';

/** What is sold in one place: how an order is found whose answer got lost, and what it is called. */
export interface Orders<Item extends Payable, Order> extends SentOnce<Order, Item> {
  describe: (item: Item) => string;
}

/** Nothing for what wasn't paid: it is gone, or can be paid on its page. */
export function describePurchase<Item extends Payable, Order>(
  item: Item,
  { describe }: Orders<Item, Order>,
  intl: IntlShape,
): string | undefined {
  if (getPaymentStatus(item) === PAYMENT_STATUS_FAILURE || isWaiting(item)) return undefined;
  return join([describe(item), getPaymentPrice({ ...item, intl })], ', ');
}

/** Only some records say how they are paid, but all of them where a payment is waiting for its payer. */
export const isWaiting = (item: Payable) =>
  !getPaymentStatus(item) &&
  (item.transaction?.money?.payment !== undefined || paymentTypeIsNotSaved(item.paymentType));
