import { getPage } from '@/data/api/requests';

/** A page of what there is of a kind at a location; the first one without a query from the page before. */
export interface PageOfLocation {
  organizationId: string;
  searchQueryNext?: string;
}

export const getPageOfLocation =
  (path: string) =>
  ({ organizationId, searchQueryNext }: PageOfLocation) =>
    getPage(path, searchQueryNext ?? { limit: 25, offset: 0, organizationRef: organizationId });
