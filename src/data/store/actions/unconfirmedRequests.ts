import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { defineAction } from '../defineAction';

export const UNCONFIRMED_REQUEST_ADD = defineAction<{ unconfirmedRequest: UnconfirmedRequest }>(
  'UNCONFIRMED_REQUEST_ADD',
);
/** The outcome of these requests is known. `isMade` is true if they have succeeded. */
export const UNCONFIRMED_REQUESTS_REMOVE = defineAction<{ keys: string[]; isMade: boolean }>(
  'UNCONFIRMED_REQUESTS_REMOVE',
);
