import { useRef } from 'react';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import type { SnapshotPageRequest } from '@/data/api/createSnapshotThunk';
import { useAppDispatch } from '@/data/store/hooks';
import type { SearchIndex } from '@/data/store/snapshotPages';
import { type LoadState, useLoad } from './useLoad';
import { type NextPageState, useNextPage } from './useNextPage';

export interface SnapshotListState extends LoadState, NextPageState {
  hasNextPage: boolean;
}

/** Fetches a list by search token into the store, page by page. `index` is what the store holds of it now. */
export function useSnapshotList<Question extends object>(
  call: ThunkCreator<Question & SnapshotPageRequest, unknown>,
  question: Question,
  index: SearchIndex | undefined,
): SnapshotListState {
  const dispatch = useAppDispatch();
  const { searchToken, resultIds } = index ?? {};
  /** Whoever opens the list, or pulls it down, is there. When it is read anew by itself, they may be anywhere. */
  const isAtStart = useRef(true);

  const fetchFirst: ThunkCreator<Question, unknown> = (of) => {
    const length = isAtStart.current ? undefined : resultIds?.length;
    isAtStart.current = false;
    return call({ ...of, refreshSearchToken: true, searchToken, length });
  };
  const load = useLoad(fetchFirst, question);
  const reload = () => {
    isAtStart.current = true;
    return load.reload();
  };

  const hasNextPage = index?.hasNextPage ?? false;
  const fetchNext = () => dispatch(call({ ...question, offset: resultIds?.length, searchToken }));
  const nextPage = useNextPage(hasNextPage && !load.isLoading && !load.isRefreshing ? fetchNext : undefined);

  return { ...load, ...nextPage, hasNextPage, reload };
}
