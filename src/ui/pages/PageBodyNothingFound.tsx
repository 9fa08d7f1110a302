import { NothingFound } from '@/ui/sections/NothingFound';
import { PageBodyNoData } from './PageBodyNoData';

/** In the place of a list that fills its page when a search finds nothing there. */
export function PageBodyNothingFound() {
  return <NothingFound Empty={PageBodyNoData} />;
}
