import type { StoreCall } from '@/data/api/storeCall';
import { useAppDispatch } from '@/data/store/hooks';
import type { SearchIndex, SearchRequest } from '@/data/store/searchIndexes';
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

  const fetchFirst: StoreCall<Question, unknown> = (of) =>
    call({ ...of, refreshSearchToken: true, searchToken: index?.searchToken });
  const load = useLoad(fetchFirst, question);

  const hasNextPage = index?.hasNextPage ?? false;
  const fetchNext = () =>
    dispatch(call({ ...question, offset: index?.resultIds.length, searchToken: index?.searchToken }));
  const nextPage = useNextPage(hasNextPage && !load.isLoading && !load.isRefreshing ? fetchNext : undefined);

  return { ...load, ...nextPage, hasNextPage };
}
