import { useRef, useState } from 'react';
import type { StoreCall } from '@/data/api/storeCall';
import { useAppDispatch } from '@/data/store/hooks';
import type { SearchIndex } from '@/data/store/searchIndexes';
import { type Load, useLoad } from './useLoad';

/** Which page of a run is wanted; see `SearchIndex`. */
export interface SearchRequest {
  searchToken?: string;
  /** Wants the first page, of a new run if the list has changed since. */
  refreshSearchToken?: boolean;
  offset?: number;
}

export interface SearchList extends Load {
  isLoadingNext: boolean;
  /** For the end of the list coming into view: asks for the next page, if there is one and nothing is on its way. */
  loadNext: () => void;
}

/**
 * Fetches a list by search token into the store, page by page. `index` is what the store holds of it now.
 * A refresh waits for a page that is on its way: coming late, that page would put the old run in place of the new one.
 */
export function useSearchList<Question extends object>(
  call: StoreCall<Question & SearchRequest, unknown>,
  question: Question,
  index: SearchIndex | undefined,
): SearchList {
  const dispatch = useAppDispatch();
  const nextPage = useRef<Promise<unknown>>(undefined);
  const [isLoadingNext, setIsLoadingNext] = useState(false);

  const fetchFirst: StoreCall<Question, void> = (of) => async () => {
    await nextPage.current;
    await dispatch(call({ ...of, refreshSearchToken: true, searchToken: index?.searchToken }));
  };
  const load = useLoad(fetchFirst, question);

  const loadNext = async () => {
    if (!index?.hasNextPage || load.isLoading || load.isRefreshing || nextPage.current) return;
    const { resultIds, searchToken } = index;
    setIsLoadingNext(true);
    nextPage.current = dispatch(call({ ...question, offset: resultIds.length, searchToken })).catch(() => undefined);
    await nextPage.current;
    nextPage.current = undefined;
    setIsLoadingNext(false);
  };

  return { ...load, isLoadingNext, loadNext };
}
