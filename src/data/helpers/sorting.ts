import { getStringToCompare } from './texts';

/** Sorts by a text as people read it; of equal ones the older record comes first. */
export function getSortedByText<Item extends { createDate?: string }>(
  items: Item[],
  getText: (item: Item) => string | undefined,
): Item[] {
  return items
    .map((item) => ({ item, key: getStringToCompare(getText(item)) }))
    .sort((one, other) => one.key.localeCompare(other.key) || compareDates(one.item.createDate, other.item.createDate))
    .map(({ item }) => item);
}

/** Earlier dates first; one that is missing or unreadable compares as equal to every other. */
export function compareDates(one: string | undefined, other: string | undefined): number {
  return Date.parse(one ?? '') - Date.parse(other ?? '') || 0;
}
