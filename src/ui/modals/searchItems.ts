import { getSearchableText, getSearchResults } from '@/data/texts/search';
import { isStringTrimmedEmpty } from '@/data/texts/texts';

interface SearchableItem {
  label?: string;
  email?: string;
}

const getText = ({ label, email }: SearchableItem) => getSearchableText([label, email]);

/** Returns the items whose label or email address matches the search text, or all items if the text is blank. */
export function searchItems<Item extends SearchableItem>(items: readonly Item[], searchValue: string) {
  return isStringTrimmedEmpty(searchValue) ? items : getSearchResults([...items], searchValue, getText);
}
