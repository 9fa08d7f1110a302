export interface Paginated {
  /** Query of the next page. Missing or empty on the last page. */
  searchQueryNext?: string | null;
}

/**
 * Fetches the next pages of a list and merges them, until the last page or until `isEnough`. The list can change in
 * between, so duplicates are removed. Stops at a page without new records, because some servers always return a next
 * page.
 */
export async function fetchNextPages<Result extends Paginated>(
  fetched: Result,
  fetchNext: (read: Result, length: number) => Promise<Result>,
  isEnough: (read: Result, length: number) => boolean = () => false,
): Promise<Result> {
  const length = countRecords(fetched);
  if (!fetched.searchQueryNext || isEnough(fetched, length)) return fetched;
  const joined = mergePages(fetched, await fetchNext(fetched, length));
  return countRecords(joined) > length ? fetchNextPages(joined, fetchNext, isEnough) : joined;
}

/** A page can contain two lists: the records, and the ids of deleted ones. */
const getLists = (page: object) =>
  Object.entries(page).filter((field): field is [string, unknown[]] => Array.isArray(field[1]));

const countRecords = (page: object) => getLists(page).reduce((count, [, list]) => count + list.length, 0);

const mergePages = <Result extends object>(read: Result, next: Result): Result => ({
  ...next,
  ...Object.fromEntries(
    getLists(read).map(([name, list]) => [name, mergeLists(list, (next[name as keyof Result] as unknown[]) ?? [])]),
  ),
});

const getId = (record: unknown) => (record as { id?: unknown }).id ?? record;

const mergeLists = (list: unknown[], next: unknown[]) => [
  ...new Map([...list, ...next].map((record) => [getId(record), record])).values(),
];
