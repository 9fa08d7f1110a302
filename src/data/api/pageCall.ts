import { plainCall } from './plainCall';
import { type Paged, readOn } from './readOn';
import { type ApiRequest, get } from './requests';
import { isMadeSince } from './serverClock';

export interface Page<Item> extends Paged {
  items: Item[];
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
    const page = searchQueryNext ? get(path, searchQueryNext) : first;
    const answer = await plainCall<Record<string, unknown>>({ ...page, isPage: true });
    return { items: answer[records] ?? [], searchQueryNext: answer.searchQueryNext } as Page<Item>;
  };
}

/** When it was made, in records of all kinds. */
interface Dated {
  createDate?: string;
  date?: string;
}

/**
 * All of a history that was made since a moment, and perhaps more, for who looks for something there. Most begin with the
 * newest, and may go back for years.
 */
export async function fetchSince<Item extends Dated, Filters>(
  fetchPage: FetchPage<Item, Filters>,
  filters: Filters,
  moment: number,
): Promise<Item[]> {
  const isPast = ({ items }: Page<Item>) => {
    const [first = '', last = ''] = [items[0], items.at(-1)].map((item) => item?.date ?? item?.createDate);
    return Date.parse(last) < Date.parse(first) && !isMadeSince(last, moment);
  };
  const fetchNext = ({ searchQueryNext }: Page<Item>) => fetchPage(filters, searchQueryNext ?? undefined);
  return (await readOn(await fetchPage(filters), fetchNext, isPast)).items;
}
