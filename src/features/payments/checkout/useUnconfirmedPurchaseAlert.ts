import { useIntl } from 'react-intl';
import { useUnconfirmedRequestAlert } from '@/data/hooks/useSubmitOnce';
import { describePurchase, type PurchaseDefinition } from './purchaseDefinition';
import type { Payable } from './usePayment';

/**
 * If the response to a purchase was lost, searches for the purchase when the user returns to the page. An alert shows
 * its success.
 */
export function useUnconfirmedPurchaseAlert<Item extends Payable, Order>(definition: PurchaseDefinition<Item, Order>) {
  const intl = useIntl();
  useUnconfirmedRequestAlert<{ order: Order }, Item>({
    subject: definition.subject,
    find: ({ order }, unconfirmedRequest) => definition.find(order, unconfirmedRequest),
    describe: (item) => describePurchase(item, definition, intl),
  });
}
