import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_ACTIVITIES_GET_SUCCESS } from '@/data/store/actions/activities';
import { getContinuedToken, type SearchRequest } from '@/data/store/searchIndexes';

interface FeedQuestion {
  organizationId: string;
  hashtag?: string;
  /** Who asks: each reader has lists of their own. */
  userRef?: string;
}

/** A page of a location's posts, or of those with a hashtag; `useSearchList` asks for them one after the other. */
export const fetchActivitiesGet = storeCall({
  request: ({ organizationId, hashtag, offset, refreshSearchToken, searchToken }: SearchRequest & FeedQuestion) =>
    get('/activities/v1.0', { hashtag, offset, refreshSearchToken, searchToken, organizationRef: organizationId }),
  success: FETCH_ACTIVITIES_GET_SUCCESS,
  meta: ({ organizationId, hashtag, userRef, ...asked }) => ({
    organizationRef: organizationId,
    hashtag,
    userRef,
    continuedToken: getContinuedToken(asked),
  }),
});
