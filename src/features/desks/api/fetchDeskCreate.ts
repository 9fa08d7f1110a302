import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Desk } from '@/data/records/desk';
import { FETCH_DESK_CREATE_SUCCESS } from '@/data/store/actions/desks';

export const fetchDeskCreate = storeCall({
  request: ({ desk }: { desk: Partial<Desk> }) => postOnce('/desks/v1.1', { desk }),
  success: FETCH_DESK_CREATE_SUCCESS,
});
