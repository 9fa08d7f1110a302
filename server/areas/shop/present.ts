import type { Order } from '@/data/records/order';
import type { Asking } from '../../access';
import type { Data } from '../../data/data';
import { presentUser } from '../../people';

export function presentOrder(asking: Asking, order: Data['orders'][number]): Order {
  const service = asking.data.products.find(({ id }) => id === order.serviceRef);
  return {
    ...order,
    user: presentUser(asking, order.userRef),
    service,
    serviceOption: service?.options.find(({ id }) => id === order.serviceOptionRef),
  };
}
