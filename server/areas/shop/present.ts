import type { Order } from '@/data/records/order';
import type { RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { presentUser } from '../../people';

/** The order keeps the titles that the product and its option had at the time of purchase. */
export const presentOrder = (context: RequestContext, order: Data['orders'][number]): Order => ({
  ...order,
  user: presentUser(context, order.userRef),
});
