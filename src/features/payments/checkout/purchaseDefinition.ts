import type { IntlShape } from 'react-intl';
import type { OneTimeRequest } from '@/data/api/findCreatedRecord';
import { paymentTypeIsNotSaved } from '@/data/money/paymentTypes';
import { getPaymentPrice } from '@/data/money/prices';
import { join } from '@/data/texts/texts';
import { getPaymentStatus, PAYMENT_STATUS_FAILURE, type Payable } from './usePayment';

/** Describes something for sale: its name in alerts, and how to find a purchase whose response was lost. */
export interface PurchaseDefinition<Item extends Payable, Order> extends OneTimeRequest<Order, Item> {
  describe: (item: Item) => string;
}

/** Returns undefined for unpaid purchases, because they were cancelled or can be paid on their own page. */
export function describePurchase<Item extends Payable, Order>(
  item: Item,
  { describe }: PurchaseDefinition<Item, Order>,
  intl: IntlShape,
): string | undefined {
  if (getPaymentStatus(item) === PAYMENT_STATUS_FAILURE || isAwaitingPayment(item)) return undefined;
  return join([describe(item), getPaymentPrice({ ...item, intl })], ', ');
}

/** Whether a payment waits for the user at a gateway. Some records have no payment type, but contain that payment. */
export const isAwaitingPayment = (item: Payable) =>
  !getPaymentStatus(item) &&
  (item.transaction?.money?.payment !== undefined || paymentTypeIsNotSaved(item.paymentType));
