import { useIntl } from 'react-intl';
import { useUnconfirmedRequestAlert } from '@/data/hooks/useSubmitOnce';
import { describePurchase, type PurchaseDefinition } from './purchaseDefinition';
import type { Payable } from './usePayment';

/** Tells whoever comes back to a page where something is sold what became of an order that got no answer. */
export function useUnconfirmedPurchaseAlert<Item extends Payable, Order>(orders: PurchaseDefinition<Item, Order>) {
  const intl = useIntl();
  useUnconfirmedRequestAlert<{ order: Order }, Item>({
    subject: orders.subject,
    find: ({ order }, unconfirmedRequest) => orders.find(order, unconfirmedRequest),
    describe: (item) => describePurchase(item, orders, intl),
  });
}
