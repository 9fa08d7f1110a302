import { getSinglePage } from '@/data/api/requests';

/** A page of what there is of a kind at a location; the first one without a query from the page before. */
export interface LocationPageRequest {
  organizationId: string;
  searchQueryNext?: string;
}

export const createLocationPageRequest =
  (path: string) =>
  ({ organizationId, searchQueryNext }: LocationPageRequest) =>
    getSinglePage(path, searchQueryNext ?? { limit: 25, offset: 0, organizationRef: organizationId });
