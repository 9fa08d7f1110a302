import type { StoreCall } from '@/data/api/storeCall';
import { type Load, useLoad } from '@/data/hooks/useLoad';
import { useScreenReturn } from './useScreenReturn';

/**
 * The same as `useLoad` for what changes by things that people do on the pages above, such as a balance by the end of a
 * booking: it is asked again whenever the page comes back into view.
 */
export function useLoadInView<Args>(call: StoreCall<Args, unknown>, args: Args): Load {
  const load = useLoad(call, args);
  useScreenReturn(load.reload);
  return load;
}
