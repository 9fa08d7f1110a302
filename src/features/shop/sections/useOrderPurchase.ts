import { paymentTypeIsNotSaved } from '@/data/money/paymentTypes';
import type { Order } from '@/data/records/order';
import type { ProductOption } from '@/data/records/product';
import { useAppDispatch } from '@/data/store/hooks';
import { join } from '@/data/texts/texts';
import type { PurchaseDefinition } from '@/features/payments/checkout/purchaseDefinition';
import type { ShownGoods } from '@/features/payments/checkout/useGoodsForSale';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { findOrder, type RequestedOrder } from '../api/findOrder';
import { fetchOrderGet, fetchProductApplicationCreate } from '../api/orders';

interface OrderPurchaseOptions {
  order: Omit<RequestedOrder, 'option'>;
  option: ProductOption | undefined;
  goods: ShownGoods;
  quote: Quote;
}

export const createProductPurchaseDefinition = (productId: string): PurchaseDefinition<Order, RequestedOrder> => ({
  subject: `/service_applications/${productId}`,
  find: findOrder,
  describe: ({ quantity, service, serviceOption }) =>
    `${join([service?.title, serviceOption?.title && `(${serviceOption.title})`])} × ${quantity}`,
});

/** Returns the state of a purchase in the shop, and functions to pay. */
export function useOrderPurchase({ order, option, goods, quote }: OrderPurchaseOptions): Purchase<Order> {
  const dispatch = useAppDispatch();

  return usePurchase<Order, RequestedOrder>({
    definition: createProductPurchaseDefinition(order.serviceRef),
    goods,
    quote,
    order: { ...order, option: { id: option?.id ?? '', title: option?.title ?? '' } },
    create: async (
      { option: { id: serviceOptionRef }, title: _, ...sent },
      { paymentMethodId, paymentType, price, seen },
      unconfirmedRequest,
    ) => {
      const { payload } = await dispatch(
        fetchProductApplicationCreate({
          paymentMethodId: paymentTypeIsNotSaved(paymentType) ? undefined : paymentMethodId,
          price,
          seen,
          unconfirmedRequest,
          serviceApplication: { ...sent, serviceOptionRef, paymentType },
        }),
      );
      return { item: payload.serviceApplication, paymentRequest: payload.paymentRequest };
    },
    refetch: ({ id }) => fetchOrderGet({ orderId: id }),
  });
}
