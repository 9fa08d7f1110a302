import type { ApiError } from '@/data/api/apiError';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import { useAppDispatch } from '@/data/store/hooks';
import { useViewer } from './organizationContext';
import { usePageResponse } from './usePageResponse';

/** Loading state of a page. */
export interface LoadState {
  /** Whether the first request is in flight. */
  isLoading: boolean;
  /** Whether a refetch is in flight, started by the user or automatically. */
  isRefreshing: boolean;
  error?: ApiError;
  reload: () => Promise<unknown>;
}

/**
 * Fetches the data of a page into the store. Refetches for another viewer or other `args`, and when the data may be
 * stale: see `usePageRefetchKey`.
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
