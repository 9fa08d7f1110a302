import { getSinglePage } from '@/data/api/requests';

/**
 * Requests a page of a location's records. Without `searchQueryNext` from the previous response, it is the first page.
 */
export interface ListPageRequest {
  organizationId: string;
  searchQueryNext?: string;
}

export const createListPageRequest =
  (path: string) =>
  ({ organizationId, searchQueryNext }: ListPageRequest) =>
    getSinglePage(path, searchQueryNext ?? { limit: 25, offset: 0, organizationRef: organizationId });
