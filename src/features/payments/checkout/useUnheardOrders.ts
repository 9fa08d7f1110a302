import { useIntl } from 'react-intl';
import { useUnheard } from '@/data/hooks/useSendOnce';
import { describePurchase, type Orders } from './orders';
import type { Payable } from './usePayment';

/** Tells whoever comes back to a page where something is sold what became of an order that got no answer. */
export function useUnheardOrders<Item extends Payable, Order>(orders: Orders<Item, Order>) {
  const intl = useIntl();
  useUnheard<{ order: Order }, Item>({
    subject: orders.subject,
    find: ({ order }, intention) => orders.find(order, intention),
    describe: (item) => describePurchase(item, orders, intl),
  });
}
