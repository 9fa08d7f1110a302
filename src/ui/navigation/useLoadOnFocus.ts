import type { ThunkCreator } from '@/data/api/createApiThunk';
import { type LoadState, useLoad } from '@/data/hooks/useLoad';
import { useOnScreenRefocus } from './useOnScreenRefocus';

/**
 * The same as `useLoad` for what changes by things that people do on the pages above, such as a balance by the end of a
 * booking: it is asked again whenever the page comes back into view.
 */
export function useLoadOnFocus<Args>(call: ThunkCreator<Args, unknown>, args: Args): LoadState {
  const load = useLoad(call, args);
  useOnScreenRefocus(load.reload);
  return load;
}
