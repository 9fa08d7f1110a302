import type { IntlShape } from 'react-intl';
import type { OneTimeRequest } from '@/data/api/findSent';
import { paymentTypeIsNotSaved } from '@/data/money/paymentTypes';
import { getPaymentPrice } from '@/data/money/prices';
import { join } from '@/data/texts/texts';
import { getPaymentStatus, PAYMENT_STATUS_FAILURE, type Payable } from './usePayment';

/** What is sold in one place: how an order is found whose answer got lost, and what it is called. */
export interface PurchaseDefinition<Item extends Payable, Order> extends OneTimeRequest<Order, Item> {
  describe: (item: Item) => string;
}

/** Nothing for what wasn't paid: it is gone, or can be paid on its page. */
export function describePurchase<Item extends Payable, Order>(
  item: Item,
  { describe }: PurchaseDefinition<Item, Order>,
  intl: IntlShape,
): string | undefined {
  if (getPaymentStatus(item) === PAYMENT_STATUS_FAILURE || isAwaitingPayment(item)) return undefined;
  return join([describe(item), getPaymentPrice({ ...item, intl })], ', ');
}

/** Only some records say how they are paid, but all of them where a payment is waiting for its payer. */
export const isAwaitingPayment = (item: Payable) =>
  !getPaymentStatus(item) &&
  (item.transaction?.money?.payment !== undefined || paymentTypeIsNotSaved(item.paymentType));
