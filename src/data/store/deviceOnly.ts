import type { StoredState } from './migrations';
import { type RootState, slices } from './rootReducer';

type RecordLists = Record<string, Record<string, unknown>[] | undefined>;

/**
 * A browser may have several pages of the app open. They store the same slices, and the last one wins. What only the device
 * knows, as a message that was not sent yet, would be lost with that: so each page takes along what the others have stored.
 */
export function createDeviceOnlyRecords() {
  /** Of the records that this page has, or had: without them the others' are left. */
  const ownKeys = new Set<unknown>();

  return {
    noteOwn: (state: StoredState | RootState) => {
      for (const name of Object.keys(slices) as (keyof RootState)[])
        for (const [field, { key }] of Object.entries(slices[name].deviceOnly))
          for (const record of ((state as StoredState)[name] as RecordLists | undefined)?.[field] ?? [])
            ownKeys.add(record[key]);
    },

    /** Only what is for whoever is signed in, if anybody is. */
    addOthers: (name: keyof RootState, slice: object, stored: object | undefined, userRef?: string): object => {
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
