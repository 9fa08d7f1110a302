import { createApiThunk } from '@/data/api/createApiThunk';
import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get, postIdempotent } from '@/data/api/requests';
import type { Order } from '@/data/records/order';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { QuoteResponse } from '@/data/records/quoteResponse';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { FETCH_PRODUCT_APPLY_SUCCESS } from '@/data/store/actions/catalogs';
import type { ShownPrice } from '@/features/payments/rules/paymentDetails';

/** The fields of a new order that the client sends. */
export interface OrderToSend extends Required<Pick<Order, 'comment' | 'organizationRef' | 'paymentType' | 'quantity'>> {
  serviceOptionRef: string;
  serviceRef: string;
}

interface PlaceOrderArgs {
  serviceApplication: OrderToSend;
  /** Id of a saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  price: ShownPrice;
  seen: object;
  unconfirmedRequest: UnconfirmedRequest;
}

/** Places an order. If it is paid at a gateway, the response contains the `paymentRequest` to continue with. */
export const fetchProductApplicationCreate = createApiThunk({
  request: ({ unconfirmedRequest, ...order }: PlaceOrderArgs) =>
    postIdempotent('/service_applications/v1.0', order, unconfirmedRequest),
  success: FETCH_PRODUCT_APPLY_SUCCESS,
});

export const fetchOrderGet = async ({ orderId }: { orderId: string }) =>
  (await fetchJson<{ order: Order }>(get(path`/service_applications/v1.0/${orderId}`))).order;

/** Fetches the price of a product option for the user, and the available payment methods. */
export const fetchPaymentMethodsProductOption = ({
  productOptionId,
  quantity,
}: {
  productOptionId: string;
  quantity: number;
}) => fetchJson<QuoteResponse>(get(path`/shop/v1.0/options/${productOptionId}/payment_methods`, { quantity }));
