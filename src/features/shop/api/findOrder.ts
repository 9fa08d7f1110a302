import { fetchEntriesSince } from '@/data/api/createPageFetcher';
import { createListSearch } from '@/data/api/findCreatedRecord';
import { isConsistentWith } from '@/data/comparison/equivalence';
import type { Order } from '@/data/records/order';
import type { ProductOption } from '@/data/records/product';
import { fetchProductOrdersGet } from './fetchProductOrdersGet';

export interface RequestedOrder extends Required<Pick<Order, 'comment' | 'organizationRef' | 'quantity'>> {
  serviceRef: string;
  /** Title of the product when the order was sent. Orders keep it, even if the product is renamed later. */
  title: string;
  option: Pick<ProductOption, 'id' | 'title'>;
}

/** Finds the order that a request without a response has created. */
export const findOrder = createListSearch<RequestedOrder, Order>(
  ({ organizationRef }, { date, userRef }) =>
    () =>
      fetchEntriesSince(fetchProductOrdersGet, { organizationRef, userRef }, date),
  ({ comment, quantity, service, serviceOption }, sent) =>
    quantity === sent.quantity &&
    isConsistentWith(service?.title, sent.title) &&
    isConsistentWith(serviceOption?.title, sent.option.title) &&
    isConsistentWith(comment, sent.comment),
);
