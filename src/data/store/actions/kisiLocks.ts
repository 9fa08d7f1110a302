import type { KisiLock } from '@/data/records/kisiLock';
import { defineAction, defineResponseAction, defineVoidAction } from '../defineAction';

export const FETCH_ACCESS_KISI_LOCKS_GET_SUCCESS = defineResponseAction<
  { locks: KisiLock[] },
  { organizationId: string }
>('FETCH_ACCESS_KISI_LOCKS_GET_SUCCESS');
/** The server has denied the user access to the doors. */
export const FETCH_ACCESS_KISI_LOCKS_GET_FAILED = defineAction('KISI_ACCESS_FAILED');
export const FETCH_ACCESS_KISI_LOCK_UNLOCK_SUCCESS = defineVoidAction<{ lockId: KisiLock['id'] }>(
  'FETCH_ACCESS_KISI_LOCK_UNLOCK_SUCCESS',
);
