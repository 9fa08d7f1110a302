import type { StoredState } from './migrations';
import { type RootState, slices } from './rootReducer';

type RecordLists = Record<string, Record<string, unknown>[] | undefined>;

/**
 * Keeps records that exist only on the device, such as unsent messages, when several tabs of a browser have the app
 * open. All tabs write to the same storage, and would delete the records of the other tabs. So each tab adds the stored
 * records of the other tabs before it writes.
 */
export function createBrowserTabMerger() {
  /** Keys of all records that this tab has or had. All other stored records are from other tabs. */
  const ownKeys = new Set<unknown>();

  return {
    trackOwnKeys: (state: StoredState | RootState) => {
      for (const name of Object.keys(slices) as (keyof RootState)[])
        for (const [field, { key }] of Object.entries(slices[name].deviceOnly))
          for (const record of ((state as StoredState)[name] as RecordLists | undefined)?.[field] ?? [])
            ownKeys.add(record[key]);
    },

    /** Adds the stored records of other tabs. If a user is signed in, excludes those of other users. */
    addFromOtherTabs: (name: keyof RootState, slice: object, stored: object | undefined, userRef?: string): object => {
      const all: RecordLists = { ...slice };
      for (const [field, { key, owner }] of Object.entries(slices[name].deviceOnly)) {
        const isForViewer = (record: Record<string, unknown>) =>
          !userRef || !record[owner] || record[owner] === userRef;
        const others = (stored as RecordLists | undefined)?.[field]?.filter(
          (record) => !ownKeys.has(record[key]) && isForViewer(record),
        );
        all[field] = [...(others ?? []), ...(all[field] ?? [])];
      }
      return all;
    },
  };
}
