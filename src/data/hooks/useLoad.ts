import type { ApiError } from '@/data/api/apiError';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import { useAppDispatch } from '@/data/store/hooks';
import { useViewer } from './organizationContext';
import { usePageResponse } from './usePageResponse';

/** How far a page has come with what it shows. */
export interface LoadState {
  /** The first answer is still to come. */
  isLoading: boolean;
  /** A later answer is on its way, which somebody may have wished for, or not. */
  isRefreshing: boolean;
  error?: ApiError;
  reload: () => Promise<unknown>;
}

/**
 * Fetches what a page shows into the store: when the page opens, and again for another viewer and whenever `usePageResponse`
 * asks again.
 */
export function useLoad<Args>(call: ThunkCreator<Args, unknown>, args: Args): LoadState {
  const dispatch = useAppDispatch();
  const viewer = useViewer();
  const { response, error, isLoading, reload } = usePageResponse(
    async () => {
      await dispatch(call(args));
      return true;
    },
    { viewer, args },
  );
  const isFirst = !response && !error;
  return { isLoading: isFirst, isRefreshing: isLoading && !isFirst, error, reload };
}
