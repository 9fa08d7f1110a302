import { paymentTypeIsNotSaved } from '@/data/helpers/paymentTypes';
import { join } from '@/data/helpers/texts';
import type { Order } from '@/data/records/order';
import type { ProductOption } from '@/data/records/product';
import { useAppDispatch } from '@/data/store/hooks';
import type { Orders } from '@/features/payments/checkout/orders';
import type { SeenGoods } from '@/features/payments/checkout/useGoods';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { findOrder, type SentOrder } from '../api/findOrder';
import { fetchOrderGet, fetchProductApplicationCreate } from '../api/orders';

interface NewOrder {
  order: Omit<SentOrder, 'option'>;
  option: ProductOption | undefined;
  goods: SeenGoods;
  quote: Quote;
}

export const getProductOrders = (productId: string): Orders<Order, SentOrder> => ({
  subject: `/service_applications/${productId}`,
  find: findOrder,
  describe: ({ quantity, service, serviceOption }) =>
    `${join([service?.title, serviceOption?.title && `(${serviceOption.title})`])} × ${quantity}`,
});

/** Orders something and pays for it. */
export function useOrderPurchase({ order, option, goods, quote }: NewOrder): Purchase<Order> {
  const dispatch = useAppDispatch();

  return usePurchase<Order, SentOrder>({
    orders: getProductOrders(order.serviceRef),
    goods,
    quote,
    order: { ...order, option: { id: option?.id ?? '', title: option?.title ?? '' } },
    create: async (
      { option: { id: serviceOptionRef }, title: _, ...sent },
      { paymentMethodId, paymentType, price, seen },
      intention,
    ) => {
      const { payload } = await dispatch(
        fetchProductApplicationCreate({
          paymentMethodId: paymentTypeIsNotSaved(paymentType) ? undefined : paymentMethodId,
          price,
          seen,
          intention,
          serviceApplication: { ...sent, serviceOptionRef, paymentType },
        }),
      );
      return { item: payload.serviceApplication, paymentRequest: payload.paymentRequest };
    },
    read: ({ id }) => fetchOrderGet({ orderId: id }),
  });
}
