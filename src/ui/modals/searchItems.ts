import { getSearchLabel, getSearchResults } from '@/data/helpers/search';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';

interface Searched {
  label?: string;
  email?: string;
}

const getLabel = ({ label, email }: Searched) => getSearchLabel([label, email]);

/** The items whose label or e-mail address matches what was typed; all of them while nothing is. */
export function searchItems<Item extends Searched>(items: readonly Item[], searchValue: string) {
  return isStringTrimmedEmpty(searchValue) ? items : getSearchResults([...items], searchValue, getLabel);
}
