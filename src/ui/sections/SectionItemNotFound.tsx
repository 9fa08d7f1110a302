import { SectionEmptyWithHeight } from './SectionEmptyWithHeight';
import { useNothingFound } from './useNothingFound';

/** In the place of the rows when a search among other things finds none. */
export function SectionItemNotFound() {
  return <SectionEmptyWithHeight text={useNothingFound()} />;
}
