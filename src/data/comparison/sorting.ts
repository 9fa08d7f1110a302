import { compareTexts, getStringToCompare } from '../texts/texts';

/** Sorts by a text as people read it; of equal ones the older record comes first. */
export function getSortedByText<Item extends { createDate?: string }>(
  items: Item[],
  getText: (item: Item) => string | undefined,
): Item[] {
  return items
    .map((item) => ({ item, key: getStringToCompare(getText(item)) }))
    .sort((one, other) => compareTexts(one.key, other.key) || compareDates(one.item.createDate, other.item.createDate))
    .map(({ item }) => item);
}

interface Titled {
  title: string;
  createDate?: string;
}

/** By title; of those with the same title the newest comes first. */
export const compareByTitle = (one: Titled, other: Titled): number =>
  compareTexts(getStringToCompare(one.title), getStringToCompare(other.title)) ||
  compareDates(other.createDate, one.createDate);

export const getSortedByTitle = <Item extends Titled>(items: Item[]): Item[] => [...items].sort(compareByTitle);

/** Earlier dates first; one that is missing or unreadable compares as equal to every other. */
export function compareDates(one: string | undefined, other: string | undefined): number {
  return Date.parse(one ?? '') - Date.parse(other ?? '') || 0;
}

/** In the order in which they were made. */
export const getSortedByDate = <Item extends { createDate?: string }>(items: Item[]): Item[] =>
  [...items].sort((one, other) => compareDates(one.createDate, other.createDate));
