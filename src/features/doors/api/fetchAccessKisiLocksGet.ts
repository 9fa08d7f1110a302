import { createApiThunk } from '@/data/api/createApiThunk';
import { EXCEPTION_KISI_UNAUTHORIZED, EXCEPTION_USER_HAS_NO_PERMISSION } from '@/data/api/exceptions';
import { get } from '@/data/api/requests';
import {
  FETCH_ACCESS_KISI_LOCKS_GET_FAILED,
  FETCH_ACCESS_KISI_LOCKS_GET_SUCCESS,
} from '@/data/store/actions/kisiLocks';

/** Fetches the doors of a location that the signed-in user can unlock. */
export const fetchAccessKisiLocksGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) =>
    get('/integrations/kisi/v1.0/locks', { organizationRef: organizationId }),
  success: FETCH_ACCESS_KISI_LOCKS_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
  onErrorResponse: {
    [EXCEPTION_KISI_UNAUTHORIZED]: () => FETCH_ACCESS_KISI_LOCKS_GET_FAILED(),
    [EXCEPTION_USER_HAS_NO_PERMISSION]: () => FETCH_ACCESS_KISI_LOCKS_GET_FAILED(),
  },
});
