import { useRef } from 'react';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import type { SnapshotPageRequest } from '@/data/api/createSnapshotPageThunk';
import { useAppDispatch } from '@/data/store/hooks';
import type { SearchIndex } from '@/data/store/snapshotPages';
import { type LoadState, useLoad } from './useLoad';
import { type NextPageState, useNextPage } from './useNextPage';

export interface SnapshotListState extends LoadState, NextPageState {
  hasNextPage: boolean;
}

/**
 * Fetches a list that changes while the user scrolls, such as the feed, into the store. Its order stays fixed until a
 * refetch. `index` describes the part that is already in the store.
 */
export function useSnapshotList<Filters extends object>(
  call: ThunkCreator<Filters & SnapshotPageRequest, unknown>,
  filters: Filters,
  index: SearchIndex | undefined,
): SnapshotListState {
  const dispatch = useAppDispatch();
  const { searchToken, resultIds } = index ?? {};
  /**
   * Whether the user is at the start of the list, because they have just opened or refreshed it. An automatic refetch
   * fetches as many items as before, so that they keep their scroll position.
   */
  const isAtStart = useRef(true);

  const fetchFirst: ThunkCreator<Filters, unknown> = (of) => {
    const length = isAtStart.current ? undefined : resultIds?.length;
    isAtStart.current = false;
    return call({ ...of, refreshSearchToken: true, searchToken, length });
  };
  const load = useLoad(fetchFirst, filters);
  const reload = () => {
    isAtStart.current = true;
    return load.reload();
  };

  const hasNextPage = index?.hasNextPage ?? false;
  const fetchNext = () => dispatch(call({ ...filters, offset: resultIds?.length, searchToken }));
  const nextPage = useNextPage(hasNextPage && !load.isLoading && !load.isRefreshing ? fetchNext : undefined);

  return { ...load, ...nextPage, hasNextPage, reload };
}
