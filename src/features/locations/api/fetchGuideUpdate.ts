import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Guide } from '@/data/records/guide';
import { FETCH_GUIDE_UPDATE_SUCCESS } from '@/data/store/actions/guides';

export const fetchGuideUpdate = createApiThunk({
  request: ({ guide, guideId }: { guide: Guide; guideId: string }) => put(path`/guides/v1.0/${guideId}`, { guide }),
  success: FETCH_GUIDE_UPDATE_SUCCESS,
});
