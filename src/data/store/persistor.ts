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

const SAVE_DELAY = 1000;

const names = Object.keys(slices) as (keyof RootState)[];

/** Each slice has a text of its own, so that a small change writes little. */
const getKey = (name: string) => `state/${name}`;
const VERSION_KEY = getKey('version');
/** Earlier versions of the app kept all slices in one text. */
const WHOLE_KEY = 'primary';

/** What is stored of each slice, and the state of the slice that it was made of. */
type Stored = Map<keyof RootState, { text: string; slice?: object }>;

let running: Persistor | undefined;

/** Has the device store at once what the app knows, before the page is loaded anew. */
export const saveStore = async () => running?.flush();

/**
 * Brings the stored state back, then keeps the stored copy in step with the store.
 * Storage may be full, missing or unreadable: the app goes on with what it holds in memory.
 */
export async function startPersistor(store: AppStore, storage: KeyValueStorage): Promise<Persistor> {
  const stored: Stored = new Map();
  store.dispatch(STORE_RESTORE({ payload: await readStoredState(storage, stored) }));

  let savedState = store.getState();
  for (const [name, entry] of stored) entry.slice = savedState[name];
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
    return write(() => writeChanges(state, storage, stored));
  };

  const hasNewIntention = () =>
    store.getState().intentionsReducers.intentions.length > savedState.intentionsReducers.intentions.length;
  store.subscribe(() => {
    // The app may end before it hears whether the server did it.
    if (hasNewIntention()) flush();
    else timer ??= setTimeout(flush, SAVE_DELAY);
  });

  running = {
    flush,
    purge: async () => {
      await write(() =>
        storage.setItems(Object.fromEntries([WHOLE_KEY, VERSION_KEY, ...names.map(getKey)].map(forget))),
      );
      stored.clear();
      store.dispatch(STORE_PURGE());
    },
  };
  return running;
}

const forget = (key: string) => [key, undefined];

/** Notes the texts in `stored`, unless an earlier version wrote them: then all of them are written anew. */
async function readStoredState(storage: KeyValueStorage, stored: Stored) {
  try {
    const [whole, version, ...texts] = await storage.getItems([WHOLE_KEY, VERSION_KEY, ...names.map(getKey)]);
    if (!version) {
      const { _persist, ...state } = JSON.parse(whole ?? '{}');
      return migrateStoredState(state, _persist?.version);
    }
    const entries = names.flatMap((name, index) => (texts[index] ? [{ name, text: texts[index] }] : []));
    const state = Object.fromEntries(entries.map(({ name, text }) => [name, JSON.parse(text)]));
    if (Number(version) === STORED_VERSION) for (const { name, text } of entries) stored.set(name, { text });
    return migrateStoredState(state, Number(version));
  } catch {
    return undefined;
  }
}

/** Writes the slices whose text has changed since the last time. */
async function writeChanges(state: RootState, storage: KeyValueStorage, stored: Stored) {
  const changes: Record<string, string | undefined> = {};
  for (const name of names) {
    const slice = state[name];
    const known = stored.get(name);
    if (known?.slice === slice) continue;
    const text = JSON.stringify(slices[name].getStoredState(slice as never));
    if (text !== known?.text) changes[getKey(name)] = text;
    stored.set(name, { slice, text });
  }
  if (Object.keys(changes).length === 0) return;
  try {
    await storage.setItems({ ...changes, [VERSION_KEY]: String(STORED_VERSION), [WHOLE_KEY]: undefined });
  } catch (error) {
    // The next time all of it is written.
    stored.clear();
    throw error;
  }
}
