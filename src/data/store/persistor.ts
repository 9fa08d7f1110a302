import type { KeyValueStorage } from '@/platform/storage/types';
import type { AppStore } from './createStore';
import { STORE_PURGE, STORE_RESTORE } from './defineSlice';
import { migrateStoredState, STORED_VERSION } from './migrations';
import { type RootState, slices } from './rootReducer';

export interface Persistor {
  /** Removes the stored state from the device and empties the store. */
  purge: () => Promise<void>;
  /** Writes at once what has changed; for an app that is about to be put away. */
  flush: () => Promise<void>;
}

const KEY = 'primary';
const SAVE_DELAY = 1000;

/**
 * Brings the stored state back, then keeps the stored copy in step with the store.
 * Storage may be full, missing or unreadable: the app goes on with what it holds in memory.
 */
export async function startPersistor(store: AppStore, storage: KeyValueStorage): Promise<Persistor> {
  store.dispatch(STORE_RESTORE({ payload: await readStoredState(storage) }));

  const serialize = createSerializer();
  let savedState = store.getState();
  let timer: ReturnType<typeof setTimeout> | undefined;
  // Writes follow one another, so that an older state never lands on a newer one.
  let lastWrite: Promise<void> = Promise.resolve();
  const write = (change: () => Promise<void>) => {
    lastWrite = lastWrite.then(change).catch(() => undefined);
    return lastWrite;
  };

  const flush = () => {
    clearTimeout(timer);
    timer = undefined;
    const state = store.getState();
    if (state === savedState) return lastWrite;
    savedState = state;
    return write(() => storage.setItem(KEY, serialize(state)));
  };

  store.subscribe(() => {
    timer ??= setTimeout(flush, SAVE_DELAY);
  });

  return {
    flush,
    purge: async () => {
      await write(() => storage.removeItem(KEY));
      store.dispatch(STORE_PURGE());
    },
  };
}

async function readStoredState(storage: KeyValueStorage) {
  try {
    const text = await storage.getItem(KEY);
    if (!text) return undefined;
    const { _persist, ...state } = JSON.parse(text);
    return migrateStoredState(state, _persist?.version);
  } catch {
    return undefined;
  }
}

/** Turns the state into text, anew only for the slices that changed since the last time. */
function createSerializer() {
  const texts = new Map<string, { slice: object; text: string }>();
  return (state: RootState): string => {
    const entries = [`"_persist":{"version":${STORED_VERSION}}`];
    for (const name of Object.keys(slices) as (keyof RootState)[]) {
      const slice = state[name];
      let known = texts.get(name);
      if (known?.slice !== slice) {
        known = { slice, text: JSON.stringify(slices[name].getStoredState(slice as never)) };
        texts.set(name, known);
      }
      entries.push(`${JSON.stringify(name)}:${known.text}`);
    }
    return `{${entries.join()}}`;
  };
}
