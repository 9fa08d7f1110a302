import type { Network } from '@/data/records/network';
import { defineAction, defineResponseAction } from '../defineAction';

export const FETCH_NETWORK_GET_SUCCESS = defineResponseAction<{ network?: Network }>('FETCH_NETWORK_GET_SUCCESS');
export const FETCH_NETWORK_GET_NOT_FOUND = defineAction('FETCH_NETWORK_GET_NOT_FOUND');
