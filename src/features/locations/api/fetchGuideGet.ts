import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_GUIDE_DELETE_SUCCESS, FETCH_GUIDE_GET_SUCCESS } from '@/data/store/actions/guides';

export const fetchGuideGet = storeCall({
  request: ({ guideId }: { guideId: string }) => get(path`/guides/v1.0/${guideId}`),
  success: FETCH_GUIDE_GET_SUCCESS,
  refused: { 404: ({ guideId }) => FETCH_GUIDE_DELETE_SUCCESS({ meta: { guideId } }) },
});
