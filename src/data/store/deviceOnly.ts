import type { StoredState } from './migrations';
import { type RootState, slices } from './rootReducer';

type Lists = Record<string, Record<string, unknown>[] | undefined>;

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
          for (const record of ((state as StoredState)[name] as Lists | undefined)?.[field] ?? [])
            ownKeys.add(record[key]);
    },

    addOthers: (name: keyof RootState, slice: object, stored: object | undefined): object => {
      const all: Lists = { ...slice };
      for (const [field, { key }] of Object.entries(slices[name].deviceOnly)) {
        const others = (stored as Lists | undefined)?.[field]?.filter((record) => !ownKeys.has(record[key])) ?? [];
        all[field] = [...others, ...(all[field] ?? [])];
      }
      return all;
    },
  };
}
