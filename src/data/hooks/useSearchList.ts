import { useRef } from 'react';
import type { SearchRequest } from '@/data/api/searchCall';
import type { StoreCall } from '@/data/api/storeCall';
import { useAppDispatch } from '@/data/store/hooks';
import type { SearchIndex } from '@/data/store/searchIndexes';
import { type Load, useLoad } from './useLoad';
import { type NextPage, useNextPage } from './useNextPage';

export interface SearchList extends Load, NextPage {
  hasNextPage: boolean;
}

/** Fetches a list by search token into the store, page by page. `index` is what the store holds of it now. */
export function useSearchList<Question extends object>(
  call: StoreCall<Question & SearchRequest, unknown>,
  question: Question,
  index: SearchIndex | undefined,
): SearchList {
  const dispatch = useAppDispatch();
  const { searchToken, resultIds } = index ?? {};
  /** Whoever opens the list, or pulls it down, is there. When it is read anew by itself, they may be anywhere. */
  const isAtStart = useRef(true);

  const fetchFirst: StoreCall<Question, unknown> = (of) => {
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
