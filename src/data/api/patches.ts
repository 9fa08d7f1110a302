import { isDeepEqual } from '@/data/helpers/deepEqual';
import type { Identified } from '@/data/store/lists';

type Fields = Record<string, unknown>;

/** What changed between two states of a record. A member that went away is there without a value. */
export function getPatch<T extends object>(before: T, now: T): Partial<T> {
  const names = Object.keys({ ...before, ...now }) as (keyof T)[];
  return pick(
    now,
    names.filter((name) => !isDeepEqual(before[name], now[name])),
  );
}

/** Laid over the record, it undoes what `patch` changed in `before`. */
export function getPatchFailure<T extends object>(before: T, patch: Partial<T>): Partial<T> {
  const names = Object.keys(patch) as (keyof T)[];
  return pick(
    before,
    names.filter((name) => !isDeepEqual(before[name], patch[name])),
  );
}

/** The server's record with the edits made here while it was on its way. */
export function getObjectWithPatch<T extends object | undefined>(before: T, now: T, received: T): T {
  if (!before || !now || !received) return received;
  return applyPatch(received, getPatch<object>(before, now));
}

/** What the server sent, a record or a list of them, with the edits made here while it was on its way. */
export const getAnswerWithEdits = (before?: object, now?: object, received?: object): object | undefined =>
  Array.isArray(before) && Array.isArray(now) && Array.isArray(received)
    ? getListWithEdits(before, now, received)
    : getObjectWithPatch(before, now, received);

/** The server's list with what was added, changed and removed here while it was on its way. */
export function getListWithEdits<Item extends Identified>(before: Item[], now: Item[], received: Item[]): Item[] {
  const [known, current] = [new Set(before), new Set(now)];
  const edited = now.filter((item) => !known.has(item));
  const overtaken = new Set([...before.filter((item) => !current.has(item)), ...edited].map(({ id }) => id));
  return [...received.filter(({ id }) => !overtaken.has(id)), ...edited];
}

/** Lays a patch over a record; a member of the patch without a value removes the record's. */
export function applyPatch<T extends object>(record: T, patch: Partial<T>): T {
  const merged = { ...record, ...patch } as Fields;
  for (const name in merged) if (merged[name] === undefined) delete merged[name];
  return merged as T;
}

function pick<T extends object>(record: T, names: (keyof T)[]): Partial<T> {
  return Object.fromEntries(names.map((name) => [name, record[name]])) as Partial<T>;
}
