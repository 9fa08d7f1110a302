import { useRef, useState } from 'react';
import type { ApiError } from '@/data/api/apiError';
import { useRetryOnError } from './useRetryOnError';

export interface NextPageState {
  isLoadingNext: boolean;
  /** Whether the next page couldn't be fetched. */
  isNextFailed: boolean;
  /** Call this when the user reaches the end of the list. Undefined if there is no next page, or during a refetch. */
  loadNext?: () => void;
}

/** Fetches the next page of a list in the store, one at a time. `fetchNext` is undefined if there is no next page. */
export function useNextPage(fetchNext: (() => Promise<unknown>) | undefined): NextPageState {
  const isFetching = useRef(false);
  const [state, setState] = useState<{ isLoadingNext: boolean; error?: ApiError }>({ isLoadingNext: false });

  const loadNext = async () => {
    if (!fetchNext || isFetching.current) return;
    isFetching.current = true;
    setState({ isLoadingNext: true });
    const error = await fetchNext().then(
      () => undefined,
      (failure) => failure,
    );
    isFetching.current = false;
    setState({ isLoadingNext: false, error });
  };
  useRetryOnError(loadNext, state.error);

  return {
    isLoadingNext: state.isLoadingNext,
    isNextFailed: state.error !== undefined,
    loadNext: fetchNext && loadNext,
  };
}
