import { compareByTitle, compareDates } from '@/data/comparison/sorting';
import type { CatalogItem } from '@/data/selectors/catalogs';

/** What was changed last comes first. */
export const getSortedByUpdateDate = <Item extends CatalogItem>(items: Item[]): Item[] =>
  [...items].sort((one, other) => compareDates(other.updateDate, one.updateDate) || compareByTitle(one, other));
