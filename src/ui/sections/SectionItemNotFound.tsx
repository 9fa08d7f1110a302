import { NothingFound } from './NothingFound';
import { SectionEmptyWithHeight } from './SectionEmptyWithHeight';

/** Shown instead of the rows when a search in a section finds nothing. */
export function SectionItemNotFound() {
  return <NothingFound Empty={SectionEmptyWithHeight} />;
}
