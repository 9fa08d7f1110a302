import { useNothingFound } from '@/ui/sections/useNothingFound';
import { PageBodyNoData } from './PageBodyNoData';

/** In the place of a list that fills its page when a search finds nothing there. */
export function PageBodyNothingFound() {
  return <PageBodyNoData text={useNothingFound()} />;
}
