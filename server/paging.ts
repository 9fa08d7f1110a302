import { createHash } from 'node:crypto';

const PAGE_LENGTH = 25;
const MAX_PAGE_LENGTH = 100;

/**
 * Returns one page of a list sorted by date, and the query for the next page. The order is descending, unless `order`
 * ends with ":asc". The query repeats all filters, so that each page passes the same permission checks. Its cursor is
 * the last record's date and id: new and deleted records don't shift the next page.
 */
export function paginate<R extends { id: number | string }, Presented>(
  name: string,
  records: R[],
  { offset, ...query }: { [filter: string]: string | undefined },
  getDate: (record: R) => string | undefined,
  present: (record: R) => Presented,
) {
  const { after, order = '' } = query;
  const direction = order.endsWith(':asc') ? 1 : -1;
  const isBefore = (one: string, other: string) => direction * (Number(one > other) - Number(one < other)) < 0;
  const following = records
    .map((record) => ({ record, place: `${getDate(record) ?? ''} ${record.id}` }))
    .filter(({ place }) => !after || isBefore(after, place))
    .sort((one, other) => (isBefore(one.place, other.place) ? -1 : 1));

  const start = parseCount(offset, 0);
  const end = start + Math.min(parseCount(query.limit, PAGE_LENGTH), MAX_PAGE_LENGTH);
  const page = following.slice(start, end);
  const last = page.at(-1);
  return {
    [name]: page.map(({ record }) => present(record)),
    searchQueryNext:
      last && end < following.length ? new URLSearchParams({ ...query, after: last.place }).toString() : null,
  };
}

/** Record ids of each snapshot, by token. The token is a hash of the ids, so identical lists share it. */
const snapshots = new Map<string, string[]>();

/**
 * Returns one page of a list that may change while it is paginated. `searchToken` identifies the snapshot that fixes
 * the order of the list. Records that were deleted since then are returned as ids.
 */
export function paginateSnapshot<Record extends { id: string }, Presented>(
  name: string,
  records: Record[],
  { limit, offset, refreshSearchToken, searchToken }: { [filter: string]: string | undefined },
  present: (record: Record) => Presented,
) {
  const known = refreshSearchToken === 'true' ? undefined : snapshots.get(searchToken ?? '');
  const ids = known ?? records.map(({ id }) => id);
  const token = createHash('sha256').update(ids.join()).digest('hex');
  snapshots.set(token, ids);

  const start = known ? parseCount(offset, 0) : 0;
  const end = start + parseCount(limit, PAGE_LENGTH);
  const recordsById = new Map(records.map((record) => [record.id, record]));
  const page = ids.slice(start, end);
  return {
    [name]: page.flatMap((id) => recordsById.get(id) ?? []).map(present),
    [`${name}Deleted`]: page.filter((id) => !recordsById.has(id)),
    searchToken: token,
    searchQueryNext: end < ids.length ? `offset=${end}` : undefined,
  };
}

function parseCount(text: string | undefined, otherwise: number) {
  const count = Number.parseInt(text ?? '', 10);
  return count >= 0 ? count : otherwise;
}
