import { getSearchLabel, getSearchResults } from '@/data/texts/search';
import { isStringTrimmedEmpty } from '@/data/texts/texts';

interface SearchableItem {
  label?: string;
  email?: string;
}

const getLabel = ({ label, email }: SearchableItem) => getSearchLabel([label, email]);

/** The items whose label or e-mail address matches what was typed; all of them while nothing is. */
export function searchItems<Item extends SearchableItem>(items: readonly Item[], searchValue: string) {
  return isStringTrimmedEmpty(searchValue) ? items : getSearchResults([...items], searchValue, getLabel);
}
