import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_DESK_DELETE_SUCCESS } from '@/data/store/actions/desks';

/** Also deletes the desk's bookings, without refunds. */
export const fetchDeskDelete = createVoidApiThunk({
  request: ({ deskId }: { deskId: string }) => del(path`/desks/v1.1/${deskId}`),
  success: ({ deskId }) => FETCH_DESK_DELETE_SUCCESS({ meta: { deskId } }),
});
