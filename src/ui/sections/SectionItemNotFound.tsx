import { NothingFound } from './NothingFound';
import { SectionEmptyWithHeight } from './SectionEmptyWithHeight';

/** In the place of the rows when a search among other things finds none. */
export function SectionItemNotFound() {
  return <NothingFound Empty={SectionEmptyWithHeight} />;
}
