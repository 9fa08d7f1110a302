import { parseObject } from './records';

type Fields = Record<string, unknown>;

/**
 * Tracks which fields of a request are read. `list` returns the fields that the server has neither read nor returned
 * with the record: users would lose this input without an error message.
 */
export function trackIgnoredFields(sent: Fields) {
  const read = new Map<string, Set<unknown>>();
  const watch = (recordName: string, record: unknown) => {
    if (typeof record !== 'object' || record === null || Array.isArray(record)) return record;
    // The server always sets this field to the signed-in user.
    const names = new Set<unknown>(['userRefCreator']);
    read.set(recordName, names);
    return new Proxy(record, { get: (target, name) => names.add(name) && Reflect.get(target, name) });
  };
  const body = Object.fromEntries(Object.entries(sent).map(([name, record]) => [name, watch(name, record)]));

  const list = (response: unknown): string[] =>
    [...read].flatMap(([recordName, names]) => {
      const record = parseObject(parseObject(response)[recordName]);
      const fields = Object.entries(parseObject(sent[recordName])).filter(([, value]) => value !== null);
      // Lost fields can't be detected if the response doesn't contain the record.
      if (!fields.some(([name]) => name in record)) return [];
      return fields.flatMap(([name]) => (names.has(name) || name in record ? [] : `${recordName}.${name}`));
    });

  return { body, list };
}
