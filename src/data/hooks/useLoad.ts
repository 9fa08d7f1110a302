import type { ApiError } from '@/data/api/apiError';
import type { StoreCall } from '@/data/api/storeCall';
import { useAppDispatch } from '@/data/store/hooks';
import { useViewer } from './place';
import { useLatestAnswer } from './useLatestAnswer';
import { useLinkArrival } from './useLinkArrival';
import { usePageWakes } from './useWakes';

/** How far a page has come with what it shows. */
export interface Load {
  /** The first answer is still to come. */
  isLoading: boolean;
  /** A later answer is on its way, at the user's wish. */
  isRefreshing: boolean;
  error?: ApiError;
  reload: () => Promise<unknown>;
}

/**
 * Fetches what a page shows into the store: when the page opens, and again for another viewer, when a link leads to the
 * open page, or when somebody comes back to it after the phone has slept.
 */
export function useLoad<Args>(call: StoreCall<Args, unknown>, args: Args): Load {
  const dispatch = useAppDispatch();
  const viewer = useViewer();
  const arrival = useLinkArrival();
  const wakes = usePageWakes();
  const { answer, error, isLoading, reload } = useLatestAnswer(
    async () => {
      await dispatch(call(args));
      return true;
    },
    { viewer, arrival, wakes, args },
  );
  const isFirst = !answer && !error;
  return { isLoading: isFirst, isRefreshing: isLoading && !isFirst, error, reload };
}
