import { compareTexts, getStringToCompare } from '../texts/texts';

/** Sorts alphabetically by a text. Records with equal texts are sorted by age, the oldest first. */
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

/** Sorts alphabetically by title. Records with equal titles are sorted by age, the newest first. */
export const compareByTitle = (one: Titled, other: Titled): number =>
  compareTexts(getStringToCompare(one.title), getStringToCompare(other.title)) ||
  compareDates(other.createDate, one.createDate);

export const getSortedByTitle = <Item extends Titled>(items: Item[]): Item[] => [...items].sort(compareByTitle);

/** Sorts dates in ascending order. Missing and invalid dates count as equal to any other. */
export function compareDates(one: string | undefined, other: string | undefined): number {
  return Date.parse(one ?? '') - Date.parse(other ?? '') || 0;
}

/** Sorts by creation date, the oldest first. */
export const getSortedByDate = <Item extends { createDate?: string }>(items: Item[]): Item[] =>
  [...items].sort((one, other) => compareDates(one.createDate, other.createDate));
