import type { Order } from '@/data/records/order';
import type { RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { presentUser } from '../../people';

/** It carries what the product and its option were called when they were bought, whatever has become of them since. */
export const presentOrder = (asking: RequestContext, order: Data['orders'][number]): Order => ({
  ...order,
  user: presentUser(asking, order.userRef),
});
