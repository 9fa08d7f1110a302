import { findSentIn } from '@/data/api/findSent';
import { fetchSince } from '@/data/api/pageCall';
import { isTold } from '@/data/helpers/sameness';
import type { Order } from '@/data/records/order';
import type { ProductOption } from '@/data/records/product';
import { fetchProductOrdersGet } from './fetchProductOrdersGet';

export interface SentOrder extends Required<Pick<Order, 'comment' | 'organizationRef' | 'quantity'>> {
  serviceRef: string;
  /** Orders name their product and its option as these were called then. */
  title: string;
  option: Pick<ProductOption, 'id' | 'title'>;
}

/** The order that was sent. */
export const findOrder = findSentIn<SentOrder, Order>(
  ({ organizationRef }, { date, userRef }) =>
    () =>
      fetchSince(fetchProductOrdersGet, { organizationRef, userRef }, date),
  ({ comment, quantity, service, serviceOption }, sent) =>
    quantity === sent.quantity &&
    isTold(service?.title, sent.title) &&
    isTold(serviceOption?.title, sent.option.title) &&
    isTold(comment, sent.comment),
);
