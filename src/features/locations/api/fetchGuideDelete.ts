import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_GUIDE_DELETE_SUCCESS } from '@/data/store/actions/guides';

export const fetchGuideDelete = createVoidApiThunk({
  request: ({ guideId }: { guideId: string }) => del(path`/guides/v1.0/${guideId}`),
  success: ({ guideId }) => FETCH_GUIDE_DELETE_SUCCESS({ meta: { guideId } }),
});
