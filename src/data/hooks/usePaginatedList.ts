import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ApiError } from '@/data/api/apiError';
import type { FetchPage } from '@/data/api/createPageFetcher';
import type { NextPageState } from './useNextPage';
import { useRetryOnError } from './useRetryOnError';

/** A part of the list, as it came. */
interface FetchedPage<Item> {
  /** What it was asked for with; the first has none. */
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

/** Tells what its answer changes. */
type Request<Item> = () => Promise<(current: State<Item>) => Partial<State<Item>>>;

export interface PaginatedList<Item extends { id: string | number }>
  extends Omit<State<Item>, 'pages' | 'searchQueryNext'>,
    NextPageState {
  items: Item[];
  hasNextPage: boolean;
  /** Starts over from the first page. */
  refresh: () => void;
  /** Reads anew the pages that hold these records, which stay in view meanwhile, or a list that was empty. */
  update: (ids: Item['id'][]) => void;
  /** Takes over what happened to a record on another screen. */
  change: (id: Item['id'], changes: Partial<Item>) => void;
}

/** A list that the server gives page by page and that lives no longer than its screen. */
export function usePaginatedList<Item extends { id: string | number }, Filters>(
  fetchPage: FetchPage<Item, Filters>,
  filters: Filters,
): PaginatedList<Item> {
  const [state, setState] = useState<State<Item>>({ pages: [], isLoading: true, isRefreshing: false });
  const latest = useRef(0);
  const isBusy = useRef(false);
  const latestRequest = useRef<Request<Item>>(undefined);

  /** Only the latest request counts. */
  const ask = async (request: Request<Item>) => {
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
  const load = (searchQuery?: string) => ask(() => readPage(searchQuery));
  /** Reads the list from its start, so that whoever has scrolled stays where they are. */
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
    if (isBusy.current) return;
    if (state.pages.every(({ items }) => items.length === 0)) return refresh();
    const outdated = state.pages.filter(({ items }) => items.some(({ id }) => ids.includes(id)));
    if (outdated.length === 0) return;
    setState((current) => ({ ...current, isLoading: true }));
    ask(async () => {
      const answers = await Promise.all(outdated.map(({ searchQuery }) => fetchPage(filters, searchQuery)));
      const updated = new Map(outdated.map((page, index) => [page, { ...page, items: answers[index]?.items ?? [] }]));
      // Something came, went or moved to another page, and with it all that follows.
      if (![...updated].every(([before, after]) => hasSameIds(before.items, after.items)))
        return readPages(state.pages.findLastIndex((page) => updated.has(page)) + 1);
      return ({ pages }) => ({ pages: pages.map((page) => updated.get(page) ?? page) });
    });
  };

  const loadAnew = useEffectEvent(() => load());
  // biome-ignore lint/correctness/useExhaustiveDependencies: other filters make another list.
  useEffect(() => {
    setState({ pages: [], isLoading: true, isRefreshing: false });
    loadAnew();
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
  const askAgain = () => {
    if (!isBusy.current && latestRequest.current) ask(latestRequest.current);
  };
  useRetryOnError(askAgain, state.error);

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

/** A record that moved between two pages while they were read comes twice. */
function withoutDuplicates<Item extends { id: string | number }>(items: Item[], pages: FetchedPage<Item>[]): Item[] {
  const ids = new Set(pages.flatMap((page) => page.items.map(({ id }) => id)));
  return items.filter(({ id }) => !ids.has(id));
}

function hasSameIds<Item extends { id: string | number }>(one: Item[], other: Item[]): boolean {
  const ids = new Set(one.map(({ id }) => id));
  return one.length === other.length && other.every(({ id }) => ids.has(id));
}
