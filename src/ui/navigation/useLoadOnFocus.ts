import type { ThunkCreator } from '@/data/api/createApiThunk';
import { type LoadState, useLoad } from '@/data/hooks/useLoad';
import { useOnScreenRefocus } from './useOnScreenRefocus';

/**
 * Like `useLoad`, but also refetches when the page gets the focus again. For data that changes on pages above this one,
 * such as a balance after a booking.
 */
export function useLoadOnFocus<Args>(call: ThunkCreator<Args, unknown>, args: Args): LoadState {
  const load = useLoad(call, args);
  useOnScreenRefocus(load.reload);
  return load;
}
