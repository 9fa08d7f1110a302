import { useRef } from 'react';
import { paymentTypeIsNotSaved } from '@/data/helpers/paymentTypes';
import type { Order } from '@/data/records/order';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import type { ProductOption } from '@/data/records/product';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import { fetchProductOrdersGet } from '../api/fetchProductOrdersGet';
import { fetchOrderGet, fetchProductApplicationCreate, type OrderToSend } from '../api/orders';

interface NewOrder {
  order: Omit<OrderToSend, 'paymentType' | 'serviceOptionRef'>;
  option: ProductOption | undefined;
  price: PaymentPrice | undefined;
}

/** Orders something and pays for it. */
export function useOrderPurchase({ order, option, price }: NewOrder): Purchase<Order> {
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  const { organizationRef, quantity } = order;
  const earlierOrders = useRef<Set<string>>(undefined);

  const fetchLatestOrders = async () => (await fetchProductOrdersGet({ organizationRef, userRef })).items;

  return usePurchase<Order>({
    create: async ({ id: paymentMethodId, type: paymentType }) => {
      // People order the same again and again: only what was there before tells a new order from the last one.
      if (!earlierOrders.current) earlierOrders.current = new Set((await fetchLatestOrders()).map(({ id }) => id));
      const { payload } = await dispatch(
        fetchProductApplicationCreate({
          paymentMethodId: paymentTypeIsNotSaved(paymentType) ? undefined : paymentMethodId,
          serviceApplication: { ...order, paymentType, serviceOptionRef: option?.id ?? '' },
        }),
      );
      return { item: payload.serviceApplication, paymentRequest: payload.paymentRequest };
    },
    find: async () =>
      (await fetchLatestOrders()).find(
        ({ id, serviceOption, ...found }) =>
          !earlierOrders.current?.has(id) && serviceOption?.title === option?.title && found.quantity === quantity,
      ),
    read: ({ id }) => fetchOrderGet({ orderId: id }),
    price,
  });
}
