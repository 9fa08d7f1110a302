import type { Desk } from '@/data/records/desk';
import { defineResponseAction, defineVoidAction } from '../defineAction';

export const FETCH_DESKS_GET_SUCCESS = defineResponseAction<{ desks: Desk[] }, { organizationId: string }>(
  'FETCH_DESKS_GET_SUCCESS',
);
export const FETCH_DESK_GET_SUCCESS = defineResponseAction<{ desk: Desk }>('FETCH_DESK_GET_SUCCESS');
export const FETCH_DESK_CREATE_SUCCESS = defineResponseAction<{ desk: Desk }>('FETCH_DESK_CREATE_SUCCESS');
export const FETCH_DESK_UPDATE_SUCCESS = defineResponseAction<{ desk: Desk }>('FETCH_DESK_UPDATE_SUCCESS');
export const FETCH_DESK_DELETE_SUCCESS = defineVoidAction<{ deskId: string }>('FETCH_DESK_DELETE_SUCCESS');
