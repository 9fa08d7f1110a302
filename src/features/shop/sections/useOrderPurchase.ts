import { isMadeFor } from '@/data/api/intentions';
import { paymentTypeIsNotSaved } from '@/data/helpers/paymentTypes';
import { join } from '@/data/helpers/texts';
import type { Order } from '@/data/records/order';
import type { ProductOption } from '@/data/records/product';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import type { SeenGoods } from '@/features/payments/checkout/useGoods';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { fetchProductOrdersGet } from '../api/fetchProductOrdersGet';
import { fetchOrderGet, fetchProductApplicationCreate, type OrderToSend } from '../api/orders';

interface NewOrder {
  order: Omit<OrderToSend, 'paymentType' | 'serviceOptionRef'>;
  option: ProductOption | undefined;
  goods: SeenGoods;
  quote: Quote;
}

/** Orders something and pays for it. */
export function useOrderPurchase({ order, option, goods, quote }: NewOrder): Purchase<Order> {
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();

  return usePurchase({
    subject: `/service_applications/${order.serviceRef}`,
    goods,
    quote,
    order: { ...order, option: { id: option?.id ?? '', title: option?.title } },
    create: async (
      { option: { id: serviceOptionRef }, ...sent },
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
    find: async ({ option: { title }, organizationRef, quantity }, intention) =>
      (await fetchProductOrdersGet({ organizationRef, userRef })).items.find(
        (found) =>
          found.quantity === quantity && found.serviceOption?.title === title && isMadeFor(intention, found.createDate),
      ),
    describe: describeOrder,
    read: ({ id }) => fetchOrderGet({ orderId: id }),
  });
}

const describeOrder = ({ quantity, service, serviceOption }: Order) =>
  `${join([service?.title, serviceOption?.title && `(${serviceOption.title})`])} × ${quantity}`;
