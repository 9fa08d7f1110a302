import { parseObject } from './records';

type Fields = Record<string, unknown>;

/**
 * Notes which fields of the records in a request somebody reads. `list` names those that nobody has read, and that the
 * record lacks when it comes back: what people have typed there is gone, though all seems well.
 */
export function findUnreadFields(sent: Fields) {
  const read = new Map<string, Set<unknown>>();
  const watch = (recordName: string, record: unknown) => {
    if (typeof record !== 'object' || record === null || Array.isArray(record)) return record;
    // That is whoever is signed in, whatever was sent.
    const names = new Set<unknown>(['userRefCreator']);
    read.set(recordName, names);
    return new Proxy(record, { get: (target, name) => names.add(name) && Reflect.get(target, name) });
  };
  const body = Object.fromEntries(Object.entries(sent).map(([name, record]) => [name, watch(name, record)]));

  const list = (answer: unknown): string[] =>
    [...read].flatMap(([recordName, names]) => {
      const record = parseObject(parseObject(answer)[recordName]);
      const fields = Object.entries(parseObject(sent[recordName])).filter(([, value]) => value !== null);
      // Of a record that doesn't come back nobody can tell.
      if (!fields.some(([name]) => name in record)) return [];
      return fields.flatMap(([name]) => (names.has(name) || name in record ? [] : `${recordName}.${name}`));
    });

  return { body, list };
}
