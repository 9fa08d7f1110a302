import { getSearchResults } from '@/data/helpers/search';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';

/** The items whose label matches what was typed; all of them while nothing is. */
export function searchItems<Item extends { label?: string }>(items: readonly Item[], searchValue: string) {
  return isStringTrimmedEmpty(searchValue)
    ? items
    : getSearchResults([...items], searchValue, ({ label }) => label ?? '');
}
