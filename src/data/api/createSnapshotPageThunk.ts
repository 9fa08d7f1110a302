import type { ResponseActionDefinition } from '@/data/store/defineAction';
import type { SnapshotPage, SnapshotPageMeta } from '@/data/store/snapshotPages';
import { createApiThunk } from './createApiThunk';
import { fetchJson } from './fetchJson';
import { fetchNextPages } from './fetchNextPages';
import { getSinglePage } from './requests';

interface SnapshotFilters {
  organizationId: string;
  hashtag?: string;
  /** The signed-in user, if the list differs between users. */
  userRef?: string;
}

/** Selects a page of the list. `searchToken` identifies a snapshot of the list's order on the server. */
export interface SnapshotPageRequest {
  searchToken?: string;
  /** Fetches the first page, with a new `searchToken` if the list has changed. */
  refreshSearchToken?: boolean;
  offset?: number;
  /** Minimum number of records to fetch if the list has changed, so that the user keeps their scroll position. */
  length?: number;
}

/**
 * Creates a call that fetches a page into the store, for lists that change while the user scrolls, such as the feed.
 * See `useSnapshotList`.
 */
export function createSnapshotPageThunk<Page extends SnapshotPage>(
  path: string,
  success: ResponseActionDefinition<Page, SnapshotPageMeta>,
) {
  const request = ({
    organizationId,
    hashtag,
    offset,
    refreshSearchToken,
    searchToken,
  }: SnapshotFilters & SnapshotPageRequest) =>
    getSinglePage(path, { hashtag, offset, refreshSearchToken, searchToken, organizationRef: organizationId });

  const readUntil = (length: number, page: Page, filters: SnapshotFilters) =>
    fetchNextPages(
      page,
      ({ searchToken }, offset) => fetchJson(request({ ...filters, offset, searchToken })),
      (_, offset) => offset >= length,
    );

  return createApiThunk({
    request,
    success,
    payload: (page: Page, { organizationId, hashtag, length = 0, searchToken }) =>
      page.searchToken === searchToken ? page : readUntil(length, page, { organizationId, hashtag }),
    meta: ({ organizationId, hashtag, userRef, offset, searchToken }) => ({
      organizationRef: organizationId,
      hashtag,
      userRef,
      continuedToken: offset ? searchToken : undefined,
    }),
  });
}
