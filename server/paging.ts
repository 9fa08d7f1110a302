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

function readCount(text: string | undefined, otherwise: number) {
  const count = Number.parseInt(text ?? '', 10);
  return count >= 0 ? count : otherwise;
}
