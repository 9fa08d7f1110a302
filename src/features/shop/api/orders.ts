import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get, postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Intention } from '@/data/records/intention';
import type { Order } from '@/data/records/order';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { QuoteAnswer } from '@/data/records/quoteAnswer';
import { FETCH_PRODUCT_APPLY_SUCCESS } from '@/data/store/actions/catalogs';
import type { SeenPrice } from '@/features/payments/rules/orderPayment';

/** An order as it is sent. */
export interface OrderToSend extends Required<Pick<Order, 'comment' | 'organizationRef' | 'paymentType' | 'quantity'>> {
  serviceOptionRef: string;
  serviceRef: string;
}

interface NewOrder {
  serviceApplication: OrderToSend;
  /** A saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  price: SeenPrice;
  seen: object;
  intention: Intention;
}

/** Orders something. For a payment at a gateway the answer names the `paymentRequest` that the buyer goes on with. */
export const fetchProductApplicationCreate = storeCall({
  request: ({ intention, ...order }: NewOrder) => postOnce('/service_applications/v1.0', order, intention),
  success: FETCH_PRODUCT_APPLY_SUCCESS,
});

export const fetchOrderGet = async ({ orderId }: { orderId: string }) =>
  (await plainCall<{ order: Order }>(get(path`/service_applications/v1.0/${orderId}`))).order;

/** What so many of an option cost the viewer, and how they can be paid. */
export const fetchPaymentMethodsProductOption = ({
  productOptionId,
  quantity,
}: {
  productOptionId: string;
  quantity: number;
}) => plainCall<QuoteAnswer>(get(path`/shop/v1.0/options/${productOptionId}/payment_methods`, { quantity }));
