import { fetchJson } from './fetchJson';
import { fetchNextPages, type Paginated } from './fetchNextPages';
import { type ApiRequest, get } from './requests';
import { isCreatedAfter } from './serverClock';

export interface Page<Item> extends Paginated {
  items: Item[];
}

/** Fetches one page of a list, by default the first: see `usePaginatedList`. */
export type FetchPage<Item, Filters> = (filters: Filters, searchQueryNext?: string) => Promise<Page<Item>>;

/**
 * Creates a function that fetches one page of a list, without the store. `request` is for the first page. For the next
 * ones, its query is replaced by the `searchQueryNext` of the page before.
 */
export function createPageFetcher<Item, Filters>({
  request,
  records: listName,
}: {
  request: (filters: Filters) => ApiRequest;
  /** Name of the list in the response. */
  records: string;
}): FetchPage<Item, Filters> {
  return async (filters, searchQueryNext) => {
    const first = request(filters);
    const [path = ''] = first.path.split('?');
    const page = searchQueryNext ? get(path, searchQueryNext) : first;
    const response = await fetchJson<Record<string, unknown>>({ ...page, isSinglePage: true });
    return { items: response[listName] ?? [], searchQueryNext: response.searchQueryNext } as Page<Item>;
  };
}

/** Records have their creation date in one of these fields. */
interface DatedEntry {
  createDate?: string;
  date?: string;
}

/**
 * Fetches pages until they contain all entries since `moment`, because a history can span years. Fetches all pages if
 * the newest entries don't come first.
 */
export async function fetchEntriesSince<Item extends DatedEntry, Filters>(
  fetchPage: FetchPage<Item, Filters>,
  filters: Filters,
  moment: number,
): Promise<Item[]> {
  const isPast = ({ items }: Page<Item>) => {
    const [first = '', last = ''] = [items[0], items.at(-1)].map((item) => item?.date ?? item?.createDate);
    return Date.parse(last) < Date.parse(first) && !isCreatedAfter(last, moment);
  };
  const fetchNext = ({ searchQueryNext }: Page<Item>) => fetchPage(filters, searchQueryNext ?? undefined);
  return (await fetchNextPages(await fetchPage(filters), fetchNext, isPast)).items;
}
