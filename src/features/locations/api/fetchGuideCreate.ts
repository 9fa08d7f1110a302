import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Guide } from '@/data/records/guide';
import { FETCH_GUIDE_CREATE_SUCCESS } from '@/data/store/actions/guides';

export const fetchGuideCreate = storeCall({
  request: ({ guide }: { guide: Omit<Guide, 'id'> }) => postOnce('/guides/v1.0', { guide }),
  success: FETCH_GUIDE_CREATE_SUCCESS,
});
