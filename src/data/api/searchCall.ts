import type { AnswerDefinition } from '@/data/store/defineAction';
import type { SearchAnswer, SearchMeta } from '@/data/store/searchIndexes';
import { plainCall } from './plainCall';
import { readOn } from './readOn';
import { getPage } from './requests';
import { storeCall } from './storeCall';

interface SearchQuestion {
  organizationId: string;
  hashtag?: string;
  /** Who asks, where each reader has lists of their own. */
  userRef?: string;
}

/** Which page of a run is wanted. */
export interface SearchRequest {
  searchToken?: string;
  /** Wants the first page, of a new run if the list has changed since. */
  refreshSearchToken?: boolean;
  offset?: number;
  /** How many records a new run must bring at once, where it has so many: whoever has read so far stays there. */
  length?: number;
}

/** Fetches a page of a list by search token into the store; `useSearchList` asks for them one after the other. */
export function searchCall<Page extends SearchAnswer>(path: string, success: AnswerDefinition<Page, SearchMeta>) {
  const request = ({
    organizationId,
    hashtag,
    offset,
    refreshSearchToken,
    searchToken,
  }: SearchQuestion & SearchRequest) =>
    getPage(path, { hashtag, offset, refreshSearchToken, searchToken, organizationRef: organizationId });

  /** Reads on until there are so many records. */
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
