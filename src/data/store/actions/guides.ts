import type { Guide } from '@/data/records/guide';
import { defineResponseAction, defineVoidAction } from '../defineAction';

export const FETCH_GUIDES_GET_SUCCESS = defineResponseAction<{ guides: Guide[] }, { organizationId: string }>(
  'FETCH_GUIDES_GET_SUCCESS',
);
export const FETCH_GUIDE_GET_SUCCESS = defineResponseAction<{ guide: Guide }>('FETCH_GUIDE_GET_SUCCESS');
export const FETCH_GUIDE_CREATE_SUCCESS = defineResponseAction<{ guide: Guide }>('FETCH_GUIDE_CREATE_SUCCESS');
export const FETCH_GUIDE_UPDATE_SUCCESS = defineResponseAction<{ guide: Guide }>('FETCH_GUIDE_UPDATE_SUCCESS');
export const FETCH_GUIDE_DELETE_SUCCESS = defineVoidAction<{ guideId: string }>('FETCH_GUIDE_DELETE_SUCCESS');
