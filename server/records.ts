import { getTimestamp } from '@/data/dates/timeZones';
import { MAX_NUMBER } from '@/data/forms/limits';
import { RequestError } from './requestError';

/** The record with this id. */
export function findRecord<R extends { id: string | number }>(records: R[], id: unknown, goneType: string): R {
  const record = records.find((each) => String(each.id) === parseId(id));
  if (!record) throw new RequestError(goneType, 'It does not exist, or not any more.', 404);
  return record;
}

/** What was deleted or cancelled stays for the records that refer to it, and for the histories. */
export const isCurrent = (record: { id: unknown; deleteDate?: string | null }) => !record.deleteDate;

/** The record with this id, unless it was deleted or cancelled. */
export const findCurrent = <R extends { id: string | number }>(records: R[], id: unknown, goneType: string): R =>
  findRecord(records.filter(isCurrent), id, goneType);

export function removeWhere<R>(records: R[], isGone: (record: R) => boolean) {
  records.splice(0, records.length, ...records.filter((record) => !isGone(record)));
}

/** Of a record, only some of its fields. */
export function pickFields<R extends object>(sent: unknown, names: readonly (keyof R)[]): Partial<R> {
  const fields = parseObject(sent) as Partial<R>;
  return Object.fromEntries(names.flatMap((name) => (name in fields ? [[name, fields[name]]] : []))) as Partial<R>;
}

export function parseObject(sent: unknown): Record<string, unknown> {
  return typeof sent === 'object' && sent !== null ? (sent as Record<string, unknown>) : {};
}

export const parseString = (sent: unknown) => (typeof sent === 'string' ? sent : '');

/** An id as text. Some are numbers on their records. */
export const parseId = (sent: unknown) => parseString(typeof sent === 'number' ? String(sent) : sent);

/** A point in time, in the one way in which records keep it; nothing for anything else. */
export function parseDate(sent: unknown): string | undefined {
  const timestamp = typeof sent === 'string' || typeof sent === 'number' ? getTimestamp(sent) : Number.NaN;
  const date = Number.isNaN(timestamp) ? '' : new Date(timestamp).toISOString();
  // Other years are mistyped, and periods are counted from a date on.
  return /^(19|[2-9]\d)\d\d-/.test(date) ? date : undefined;
}

export const parseNumber = (sent: unknown) =>
  typeof sent === 'number' && Math.abs(sent) <= MAX_NUMBER ? sent : undefined;
