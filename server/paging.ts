import { createHash } from 'node:crypto';

const PAGE_LENGTH = 25;
const PAGE_LENGTH_MAXIMUM = 100;

/**
 * One page of a list, under the list's name, and the query that brings the next. That query repeats all filters,
 * so that every page passes the same checks.
 */
export function answerPage<Record, Presented>(
  name: string,
  records: Record[],
  query: { [filter: string]: string | undefined },
  present: (record: Record) => Presented,
) {
  const offset = readCount(query.offset, 0);
  const limit = Math.min(readCount(query.limit, PAGE_LENGTH), PAGE_LENGTH_MAXIMUM);
  const end = offset + limit;
  return {
    [name]: records.slice(offset, end).map(present),
    searchQueryNext: end < records.length ? new URLSearchParams({ ...query, offset: String(end) }).toString() : null,
  };
}

/** The order of the lists that were given out, by their tokens. A list has the same token whoever asks for it. */
const runs = new Map<string, string[]>();

/**
 * One page of a list that changes while it is read. The token stands for the order in which the list was given out
 * first; with it come the next pages, and the ids of what has gone since.
 */
export function answerRun<Record extends { id: string }, Presented>(
  name: string,
  records: Record[],
  { offset, refreshSearchToken, searchToken }: { [filter: string]: string | undefined },
  present: (record: Record) => Presented,
) {
  const known = refreshSearchToken === 'true' ? undefined : runs.get(searchToken ?? '');
  const ids = known ?? records.map(({ id }) => id);
  const token = createHash('sha256').update(ids.join()).digest('hex');
  runs.set(token, ids);

  const start = known ? readCount(offset, 0) : 0;
  const end = start + PAGE_LENGTH;
  const recordsById = new Map(records.map((record) => [record.id, record]));
  const page = ids.slice(start, end);
  return {
    [name]: page.flatMap((id) => recordsById.get(id) ?? []).map(present),
    [`${name}Deleted`]: page.filter((id) => !recordsById.has(id)),
    searchToken: token,
    searchQueryNext: end < ids.length ? `offset=${end}` : undefined,
  };
}

function readCount(text: string | undefined, otherwise: number) {
  const count = Number.parseInt(text ?? '', 10);
  return count >= 0 ? count : otherwise;
}
