import type { ApiError } from '@/data/api/apiError';
import type { StoreCall } from '@/data/api/storeCall';
import { useAppDispatch } from '@/data/store/hooks';
import { useViewer } from './place';
import { usePageAnswer } from './usePageAnswer';

/** How far a page has come with what it shows. */
export interface Load {
  /** The first answer is still to come. */
  isLoading: boolean;
  /** A later answer is on its way, which somebody may have wished for, or not. */
  isRefreshing: boolean;
  error?: ApiError;
  reload: () => Promise<unknown>;
}

/**
 * Fetches what a page shows into the store: when the page opens, and again for another viewer and whenever `usePageAnswer`
 * asks again.
 */
export function useLoad<Args>(call: StoreCall<Args, unknown>, args: Args): Load {
  const dispatch = useAppDispatch();
  const viewer = useViewer();
  const { answer, error, isLoading, reload } = usePageAnswer(
    async () => {
      await dispatch(call(args));
      return true;
    },
    { viewer, args },
  );
  const isFirst = !answer && !error;
  return { isLoading: isFirst, isRefreshing: isLoading && !isFirst, error, reload };
}
