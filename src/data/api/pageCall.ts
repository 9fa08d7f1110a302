import { plainCall } from './plainCall';
import { type ApiRequest, get } from './requests';

/** One page as the server gives it; `searchQueryNext` is missing or empty on the last. */
export interface Page<Item> {
  items: Item[];
  searchQueryNext?: string | null;
}

/** What a list that is read page by page asks with; see `usePagedList`. */
export type FetchPage<Item, Filters> = (filters: Filters, searchQueryNext?: string) => Promise<Page<Item>>;

/**
 * A plain call for a list that comes page by page. The request asks for the first page; each further one is asked for
 * with the query that came with the page before, exactly as it came.
 */
export function pageCall<Item, Filters>({
  request,
  records,
}: {
  request: (filters: Filters) => ApiRequest;
  /** The answer's name for the list. */
  records: string;
}): FetchPage<Item, Filters> {
  return async (filters, searchQueryNext) => {
    const first = request(filters);
    const [path = ''] = first.path.split('?');
    const answer = await plainCall<Record<string, unknown>>(searchQueryNext ? get(path, searchQueryNext) : first);
    return { items: answer[records] ?? [], searchQueryNext: answer.searchQueryNext } as Page<Item>;
  };
}
