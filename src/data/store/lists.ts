import { isDeepEqual } from '@/data/comparison/deepEqual';
import { isSameId } from '@/data/comparison/ids';

/**
 * Functions that merge fetched records into the lists of the store. Unchanged lists and records stay the same objects,
 * so that screens only rerender for changes. If a response doesn't contain a list, it counts as empty.
 */
export interface HasId {
  id: string | number;
}

const createIdCheck =
  (id: HasId['id']) =>
  (record: HasId): boolean =>
    isSameId(record.id, id);

const createMapById = <Item extends HasId>(items: Item[]) => new Map(items.map((item) => [String(item.id), item]));

/** Replaces the stored record with the same id, or adds the record at the end. */
export function itemUpdateIfNotDeepEqualReducer<Item extends HasId>(items: Item[], item: Item | undefined): Item[] {
  if (!item) return items;
  return items.some(createIdCheck(item.id)) ? updateItem(items, item.id, () => item) : [...items, item];
}

/**
 * Replaces the stored records by a fetched list, except those that `keep` selects because the list can't contain them.
 * Records that were stored before keep their position.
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
 * Merges a fetched list of all records in a group, such as the members of a company. Stored records that are missing
 * from it have left the group, but may still exist. So `leaveGroup` changes them, instead of removing them.
 */
export function replaceItemsOfGroup<Item extends HasId>(
  items: Item[],
  incoming: Item[] = [],
  isInGroup: (item: Item) => boolean,
  leaveGroup: (item: Item) => Item,
): Item[] {
  const received = createMapById(incoming);
  const hasLeft = (item: Item) => isInGroup(item) && !received.has(String(item.id));
  const others = updateItems(items, (item) => (hasLeft(item) ? leaveGroup(item) : item));
  return itemsUpdateIfNotDeepEqualReducer(others, incoming, () => true);
}

/**
 * Adds the records at the end of the list, in their order. Records that were stored before move there, too. Removes all
 * others, except those that `keep` selects.
 */
export function addItems<Item extends HasId>(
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

/** Replaces the whole list. */
export function replaceItems<Item>(items: Item[], incoming: Item[] = []): Item[] {
  return keepStoredIfEqual(items, incoming);
}

export function addItem<Item extends HasId>(items: Item[], item: Item | undefined): Item[] {
  return item ? addItems(items, [item]) : items;
}

/**
 * Merges a page of a paginated list. The first page has no `searchQueryNext`, and replaces the stored records, except
 * those that `keep` selects because the list can't contain them.
 */
export function mergeItemsPage<Item extends HasId>(
  items: Item[],
  page: Item[],
  searchQueryNext: string | null | undefined,
  keep: (item: Item) => boolean = () => false,
): Item[] {
  return addItems(items, page, searchQueryNext ? undefined : keep);
}

export function removeItem<Item extends HasId>(items: Item[], id: Item['id']): Item[] {
  const isRemoved = createIdCheck(id);
  return filterItems(items, (item) => !isRemoved(item));
}

export function filterItems<Item>(items: Item[], keep: (item: Item) => boolean): Item[] {
  return items.every(keep) ? items : items.filter(keep);
}

/** Changes the record with this id, if there is one. */
export function updateItem<Item extends HasId>(items: Item[], id: Item['id'], change: (item: Item) => Item): Item[] {
  const isChanged = createIdCheck(id);
  return updateItems(items, (item) => (isChanged(item) ? change(item) : item));
}

export function updateItems<Item>(items: Item[], change: (item: Item) => Item): Item[] {
  return keepListIfEqual(
    items,
    items.map((item) => keepStoredIfEqual(item, change(item))),
  );
}

/** For the parameter `keep`: selects the records of other locations. */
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
