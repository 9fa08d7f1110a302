import type { KeyValueStorage } from '@/platform/storage/types';
import { getConfirmed } from './changes';
import type { AppStore } from './createStore';
import { STORE_PURGE, STORE_RESTORE } from './defineSlice';
import { createDeviceOnlyRecords } from './deviceOnly';
import { migrateStoredState, STORED_VERSION, type StoredState } from './migrations';
import { type RootState, slices } from './rootReducer';

export interface Persistor {
  /** Removes the stored state from the device and empties the store. */
  purge: () => Promise<void>;
  /** Writes at once what has changed; for an app that is about to be put away. */
  flush: () => Promise<void>;
}

const SAVE_DELAY = 1000;

const names = Object.keys(slices) as (keyof RootState)[];

/**
 * Each slice has a text of its own, so that a small change writes little. It begins with the version that wrote it, since a
 * browser may have pages of several versions open.
 */
const getStorageKey = (name: string) => `state/${name}`;
/** Earlier versions of the app kept all slices in one text. */
const WHOLE_KEY = 'primary';

interface StoredTexts {
  storage: KeyValueStorage;
  hasWhole?: boolean;
  /** What is stored of each slice, and the state of the slice that it was made of. */
  texts: Map<keyof RootState, { text: string; slice?: object }>;
  records: ReturnType<typeof createDeviceOnlyRecords>;
}

let activePersistor: Persistor | undefined;

/** Has the device store at once what the app knows, before the page is loaded anew. */
export const flushStore = async () => activePersistor?.flush();

/**
 * Brings the stored state back, then keeps the stored copy in step with the store.
 * Storage may be full, missing or unreadable: the app goes on with what it holds in memory.
 */
export async function startPersistor(store: AppStore, storage: KeyValueStorage): Promise<Persistor> {
  const stored: StoredTexts = { storage, texts: new Map(), records: createDeviceOnlyRecords() };
  store.dispatch(STORE_RESTORE({ payload: await readStoredState(stored) }));

  // After a restart, a change that the server has rejected since must not look saved.
  const getState = () => getConfirmed(store.getState());
  let savedState = getState();
  for (const [name, entry] of stored.texts) entry.slice = savedState[name];
  stored.records.noteOwn(savedState);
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
    const state = getState();
    if (state === savedState) return lastWrite;
    const [viewer, viewerBefore] = [state, savedState].map(getUserRef);
    savedState = state;
    return write(() => {
      // What other pages have stored for somebody who has signed out is for nobody, also where this one had nothing.
      if (viewer !== viewerBefore) stored.texts.clear();
      return writeChanges(state, stored, Boolean(viewer || !viewerBefore));
    });
  };

  const isSending = () => getState().unconfirmedRequestsReducers !== savedState.unconfirmedRequestsReducers;
  const isTyping = () => getState().draftsReducers !== savedState.draftsReducers;
  store.subscribe(() => {
    // The app may end before it hears whether the server did it, or right after; and a page may be loaded anew while
    // somebody writes there.
    if (isSending() || isTyping()) flush();
    else timer ??= setTimeout(flush, SAVE_DELAY);
  });

  activePersistor = {
    flush,
    purge: async () => {
      await write(() =>
        storage.setItems(Object.fromEntries([WHOLE_KEY, ...names.map(getStorageKey)].map(createDeletion))),
      );
      stored.texts.clear();
      store.dispatch(STORE_PURGE());
    },
  };
  return activePersistor;
}

const createDeletion = (key: string) => [key, undefined];
const getUserRef = ({ settingsReducers }: Partial<RootState>) => settingsReducers?.settings?.userRef;

async function readStoredState(stored: StoredTexts) {
  try {
    const [whole, ...texts] = await stored.storage.getItems([WHOLE_KEY, ...names.map(getStorageKey)]);
    const state: StoredState = {};
    for (const [index, name] of names.entries()) {
      const text = texts[index];
      if (!text) continue;
      state[name] = parseSlice(name, text);
      stored.texts.set(name, { text });
    }
    return whole ? mergeSingleTextState(JSON.parse(whole), state, stored) : state;
  } catch {
    return undefined;
  }
}

/** An earlier version stored the whole text, before this one first started or since: its page may still be open. */
function mergeSingleTextState(
  { _persist, ...whole }: { _persist?: { version: number } },
  state: StoredState,
  stored: StoredTexts,
) {
  const earlier = migrateStoredState(whole, _persist?.version ?? 0) ?? {};
  const all = { ...earlier, ...state };
  stored.hasWhole = true;
  stored.records.noteOwn(state);
  if (getUserRef(earlier) === getUserRef(all))
    for (const name of names) {
      if (!earlier[name] || !state[name]) continue;
      all[name] = stored.records.addOthers(name, state[name], earlier[name], getUserRef(all));
      // What came along is written before the whole text goes.
      stored.texts.delete(name);
    }
  return all;
}

function parseSlice(name: keyof RootState, text: string): object | undefined {
  const start = text.indexOf('{');
  return migrateStoredState({ [name]: JSON.parse(text.slice(start)) }, Number(text.slice(0, start)))?.[name];
}

/** Writes the slices whose text has changed since the last time. */
async function writeChanges(state: RootState, stored: StoredTexts, hasOthers: boolean) {
  try {
    const changes = await getChangedTexts(state, stored, hasOthers);
    if (Object.keys(changes).length === 0) return;
    await stored.storage.setItems(stored.hasWhole ? { ...changes, [WHOLE_KEY]: undefined } : changes);
    stored.hasWhole = false;
  } catch (error) {
    // The next time all of it is written.
    stored.texts.clear();
    throw error;
  }
}

async function getChangedTexts(state: RootState, { storage, texts, records }: StoredTexts, hasOthers: boolean) {
  records.noteOwn(state);
  const changes: Record<string, string | undefined> = {};
  for (const name of names) {
    const slice = state[name];
    const known = texts.get(name);
    if (known?.slice === slice) continue;
    let content: object = slices[name].getStoredState(slice as never);
    if (hasOthers && Object.keys(slices[name].deviceOnly).length > 0) {
      const [latest] = await storage.getItems([getStorageKey(name)]);
      if (latest) content = records.addOthers(name, content, parseSlice(name, latest), getUserRef(state));
    }
    const text = STORED_VERSION + JSON.stringify(content);
    if (text !== known?.text) changes[getStorageKey(name)] = text;
    texts.set(name, { slice, text });
  }
  return changes;
}
