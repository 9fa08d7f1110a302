import { useRef, useState } from 'react';
import type { StoreCall } from '@/data/api/storeCall';
import { useAppDispatch } from '@/data/store/hooks';
import type { SearchIndex, SearchRequest } from '@/data/store/searchIndexes';
import { type Load, useLoad } from './useLoad';

export interface SearchList extends Load {
  hasNextPage: boolean;
  isLoadingNext: boolean;
  /** For the end of the list coming into view: asks for the next page, if there is one and nothing is on its way. */
  loadNext: () => void;
}

/** Fetches a list by search token into the store, page by page. `index` is what the store holds of it now. */
export function useSearchList<Question extends object>(
  call: StoreCall<Question & SearchRequest, unknown>,
  question: Question,
  index: SearchIndex | undefined,
): SearchList {
  const dispatch = useAppDispatch();
  const isAskingNext = useRef(false);
  const [isLoadingNext, setIsLoadingNext] = useState(false);

  const fetchFirst: StoreCall<Question, unknown> = (of) =>
    call({ ...of, refreshSearchToken: true, searchToken: index?.searchToken });
  const load = useLoad(fetchFirst, question);

  const loadNext = async () => {
    if (!index?.hasNextPage || load.isLoading || load.isRefreshing || isAskingNext.current) return;
    const { resultIds, searchToken } = index;
    isAskingNext.current = true;
    setIsLoadingNext(true);
    await dispatch(call({ ...question, offset: resultIds.length, searchToken })).catch(() => undefined);
    isAskingNext.current = false;
    setIsLoadingNext(false);
  };

  return { ...load, hasNextPage: index?.hasNextPage ?? false, isLoadingNext, loadNext };
}
