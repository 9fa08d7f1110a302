import { isDeepEqual } from '@/data/comparison/deepEqual';
import { isSameId } from '@/data/comparison/ids';

/**
 * How slices merge records into their lists. A list in which nothing changed is returned itself,
 * and so is every record that did not change: screens redraw only for what is new.
 * A list that the server leaves out of an answer reads like an empty one.
 */
export interface HasId {
  id: string | number;
}

const createIdCheck =
  (id: HasId['id']) =>
  (record: HasId): boolean =>
    isSameId(record.id, id);

const createMapById = <Item extends HasId>(items: Item[]) => new Map(items.map((item) => [String(item.id), item]));

/** Puts the record in the place of the stored one with its id, or at the end. */
export function itemUpdateIfNotDeepEqualReducer<Item extends HasId>(items: Item[], item: Item | undefined): Item[] {
  if (!item) return items;
  return items.some(createIdCheck(item.id)) ? itemChangeReducer(items, item.id, () => item) : [...items, item];
}

/**
 * Takes a fetched list in place of the stored records, but for those that `keep` names as outside of the question.
 * Records that were there before keep their places.
 */
export function itemsUpdateIfNotDeepEqualReducer<Item extends HasId>(
  items: Item[],
  incoming: Item[] = [],
  keep: (item: Item) => boolean = () => false,
): Item[] {
  const received = createMapById(incoming);
  const stored = new Set<string>();
  const merged: Item[] = [];
  for (const item of items) {
    const fresh = received.get(String(item.id));
    if (!fresh && !keep(item)) continue;
    merged.push(fresh ? keepStoredIfEqual(item, fresh) : item);
    stored.add(String(item.id));
  }
  for (const [id, item] of received) if (!stored.has(id)) merged.push(item);
  return keepListIfEqual(items, merged);
}

/**
 * Takes the records of one group, such as a company or a category. Who was in it and isn't any more has left it: whether
 * for another group or for good, this list can't tell.
 */
export function itemsOfGroupReducer<Item extends HasId>(
  items: Item[],
  incoming: Item[] = [],
  isInGroup: (item: Item) => boolean,
  leaveGroup: (item: Item) => Item,
): Item[] {
  const received = createMapById(incoming);
  const hasLeft = (item: Item) => isInGroup(item) && !received.has(String(item.id));
  const others = itemsChangeReducer(items, (item) => (hasLeft(item) ? leaveGroup(item) : item));
  return itemsUpdateIfNotDeepEqualReducer(others, incoming, () => true);
}

/**
 * Puts the records at the end of the list in their own order, whether or not they were there before.
 * Of the others only those stay that `keep` names.
 */
export function itemsAddReducer<Item extends HasId>(
  items: Item[],
  incoming: Item[] = [],
  keep: (item: Item) => boolean = () => true,
): Item[] {
  const received = createMapById(incoming);
  const kept: Item[] = [];
  for (const item of items) {
    const fresh = received.get(String(item.id));
    if (fresh) received.set(String(item.id), keepStoredIfEqual(item, fresh));
    else if (keep(item)) kept.push(item);
  }
  return keepListIfEqual(items, [...kept, ...received.values()]);
}

/** Takes a fetched list as it is, in place of all that was stored. */
export function itemsReplaceReducer<Item>(items: Item[], incoming: Item[] = []): Item[] {
  return keepStoredIfEqual(items, incoming);
}

export function itemMoveToEndReducer<Item extends HasId>(items: Item[], item: Item | undefined): Item[] {
  return item ? itemsAddReducer(items, [item]) : items;
}

/**
 * Takes one page of a list that the server pages with `searchQueryNext`. The first page, asked for without one,
 * takes the place of all records of its question; `keep` names those outside of it.
 */
export function itemsPageReducer<Item extends HasId>(
  items: Item[],
  page: Item[],
  searchQueryNext: string | null | undefined,
  keep: (item: Item) => boolean = () => false,
): Item[] {
  return itemsAddReducer(items, page, searchQueryNext ? undefined : keep);
}

export function itemRemoveReducer<Item extends HasId>(items: Item[], id: Item['id']): Item[] {
  const isRemoved = createIdCheck(id);
  return itemsFilterReducer(items, (item) => !isRemoved(item));
}

export function itemsFilterReducer<Item>(items: Item[], keep: (item: Item) => boolean): Item[] {
  return items.every(keep) ? items : items.filter(keep);
}

/** Puts a changed copy in the place of the record with this id; without such a record nothing changes. */
export function itemChangeReducer<Item extends HasId>(
  items: Item[],
  id: Item['id'],
  change: (item: Item) => Item,
): Item[] {
  const isChanged = createIdCheck(id);
  return itemsChangeReducer(items, (item) => (isChanged(item) ? change(item) : item));
}

export function itemsChangeReducer<Item>(items: Item[], change: (item: Item) => Item): Item[] {
  return keepListIfEqual(
    items,
    items.map((item) => keepStoredIfEqual(item, change(item))),
  );
}

/** Tells the records of other locations from those that a location's list answer replaces. */
export const isOfOtherOrganization =
  (organizationId: string | undefined) =>
  ({ organizationRef }: { organizationRef?: string }): boolean =>
    organizationRef !== organizationId;

function keepStoredIfEqual<Item>(stored: Item, fresh: Item): Item {
  return isDeepEqual(stored, fresh) ? stored : fresh;
}

function keepListIfEqual<Item>(items: Item[], others: Item[]): Item[] {
  return items.length === others.length && items.every((item, index) => item === others[index]) ? items : others;
}
