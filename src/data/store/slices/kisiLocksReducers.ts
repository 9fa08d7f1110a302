import type { KisiLock } from '@/data/records/kisiLock';
import {
  FETCH_ACCESS_KISI_LOCK_UNLOCK_SUCCESS,
  FETCH_ACCESS_KISI_LOCKS_GET_FAILED,
  FETCH_ACCESS_KISI_LOCKS_GET_SUCCESS,
} from '../actions/kisiLocks';
import { defineListSlice } from '../defineListSlice';
import { addItems, filterItems, isOfOtherOrganization, updateItem } from '../lists';

export const kisiLocksReducers = defineListSlice<{ kisiLocks: KisiLock[] }>('kisiLocks', (on) => {
  on(FETCH_ACCESS_KISI_LOCKS_GET_SUCCESS, (locks, { meta, payload }) =>
    addItems(locks, payload.locks, isOfOtherOrganization(meta.organizationId)),
  );
  on(FETCH_ACCESS_KISI_LOCK_UNLOCK_SUCCESS, (locks, { meta }) =>
    updateItem(locks, meta.lockId, (lock) => ({ ...lock, isUnlocked: true })),
  );
  on(FETCH_ACCESS_KISI_LOCKS_GET_FAILED, (locks) => filterItems(locks, () => false));
});
