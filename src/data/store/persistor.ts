import type { KeyValueStorage } from '@/platform/storage/types';
import { getConfirmedState } from './changes';
import { createBrowserTabMerger } from './createBrowserTabMerger';
import type { AppStore } from './createStore';
import { STORE_PURGE, STORE_RESTORE } from './defineSlice';
import { migrateStoredState, STORED_VERSION, type StoredState } from './migrations';
import { type RootState, slices } from './rootReducer';

export interface Persistor {
  /** Deletes the stored state from the device, and clears the store. */
  purge: () => Promise<void>;
  /** Writes all changes immediately, because the app may be closed. */
  flush: () => Promise<void>;
}

const SAVE_DELAY = 1000;

const sliceNames = Object.keys(slices) as (keyof RootState)[];

/**
 * Slices to write immediately: the app may be closed before there is a response, or right after a payment, and the page may
 * be reloaded while the user is typing.
 */
const urgentSliceNames = ['draftsReducers', 'unconfirmedRequestsReducers', 'paymentOutcomesReducers'] as const;

/**
 * Each slice has its own entry, so that small changes write little. An entry starts with the version that has written
 * it, because several tabs with different versions of the app can be open.
 */
const getStorageKey = (name: string) => `state/${name}`;
/** Entry in which earlier versions have stored all slices. */
const LEGACY_ENTRY_KEY = 'primary';

interface PersistorState {
  storage: KeyValueStorage;
  hasLegacyEntry?: boolean;
  /** The stored text of each slice, and the state from which it was created. */
  texts: Map<keyof RootState, { text: string; slice?: object }>;
  tabMerger: ReturnType<typeof createBrowserTabMerger>;
}

let activePersistor: Persistor | undefined;

/** Writes all changes immediately. Call this before reloading the page. */
export const flushStore = async () => activePersistor?.flush();

/**
 * Restores the stored state, and then stores every change. If the storage is full, missing or unreadable, the app
 * continues with the state in memory.
 */
export async function startPersistor(store: AppStore, storage: KeyValueStorage): Promise<Persistor> {
  const stored: PersistorState = { storage, texts: new Map(), tabMerger: createBrowserTabMerger() };
  store.dispatch(STORE_RESTORE({ payload: await readStoredState(stored) }));

  // Don't store optimistic updates, because the server may still reject them. After a restart, they would look saved.
  const getState = () => getConfirmedState(store.getState());
  let savedState = getState();
  for (const [name, entry] of stored.texts) entry.slice = savedState[name];
  stored.tabMerger.trackOwnKeys(savedState);
  let timer: ReturnType<typeof setTimeout> | undefined;
  // Writes run one after the other, so that an older state can't overwrite a newer one.
  let lastWrite: Promise<void> = Promise.resolve();
  const write = (change: () => Promise<void>) => {
    lastWrite = lastWrite.then(change).catch(() => undefined);
    return lastWrite;
  };

  const flush = () => {
    clearTimeout(timer);
    timer = undefined;
    const state = getState();
    if (state === savedState) return lastWrite;
    const [viewer, viewerBefore] = [state, savedState].map(getUserRef);
    savedState = state;
    return write(() => {
      // Write all slices, because other tabs may have stored data of the previous user.
      if (viewer !== viewerBefore) stored.texts.clear();
      // Write the latest state. On a slow device, writing each state in between would take seconds.
      return writeChanges(savedState, stored, Boolean(viewer || !viewerBefore));
    });
  };

  store.subscribe(() => {
    const state = getState();
    if (urgentSliceNames.some((name) => state[name] !== savedState[name])) flush();
    else timer ??= setTimeout(flush, SAVE_DELAY);
  });

  activePersistor = {
    flush,
    purge: async () => {
      await write(() =>
        storage.setItems(Object.fromEntries([LEGACY_ENTRY_KEY, ...sliceNames.map(getStorageKey)].map(createDeletion))),
      );
      stored.texts.clear();
      store.dispatch(STORE_PURGE());
    },
  };
  return activePersistor;
}

const createDeletion = (key: string) => [key, undefined];
const getUserRef = ({ settingsReducers }: Partial<RootState>) => settingsReducers?.settings?.userRef;

async function readStoredState(stored: PersistorState) {
  try {
    const [singleEntry, ...texts] = await stored.storage.getItems([LEGACY_ENTRY_KEY, ...sliceNames.map(getStorageKey)]);
    const state: StoredState = {};
    for (const [index, name] of sliceNames.entries()) {
      const text = texts[index];
      if (!text) continue;
      state[name] = parseSlice(name, text);
      stored.texts.set(name, { text });
    }
    return singleEntry ? mergeLegacyEntry(JSON.parse(singleEntry), state, stored) : state;
  } catch {
    return undefined;
  }
}

/**
 * Merges the single entry of an earlier version. It can also be newer than the other entries, if a tab with that
 * version is still open.
 */
function mergeLegacyEntry(
  { _persist, ...singleEntry }: { _persist?: { version: number } },
  state: StoredState,
  stored: PersistorState,
) {
  const earlier = migrateStoredState(singleEntry, _persist?.version ?? 0) ?? {};
  const all = { ...earlier, ...state };
  stored.hasLegacyEntry = true;
  stored.tabMerger.trackOwnKeys(state);
  if (getUserRef(earlier) === getUserRef(all))
    for (const name of sliceNames) {
      if (!earlier[name] || !state[name]) continue;
      all[name] = stored.tabMerger.addFromOtherTabs(name, state[name], earlier[name], getUserRef(all));
      // Write this slice before the single entry is deleted, because it contains records from there.
      stored.texts.delete(name);
    }
  return all;
}

function parseSlice(name: keyof RootState, text: string): object | undefined {
  const start = text.indexOf('{');
  return migrateStoredState({ [name]: JSON.parse(text.slice(start)) }, Number(text.slice(0, start)))?.[name];
}

/** Writes the slices whose text has changed. */
async function writeChanges(state: RootState, stored: PersistorState, keepsOtherTabs: boolean) {
  try {
    const changes = await serializeChangedSlices(state, stored, keepsOtherTabs);
    if (Object.keys(changes).length === 0) return;
    await stored.storage.setItems(stored.hasLegacyEntry ? { ...changes, [LEGACY_ENTRY_KEY]: undefined } : changes);
    stored.hasLegacyEntry = false;
  } catch (error) {
    // Write all slices next time.
    stored.texts.clear();
    throw error;
  }
}

async function serializeChangedSlices(
  state: RootState,
  { storage, texts, tabMerger }: PersistorState,
  hasOthers: boolean,
) {
  tabMerger.trackOwnKeys(state);
  const changes: Record<string, string | undefined> = {};
  for (const name of sliceNames) {
    const slice = state[name];
    const known = texts.get(name);
    if (known?.slice === slice) continue;
    let content: object = slices[name].getStoredState(slice as never);
    if (hasOthers && Object.keys(slices[name].deviceOnly).length > 0) {
      const [latest] = await storage.getItems([getStorageKey(name)]);
      if (latest) content = tabMerger.addFromOtherTabs(name, content, parseSlice(name, latest), getUserRef(state));
    }
    const text = STORED_VERSION + JSON.stringify(content);
    if (text !== known?.text) changes[getStorageKey(name)] = text;
    texts.set(name, { slice, text });
  }
  return changes;
}
