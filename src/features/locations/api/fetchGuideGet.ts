import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_GUIDE_DELETE_SUCCESS, FETCH_GUIDE_GET_SUCCESS } from '@/data/store/actions/guides';

export const fetchGuideGet = createApiThunk({
  request: ({ guideId }: { guideId: string }) => get(path`/guides/v1.0/${guideId}`),
  success: FETCH_GUIDE_GET_SUCCESS,
  onErrorResponse: { 404: ({ guideId }) => FETCH_GUIDE_DELETE_SUCCESS({ meta: { guideId } }) },
});
