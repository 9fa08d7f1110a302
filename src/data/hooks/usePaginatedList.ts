import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ApiError } from '@/data/api/apiError';
import type { FetchPage } from '@/data/api/createPageFetcher';
import type { NextPageState } from './useNextPage';
import { useRetryOnError } from './useRetryOnError';

/** A page of the list, as the server has returned it. */
interface FetchedPage<Item> {
  /** The query of its request. Undefined for the first page. */
  searchQuery?: string;
  items: Item[];
}

interface State<Item> {
  pages: FetchedPage<Item>[];
  searchQueryNext?: string | null;
  isLoading: boolean;
  isRefreshing: boolean;
  error?: ApiError;
}

/** Resolves to a function that applies the response to the current state. */
type Request<Item> = () => Promise<(current: State<Item>) => Partial<State<Item>>>;

export interface PaginatedList<Item extends { id: string | number }>
  extends Omit<State<Item>, 'pages' | 'searchQueryNext'>,
    NextPageState {
  items: Item[];
  hasNextPage: boolean;
  /** Refetches the list from the first page. */
  refresh: () => void;
  /** Refetches the pages with these records, which stay visible. Refetches the whole list if it is empty. */
  update: (ids: Item['id'][]) => void;
  /** Updates a record after a change on another screen. */
  change: (id: Item['id'], changes: Partial<Item>) => void;
}

/** Fetches a list page by page, without the store: for lists that only one screen needs. */
export function usePaginatedList<Item extends { id: string | number }, Filters>(
  fetchPage: FetchPage<Item, Filters>,
  filters: Filters,
): PaginatedList<Item> {
  const [state, setState] = useState<State<Item>>({ pages: [], isLoading: true, isRefreshing: false });
  const latest = useRef(0);
  const isBusy = useRef(false);
  const latestRequest = useRef<Request<Item>>(undefined);
  /** Records to refetch after the current request, which the server may have processed before they changed. */
  const outdatedIds = useRef<Item['id'][]>([]);

  /** Runs a request. Its response is ignored if there is a newer request. */
  const run = async (request: Request<Item>) => {
    latestRequest.current = request;
    latest.current += 1;
    const number = latest.current;
    isBusy.current = true;
    const change = await request().catch((thrown) => () => ({ error: thrown as ApiError }));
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

  const readPage = async (searchQuery?: string) => {
    const { items, searchQueryNext } = await fetchPage(filters, searchQuery);
    return ({ pages }: Pick<State<Item>, 'pages'>) => ({
      pages: searchQuery ? [...pages, { searchQuery, items: withoutDuplicates(items, pages) }] : [{ items }],
      searchQueryNext,
    });
  };
  const load = (searchQuery?: string) => run(() => readPage(searchQuery));
  /** Refetches the first `count` pages, so that the user keeps their scroll position. */
  const readPages = async (count: number) => {
    let read = (await readPage())({ pages: [] });
    while (read.searchQueryNext && read.pages.length < count) read = (await readPage(read.searchQueryNext))(read);
    return () => read;
  };

  const refresh = () => {
    setState((current) => ({ ...current, isLoading: true, isRefreshing: true }));
    load();
  };
  const update = (ids: Item['id'][]) => {
    outdatedIds.current = isBusy.current ? ids : [];
    if (isBusy.current) return;
    if (state.pages.every(({ items }) => items.length === 0)) return refresh();
    const outdated = state.pages.filter(({ items }) => items.some(({ id }) => ids.includes(id)));
    if (outdated.length === 0) return;
    setState((current) => ({ ...current, isLoading: true }));
    run(async () => {
      const responses = await Promise.all(outdated.map(({ searchQuery }) => fetchPage(filters, searchQuery)));
      const updated = new Map(outdated.map((page, index) => [page, { ...page, items: responses[index]?.items ?? [] }]));
      // A record was added, removed or moved to another page. This also changes the pages after it.
      if (![...updated].every(([before, after]) => hasSameIds(before.items, after.items)))
        return readPages(state.pages.findLastIndex((page) => updated.has(page)) + 1);
      return ({ pages }) => ({ pages: pages.map((page) => updated.get(page) ?? page) });
    });
  };

  const updateOutdated = useEffectEvent(() => {
    if (outdatedIds.current.length > 0) update(outdatedIds.current);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the state changes when a request has finished.
  useEffect(() => updateOutdated(), [state]);

  const loadFirstPage = useEffectEvent(() => load());
  // biome-ignore lint/correctness/useExhaustiveDependencies: refetches when the filters change.
  useEffect(() => {
    setState({ pages: [], isLoading: true, isRefreshing: false });
    loadFirstPage();
    return () => {
      latest.current += 1;
    };
  }, [JSON.stringify(filters)]);

  const { pages, searchQueryNext, ...shown } = state;
  const hasNextPage = Boolean(searchQueryNext);
  const loadNext = () => {
    if (isBusy.current || !searchQueryNext) return;
    setState((current) => ({ ...current, isLoading: true }));
    load(searchQueryNext);
  };
  const retry = () => {
    if (!isBusy.current && latestRequest.current) run(latestRequest.current);
  };
  useRetryOnError(retry, state.error);

  return {
    ...shown,
    items: pages.flatMap(({ items }) => items),
    hasNextPage,
    isLoadingNext: state.isLoading,
    isNextFailed: hasNextPage && state.error !== undefined && !state.isLoading,
    loadNext: hasNextPage && !state.isLoading ? loadNext : undefined,
    refresh,
    update,
    change: (id, changes) =>
      setState((current) => ({
        ...current,
        pages: current.pages.map((page) => ({
          ...page,
          items: page.items.map((item) => (item.id === id ? { ...item, ...changes } : item)),
        })),
      })),
  };
}

/** Removes records that an earlier page already contains, because they have moved between two requests. */
function withoutDuplicates<Item extends { id: string | number }>(items: Item[], pages: FetchedPage<Item>[]): Item[] {
  const ids = new Set(pages.flatMap((page) => page.items.map(({ id }) => id)));
  return items.filter(({ id }) => !ids.has(id));
}

function hasSameIds<Item extends { id: string | number }>(one: Item[], other: Item[]): boolean {
  const ids = new Set(one.map(({ id }) => id));
  return one.length === other.length && other.every(({ id }) => ids.has(id));
}
