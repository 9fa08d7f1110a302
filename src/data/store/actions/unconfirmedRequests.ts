import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { defineAction } from '../defineAction';

export const UNCONFIRMED_REQUEST_ADD = defineAction<{ unconfirmedRequest: UnconfirmedRequest }>(
  'UNCONFIRMED_REQUEST_ADD',
);
/** It is known what has become of them: the server has made what they say, or it never will. */
export const UNCONFIRMED_REQUESTS_REMOVE = defineAction<{ keys: string[]; isMade: boolean }>(
  'UNCONFIRMED_REQUESTS_REMOVE',
);
