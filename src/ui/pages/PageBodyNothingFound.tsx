import { NothingFound } from '@/ui/sections/NothingFound';
import { PageBodyNoData } from './PageBodyNoData';

/** Shown instead of a full-page list when a search finds nothing. */
export function PageBodyNothingFound() {
  return <NothingFound Empty={PageBodyNoData} />;
}
