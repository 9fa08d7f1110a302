import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Guide } from '@/data/records/guide';
import { FETCH_GUIDE_UPDATE_SUCCESS } from '@/data/store/actions/guides';

export const fetchGuideUpdate = storeCall({
  request: ({ guide, guideId }: { guide: Guide; guideId: string }) => put(path`/guides/v1.0/${guideId}`, { guide }),
  success: FETCH_GUIDE_UPDATE_SUCCESS,
});
