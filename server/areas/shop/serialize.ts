import type { Order } from '@/data/records/order';
import type { RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { serializeUser } from '../../people';

/** The order keeps the titles that the product and its option had at the time of purchase. */
export const serializeOrder = (context: RequestContext, order: Data['orders'][number]): Order => ({
  ...order,
  user: serializeUser(context, order.userRef),
});
