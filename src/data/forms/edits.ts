import { throwIfChanged } from '@/data/api/createThunkWithConflictCheck';
import { isDeepEqual } from '../comparison/deepEqual';

type FieldEdit<Value> = NonNullable<Value> extends readonly unknown[] ? (current: Value | undefined) => Value : Value;

/**
 * New values of edited fields. For a list, this is a function that edits the current list, because other users may have
 * changed it, too.
 */
export type Edits<Fields> = { [Name in keyof Fields]?: FieldEdit<Fields[Name]> };

/** Like `Edits`, but can also contain lists that replace the current ones. */
export type Changes<Fields> = { [Name in keyof Fields]?: Fields[Name] | FieldEdit<Fields[Name]> };

/**
 * Returns the fields that the user has edited. Only these are saved, because other users may have changed others since.
 */
export const createEdits = <Fields extends object>(edited: Fields, original: NoInfer<Partial<Fields>>): Edits<Fields> =>
  Object.fromEntries(
    Object.entries(getChangedFields(edited, original)).map(([name, value]) => {
      const opened: unknown = original[name as keyof Fields];
      return [name, Array.isArray(value) ? createListEdit(value, Array.isArray(opened) ? opened : []) : value];
    }),
  ) as Edits<Fields>;

/** Like `createEdits`, but returns edited lists as a whole. */
export const getChangedFields = <Fields extends object>(
  edited: Fields,
  original: NoInfer<Partial<Fields>>,
): Partial<Fields> =>
  pickFields(edited, (name) => !isDeepEqual(normalizeValue(edited[name]), normalizeValue(original[name])));

/** Ignores spaces that keyboards add, and treats `null` like `undefined`, because restored drafts contain no `null`. */
const normalizeValue = (value: unknown) => (typeof value === 'string' ? value.trim() : (value ?? undefined));

export const pickFields = <Fields extends object>(
  fields: Fields,
  isPicked: (name: keyof Fields & string) => boolean,
): Partial<Fields> =>
  Object.fromEntries(
    Object.entries(fields).filter(([name]) => isPicked(name as keyof Fields & string)),
  ) as Partial<Fields>;

/** Applies edits to the current record, and returns the new values of the edited fields. */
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

/**
 * Creates a function that applies the user's edits of a list to the current list, which other users may have edited,
 * too.
 */
const createListEdit =
  (edited: unknown[], opened: unknown[]) =>
  (current: unknown[] = []) => {
    const isIn = (list: unknown[], item: unknown) => findListItem(list, item) !== undefined;
    const kept = edited.filter((member) => isIn(current, member) || !isIn(opened, member));
    const added = current.filter((member) => !isIn(opened, member) && !isIn(edited, member));
    return [
      ...kept.map((member) => mergeItemEdit(member, findListItem(opened, member), findListItem(current, member))),
      ...added,
    ];
  };

/**
 * Merges the edits of a list item. Throws if another user has changed other fields of the item: the new price of a
 * parking space must not apply to a garage.
 */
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

const findListItem = (list: unknown[], member: unknown) =>
  list.find((each) => getListItemKey(each) === getListItemKey(member));

/** Returns the identity of a list item: the `id` of a record, the `key` of a file, or the value itself. */
const getListItemKey = (member: unknown) => (isRecord(member) ? (member.id ?? member.key) : member);

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
