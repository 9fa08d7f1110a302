import { isDeepEqual } from '@/data/helpers/deepEqual';

/**
 * How slices merge records into their lists. A list in which nothing changed is returned itself,
 * and so is every record that did not change: screens redraw only for what is new.
 */
export interface Identified {
  id: string | number;
}

/** Puts the record in the place of the stored one with its id, or at the end. */
export function itemUpdateIfNotDeepEqualReducer<Item extends Identified>(
  items: Item[],
  item: Item | undefined,
): Item[] {
  if (!item) return items;
  const index = items.findIndex(({ id }) => id === item.id);
  if (index < 0) return [...items, item];
  return isDeepEqual(items[index], item) ? items : items.map((stored) => (stored.id === item.id ? item : stored));
}

/** Takes a fetched list in place of the stored records, but for those that `keep` names as outside of the question. */
export function itemsUpdateIfNotDeepEqualReducer<Item extends Identified>(
  items: Item[],
  incoming: Item[],
  keep: (item: Item) => boolean = () => false,
): Item[] {
  const received = new Map(incoming.map((item) => [item.id, item]));
  const stored = new Set<Item['id']>();
  const merged: Item[] = [];
  for (const item of items) {
    const fresh = received.get(item.id);
    if (!fresh && !keep(item)) continue;
    merged.push(!fresh || isDeepEqual(item, fresh) ? item : fresh);
    stored.add(item.id);
  }
  for (const item of received.values()) if (!stored.has(item.id)) merged.push(item);
  return isSameList(items, merged) ? items : merged;
}

/** Puts the record at the end of the list, whether or not it was there before. */
export function itemMoveToEndReducer<Item extends Identified>(items: Item[], item: Item | undefined): Item[] {
  return item ? [...items.filter(({ id }) => id !== item.id), item] : items;
}

/**
 * Takes one page of a list that the server pages with `searchQueryNext`. The first page takes the place
 * of all records of its question; `keep` names those outside of it.
 */
export function itemsPageReducer<Item extends Identified>(
  items: Item[],
  page: Item[],
  { searchQueryNext, keep = () => false }: { searchQueryNext?: string | null; keep?: (item: Item) => boolean },
): Item[] {
  const ids = new Set(page.map(({ id }) => id));
  const merged = [...items.filter((item) => !ids.has(item.id) && (searchQueryNext ? true : keep(item))), ...page];
  return isDeepEqual(items, merged) ? items : merged;
}

export function itemRemoveReducer<Item extends Identified>(items: Item[], id: Item['id']): Item[] {
  return itemsFilterReducer(items, (item) => item.id !== id);
}

export function itemsFilterReducer<Item>(items: Item[], keep: (item: Item) => boolean): Item[] {
  return items.every(keep) ? items : items.filter(keep);
}

/** Puts a changed copy in the place of the record with this id; without such a record nothing changes. */
export function itemChangeReducer<Item extends Identified>(
  items: Item[],
  id: Item['id'],
  change: (item: Item) => Item,
): Item[] {
  const item = items.find((stored) => stored.id === id);
  if (!item) return items;
  const changed = change(item);
  return isDeepEqual(item, changed) ? items : items.map((stored) => (stored === item ? changed : stored));
}

function isSameList<Item>(items: Item[], others: Item[]): boolean {
  return items.length === others.length && items.every((item, index) => item === others[index]);
}
