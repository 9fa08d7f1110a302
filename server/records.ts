import { getTimestamp } from '@/data/dates/timeZones';
import { MAX_NUMBER } from '@/data/forms/limits';
import { RequestError } from './requestError';

/** Throws a 404 error if there is no record with this id. */
export function findRecord<R extends { id: string | number }>(records: R[], id: unknown, notFoundType: string): R {
  const record = records.find((each) => String(each.id) === parseId(id));
  if (!record) throw new RequestError(notFoundType, 'It does not exist, or not any more.', 404);
  return record;
}

/** Deleted and cancelled records are kept, because histories and other records refer to them. */
export const isNotDeleted = (record: { id: unknown; deleteDate?: string | null }) => !record.deleteDate;

/** Like `findRecord`, but ignores deleted and cancelled records. */
export const findNotDeleted = <R extends { id: string | number }>(records: R[], id: unknown, notFoundType: string): R =>
  findRecord(records.filter(isNotDeleted), id, notFoundType);

export function removeWhere<R>(records: R[], isGone: (record: R) => boolean) {
  records.splice(0, records.length, ...records.filter((record) => !isGone(record)));
}

export function pickFields<R extends object>(sent: unknown, names: readonly (keyof R)[]): Partial<R> {
  const fields = parseObject(sent) as Partial<R>;
  return Object.fromEntries(names.flatMap((name) => (name in fields ? [[name, fields[name]]] : []))) as Partial<R>;
}

export function parseObject(sent: unknown): Record<string, unknown> {
  return typeof sent === 'object' && sent !== null ? (sent as Record<string, unknown>) : {};
}

export const parseString = (sent: unknown) => (typeof sent === 'string' ? sent : '');

/** Returns an id as a string, because some records have numeric ids. */
export const parseId = (sent: unknown) => parseString(typeof sent === 'number' ? String(sent) : sent);

/** Returns a date in ISO format, or undefined if it is invalid. */
export function parseDate(sent: unknown): string | undefined {
  const timestamp = typeof sent === 'string' || typeof sent === 'number' ? getTimestamp(sent) : Number.NaN;
  const date = Number.isNaN(timestamp) ? '' : new Date(timestamp).toISOString();
  // Only accept the years 1900 to 9999. Others are typos, and counting billing periods since the year 1 would take too
  // long.
  return /^(19|[2-9]\d)\d\d-/.test(date) ? date : undefined;
}

export const toIsoString = (timestamp: number) => new Date(timestamp).toISOString();

export const parseNumber = (sent: unknown) =>
  typeof sent === 'number' && Math.abs(sent) <= MAX_NUMBER ? sent : undefined;
