import type { Desk } from '@/data/records/desk';
import { defineAnswer, defineDone } from '../defineAction';

export const FETCH_DESKS_GET_SUCCESS = defineAnswer<{ desks: Desk[] }, { organizationId: string }>(
  'FETCH_DESKS_GET_SUCCESS',
);
export const FETCH_DESK_GET_SUCCESS = defineAnswer<{ desk: Desk }>('FETCH_DESK_GET_SUCCESS');
export const FETCH_DESK_CREATE_SUCCESS = defineAnswer<{ desk: Desk }>('FETCH_DESK_CREATE_SUCCESS');
export const FETCH_DESK_UPDATE_SUCCESS = defineAnswer<{ desk: Desk }>('FETCH_DESK_UPDATE_SUCCESS');
export const FETCH_DESK_DELETE_SUCCESS = defineDone<{ deskId: string }>('FETCH_DESK_DELETE_SUCCESS');
