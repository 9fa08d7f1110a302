import type { AnswerDefinition } from '@/data/store/defineAction';
import type { SearchAnswer, SearchMeta } from '@/data/store/searchIndexes';
import { plainCall } from './plainCall';
import { readOn } from './readOn';
import { getPage } from './requests';
import { storeCall } from './storeCall';

interface SearchQuestion {
  organizationId: string;
  hashtag?: string;
  /** The signed-in user, if the list differs between users. */
  userRef?: string;
}

/** Selects a page of the list. `searchToken` identifies a snapshot of the list's order on the server. */
export interface SearchRequest {
  searchToken?: string;
  /** Fetches the first page, with a new `searchToken` if the list has changed. */
  refreshSearchToken?: boolean;
  offset?: number;
  /** Minimum number of records to fetch if the list has changed, so that the user keeps their scroll position. */
  length?: number;
}

/**
 * Creates a call that fetches a page into the store, for lists that change while the user scrolls, such as the feed.
 * See `useSearchList`.
 */
export function searchCall<Page extends SearchAnswer>(path: string, success: AnswerDefinition<Page, SearchMeta>) {
  const request = ({
    organizationId,
    hashtag,
    offset,
    refreshSearchToken,
    searchToken,
  }: SearchQuestion & SearchRequest) =>
    getPage(path, { hashtag, offset, refreshSearchToken, searchToken, organizationRef: organizationId });

  const readUntil = (length: number, page: Page, question: SearchQuestion) =>
    readOn(
      page,
      ({ searchToken }, offset) => plainCall(request({ ...question, offset, searchToken })),
      (_, offset) => offset >= length,
    );

  return storeCall({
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
