import { compareByTitle, compareDates } from '@/data/comparison/sorting';
import type { CatalogItem } from '@/data/selectors/catalogs';

/** Sorts items by their last change, the latest first. */
export const getSortedByUpdateDate = <Item extends CatalogItem>(items: Item[]): Item[] =>
  [...items].sort((one, other) => compareDates(other.updateDate, one.updateDate) || compareByTitle(one, other));
