import { paymentTypeIsNotSaved } from '@/data/helpers/paymentTypes';
import { join } from '@/data/helpers/texts';
import { useFindNew } from '@/data/hooks/useFindNew';
import type { Order } from '@/data/records/order';
import type { ProductOption } from '@/data/records/product';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { fetchProductOrdersGet } from '../api/fetchProductOrdersGet';
import { fetchOrderGet, fetchProductApplicationCreate, type OrderToSend } from '../api/orders';

interface NewOrder {
  order: Omit<OrderToSend, 'paymentType' | 'serviceOptionRef'>;
  option: ProductOption | undefined;
  quote: Quote;
}

/** Orders something and pays for it. */
export function useOrderPurchase({ order, option, quote }: NewOrder): Purchase<Order> {
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  const { organizationRef } = order;
  const orders = useFindNew(async () => (await fetchProductOrdersGet({ organizationRef, userRef })).items);

  return usePurchase({
    quote,
    order: { ...order, serviceOptionRef: option?.id ?? '' },
    create: async (sent, { paymentMethodId, paymentType, price }) => {
      await orders.remember();
      const { payload } = await dispatch(
        fetchProductApplicationCreate({
          paymentMethodId: paymentTypeIsNotSaved(paymentType) ? undefined : paymentMethodId,
          price,
          serviceApplication: { ...sent, paymentType },
        }),
      );
      return { item: payload.serviceApplication, paymentRequest: payload.paymentRequest };
    },
    find: ({ quantity }) =>
      orders.find(
        ({ serviceOption, ...found }) => found.quantity === quantity && serviceOption?.title === option?.title,
      ),
    describe: describeOrder,
    read: ({ id }) => fetchOrderGet({ orderId: id }),
  });
}

const describeOrder = ({ quantity, service, serviceOption }: Order) =>
  `${join([service?.title, serviceOption?.title && `(${serviceOption.title})`])} × ${quantity}`;
