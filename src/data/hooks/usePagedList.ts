import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ApiError, isUnanswered } from '@/data/api/apiError';
import type { FetchPage, Page } from '@/data/api/pageCall';
import { useConnectionReturn } from './useConnectionReturn';
import type { NextPage } from './useNextPage';

interface State<Item> {
  items: Item[];
  searchQueryNext?: string | null;
  isLoading: boolean;
  isRefreshing: boolean;
  error?: ApiError;
}

export interface PagedList<Item extends { id: string | number }>
  extends Omit<State<Item>, 'searchQueryNext'>,
    NextPage {
  hasNextPage: boolean;
  /** Starts over from the first page. */
  refresh: () => void;
  /** Reads anew what is listed, which stays in view meanwhile. */
  update: () => void;
  /** Takes over what happened to a record on another screen. */
  change: (id: Item['id'], changes: Partial<Item>) => void;
}

/** A list that the server gives page by page and that lives no longer than its screen. */
export function usePagedList<Item extends { id: string | number }, Filters>(
  fetchPage: FetchPage<Item, Filters>,
  filters: Filters,
): PagedList<Item> {
  const [state, setState] = useState<State<Item>>({ items: [], isLoading: true, isRefreshing: false });
  const latest = useRef(0);
  const isBusy = useRef(false);

  const load = async (searchQueryNext?: string, length = 0) => {
    latest.current += 1;
    const number = latest.current;
    isBusy.current = true;
    const finish = (change: (current: State<Item>) => Partial<State<Item>>) => {
      if (number !== latest.current) return;
      isBusy.current = false;
      setState((current) => ({
        ...current,
        error: undefined,
        isLoading: false,
        isRefreshing: false,
        ...change(current),
      }));
    };
    try {
      const page = await fetchItems((next) => fetchPage(filters, next), searchQueryNext, length);
      finish(({ items }) => ({
        items: searchQueryNext ? appendNew(items, page.items) : page.items,
        searchQueryNext: page.searchQueryNext,
      }));
    } catch (thrown) {
      const error = thrown as ApiError;
      finish(() => ({ error }));
    }
  };

  const loadAnew = useEffectEvent(() => load());
  // biome-ignore lint/correctness/useExhaustiveDependencies: other filters make another list.
  useEffect(() => {
    setState({ items: [], isLoading: true, isRefreshing: false });
    loadAnew();
    return () => {
      latest.current += 1;
    };
  }, [JSON.stringify(filters)]);

  const { searchQueryNext, ...shown } = state;
  const hasNextPage = Boolean(searchQueryNext);
  const loadNext = () => {
    if (isBusy.current || !searchQueryNext) return;
    setState((current) => ({ ...current, isLoading: true }));
    load(searchQueryNext);
  };
  const refresh = () => {
    setState((current) => ({ ...current, isLoading: true, isRefreshing: true }));
    load();
  };
  useConnectionReturn(hasNextPage ? loadNext : refresh, isUnanswered(state.error));

  return {
    ...shown,
    hasNextPage,
    isLoadingNext: state.isLoading,
    isNextFailed: hasNextPage && state.error !== undefined && !state.isLoading,
    loadNext,
    refresh,
    update: () => {
      if (!isBusy.current) load(undefined, state.items.length);
    },
    change: (id, changes) =>
      setState((current) => ({
        ...current,
        items: current.items.map((item) => (item.id === id ? { ...item, ...changes } : item)),
      })),
  };
}

/** Reads one page, or as many as hold so many items. */
async function fetchItems<Item extends { id: string | number }>(
  fetchPage: (searchQueryNext?: string) => Promise<Page<Item>>,
  searchQueryNext: string | undefined,
  length: number,
): Promise<Page<Item>> {
  let page = await fetchPage(searchQueryNext);
  while (page.items.length < length && page.searchQueryNext) {
    const next = await fetchPage(page.searchQueryNext);
    page = { ...next, items: appendNew(page.items, next.items) };
  }
  return page;
}

/** A record that moved between two pages while they were read comes twice. */
function appendNew<Item extends { id: string | number }>(items: Item[], page: Item[]): Item[] {
  const ids = new Set(items.map(({ id }) => id));
  return [...items, ...page.filter(({ id }) => !ids.has(id))];
}
