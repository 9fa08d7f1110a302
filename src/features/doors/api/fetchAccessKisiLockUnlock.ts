import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import type { KisiLock } from '@/data/records/kisiLock';
import { FETCH_ACCESS_KISI_LOCK_UNLOCK_SUCCESS } from '@/data/store/actions/kisiLocks';

interface UnlockArgs {
  lockId: KisiLock['id'];
  organizationRef: string;
  /** Position of the device, for doors that only open if the user is nearby. */
  latitude?: number;
  longitude?: number;
}

export const fetchAccessKisiLockUnlock = createVoidApiThunk({
  request: ({ lockId, latitude, longitude, organizationRef }: UnlockArgs) =>
    post(path`/integrations/kisi/v1.0/locks/${lockId}/unlock`, { latitude, longitude, organizationRef }),
  success: ({ lockId }) => FETCH_ACCESS_KISI_LOCK_UNLOCK_SUCCESS({ meta: { lockId } }),
});
