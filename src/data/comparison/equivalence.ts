const emailPattern = /^\S+@\S+$/;
const isoDatePattern = /^\d{4}-\d\d-\d\dT\d\d:\d\d(:\d\d(\.\d+)?)?(Z|[+-]\d\d:?\d\d)$/;

/**
 * Whether two values are equal, apart from how servers store them: trimmed texts, email addresses in lower case, times
 * without milliseconds or in another time zone, ids as numbers or strings, lists in another order, and missing values
 * as `null`, `undefined` or an empty string.
 */
export function isEquivalent(one: unknown, other: unknown): boolean {
  if (Array.isArray(one) && Array.isArray(other)) return hasEquivalentItems(one, other);
  if (isRecord(one) && isRecord(other))
    return Object.keys({ ...one, ...other }).every((name) => isEquivalent(one[name], other[name]));
  return normalizeForComparison(one) === normalizeForComparison(other);
}

/** Whether a record still has the values that the user saw. */
export const hasSameValues = (seen: object, current: object): boolean =>
  Object.entries(seen).every(([name, value]) => isEquivalent(value, (current as Record<string, unknown>)[name]));

/**
 * Whether the server's value can be the result of the sent one. Ignores missing fields, lists and URLs, because servers
 * return them in different ways.
 */
export function isConsistentWith(received: unknown, sent: unknown): boolean {
  if (received === undefined || Array.isArray(sent) || /^https?:/.test(String(sent))) return true;
  if (!isRecord(sent)) return isEquivalent(received, sent);
  return Object.entries(sent).every(([name, value]) =>
    isConsistentWith((received as Record<string, unknown> | null)?.[name], value),
  );
}

function normalizeForComparison(value: unknown) {
  if (typeof value === 'number') return String(value);
  if (typeof value !== 'string') return value ?? '';
  if (isoDatePattern.test(value)) return Math.floor(Date.parse(value) / 1000);
  const text = value.trim();
  return emailPattern.test(text) ? text.toLowerCase() : text;
}

function hasEquivalentItems(one: unknown[], other: unknown[]): boolean {
  const rest = [...other];
  const isTaken = (item: unknown) => {
    const index = rest.findIndex((each) => isEquivalent(item, each));
    return index >= 0 && rest.splice(index, 1).length > 0;
  };
  return one.length === other.length && one.every(isTaken);
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
