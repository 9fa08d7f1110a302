import { throwIfChanged } from '@/data/api/createCheckedThunk';
import { isDeepEqual } from '../comparison/deepEqual';

type FieldEdit<Value> = NonNullable<Value> extends readonly unknown[] ? (current: Value | undefined) => Value : Value;

/** New values of some fields. What was edited of a list is a function of the list: others may add to it meanwhile. */
export type Edits<Fields> = { [Name in keyof Fields]?: FieldEdit<Fields[Name]> };

/** The same, also with lists that take the place of those before. */
export type Changes<Fields> = { [Name in keyof Fields]?: Fields[Name] | FieldEdit<Fields[Name]> };

/**
 * The fields in which an edited copy differs from what it was made from. Only they are saved: somebody else may have
 * changed the others meanwhile.
 */
export const createEdits = <Fields extends object>(edited: Fields, original: NoInfer<Partial<Fields>>): Edits<Fields> =>
  Object.fromEntries(
    Object.entries(getChangedFields(edited, original)).map(([name, value]) => {
      const opened: unknown = original[name as keyof Fields];
      return [name, Array.isArray(value) ? createListEdit(value, Array.isArray(opened) ? opened : []) : value];
    }),
  ) as Edits<Fields>;

/** The same as they are in the copy, whatever has become of the record. */
export const getChangedFields = <Fields extends object>(
  edited: Fields,
  original: NoInfer<Partial<Fields>>,
): Partial<Fields> =>
  pickFields(edited, (name) => !isDeepEqual(normalizeValue(edited[name]), normalizeValue(original[name])));

/** Keyboards leave a blank where somebody has only touched a text, and a form that comes back knows one kind of nothing. */
const normalizeValue = (value: unknown) => (typeof value === 'string' ? value.trim() : (value ?? undefined));

export const pickFields = <Fields extends object>(
  fields: Fields,
  isPicked: (name: keyof Fields & string) => boolean,
): Partial<Fields> =>
  Object.fromEntries(
    Object.entries(fields).filter(([name]) => isPicked(name as keyof Fields & string)),
  ) as Partial<Fields>;

/** The new values of the edited fields, of a record as it is by then. */
export const applyEdits = <Fields extends object>(
  current: Fields,
  changes: Changes<NoInfer<Fields>>,
): Partial<Fields> =>
  Object.fromEntries(
    Object.entries(changes).map(([name, change]) => [
      name,
      typeof change === 'function' ? change(current[name as keyof Fields]) : change,
    ]),
  ) as Partial<Fields>;

/** What somebody has added, changed and removed, in a list to which others have done the same since it was opened. */
const createListEdit =
  (edited: unknown[], opened: unknown[]) =>
  (current: unknown[] = []) => {
    const isIn = (list: unknown[], member: unknown) => find(list, member) !== undefined;
    const kept = edited.filter((member) => isIn(current, member) || !isIn(opened, member));
    const added = current.filter((member) => !isIn(opened, member) && !isIn(edited, member));
    return [...kept.map((member) => mergeItemEdit(member, find(opened, member), find(current, member))), ...added];
  };

/** A member is one thing, such as so many parcels for a price: it is changed as it was seen, or not at all. */
function mergeItemEdit(edited: unknown, opened: unknown, current: unknown) {
  if (!isRecord(edited) || !isRecord(opened) || !isRecord(current)) return edited;
  const changes = getChangedFields(edited, opened);
  if (Object.keys(changes).length === 0) return current;
  throwIfChanged(
    pickFields(opened, (name) => name in edited && !(name in changes)),
    current,
  );
  return { ...current, ...changes };
}

const find = (list: unknown[], member: unknown) => list.find((each) => getKey(each) === getKey(member));

/** By which a member of a list is known: records have an id, stored files a key, and the rest is itself. */
const getKey = (member: unknown) => (isRecord(member) ? (member.id ?? member.key) : member);

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
