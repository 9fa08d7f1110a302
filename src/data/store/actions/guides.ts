import type { Guide } from '@/data/records/guide';
import { defineAnswer, defineDone } from '../defineAction';

export const FETCH_GUIDES_GET_SUCCESS = defineAnswer<{ guides: Guide[] }, { organizationId: string }>(
  'FETCH_GUIDES_GET_SUCCESS',
);
export const FETCH_GUIDE_GET_SUCCESS = defineAnswer<{ guide: Guide }>('FETCH_GUIDE_GET_SUCCESS');
export const FETCH_GUIDE_CREATE_SUCCESS = defineAnswer<{ guide: Guide }>('FETCH_GUIDE_CREATE_SUCCESS');
export const FETCH_GUIDE_UPDATE_SUCCESS = defineAnswer<{ guide: Guide }>('FETCH_GUIDE_UPDATE_SUCCESS');
export const FETCH_GUIDE_DELETE_SUCCESS = defineDone<{ guideId: string }>('FETCH_GUIDE_DELETE_SUCCESS');
