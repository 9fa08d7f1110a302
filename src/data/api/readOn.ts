/** A list as the server gives it, page by page. */
export interface Paged {
  /** Missing or empty on the last page. */
  searchQueryNext?: string | null;
}

/**
 * Reads a list on from its first page: to its end, or until there is enough of it. It may change meanwhile: what comes
 * again on a later page counts once. A page without anything new is the last, since some servers name another for ever.
 */
export async function readOn<Answer extends Paged>(
  read: Answer,
  fetchNext: (read: Answer, length: number) => Promise<Answer>,
  isEnough: (read: Answer, length: number) => boolean = () => false,
): Promise<Answer> {
  const length = countRecords(read);
  if (!read.searchQueryNext || isEnough(read, length)) return read;
  const joined = joinPages(read, await fetchNext(read, length));
  return countRecords(joined) > length ? readOn(joined, fetchNext, isEnough) : joined;
}

/** A page may list the ids of what has gone, too. */
const getLists = (page: object) =>
  Object.entries(page).filter((field): field is [string, unknown[]] => Array.isArray(field[1]));

const countRecords = (page: object) => getLists(page).reduce((count, [, list]) => count + list.length, 0);

const joinPages = <Answer extends object>(read: Answer, next: Answer): Answer => ({
  ...next,
  ...Object.fromEntries(
    getLists(read).map(([name, list]) => [name, joinLists(list, (next[name as keyof Answer] as unknown[]) ?? [])]),
  ),
});

const getId = (record: unknown) => (record as { id?: unknown }).id ?? record;

const joinLists = (list: unknown[], next: unknown[]) => [
  ...new Map([...list, ...next].map((record) => [getId(record), record])).values(),
];
