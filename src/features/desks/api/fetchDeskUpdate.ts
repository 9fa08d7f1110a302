import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Desk } from '@/data/records/desk';
import { FETCH_DESK_UPDATE_SUCCESS } from '@/data/store/actions/desks';

/** Updates a desk. Needs the whole record. */
export const fetchDeskUpdate = createApiThunk({
  request: ({ desk, deskId }: { desk: Partial<Desk>; deskId: string }) => put(path`/desks/v1.1/${deskId}`, { desk }),
  success: FETCH_DESK_UPDATE_SUCCESS,
});
