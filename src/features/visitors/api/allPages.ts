import { getSinglePage } from '@/data/api/requests';

/**
 * Requests a page of a location's records. Without `searchQueryNext` from the previous response, it is the first page.
 */
export interface LocationPageRequest {
  organizationId: string;
  searchQueryNext?: string;
}

export const createLocationPageRequest =
  (path: string) =>
  ({ organizationId, searchQueryNext }: LocationPageRequest) =>
    getSinglePage(path, searchQueryNext ?? { limit: 25, offset: 0, organizationRef: organizationId });
