import { DAY } from '@/data/dates/durations';
import type { Network } from '@/data/records/network';
import type { KeyValueStorage } from '@/platform/storage/types';
import { CHAT_MESSAGE_SEND, CHAT_MESSAGE_TO_SEND_DELETE } from './actions/chats';
import { FETCH_DESK_BOOKING_GET_SUCCESS } from './actions/deskBookings';
import { DRAFT_SAVE, FIELD_TYPED } from './actions/drafts';
import { FETCH_EVENT_USER_GET_SUCCESS } from './actions/events';
import { FETCH_NETWORK_GET_SUCCESS } from './actions/network';
import { PAYMENT_OUTCOME_REPORTED } from './actions/paymentOutcomes';
import { FETCH_ROOM_BOOKING_GET_SUCCESS } from './actions/roomBookings';
import { FETCH_ACCOUNT_LOGOUT_SUCCESS, FETCH_SETTINGS_GET_SUCCESS } from './actions/session';
import { FETCH_USER_GET_SUCCESS } from './actions/users';
import { createStore } from './createStore';
import { STORED_VERSION } from './migrations';
import { startPersistor } from './persistor';

const network = { id: 'n1' } as Network;

// With fake timers, only `flush` writes to the storage.
jest.useFakeTimers();

function createMemoryStorage(stored?: string) {
  const entries = new Map(stored ? [['primary', stored]] : []);
  /** Keys of each write. */
  const writes: string[][] = [];
  const storage: KeyValueStorage = {
    getItems: async (keys) => keys.map((key) => entries.get(key)),
    setItems: async (texts) => {
      writes.push(Object.keys(texts));
      for (const [key, text] of Object.entries(texts)) {
        if (text === undefined) entries.delete(key);
        else entries.set(key, text);
      }
    },
  };
  return { entries, writes, storage };
}

test('restores the state after a restart, except transient fields', async () => {
  const { storage } = createMemoryStorage();
  const store = createStore();
  const persistor = await startPersistor(store, storage);
  store.dispatch(FETCH_NETWORK_GET_SUCCESS({ payload: { network } }));
  store.dispatch(
    FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'u1', privacyConsentDate: '1', termsConsentDate: '1' } }),
  );
  await persistor.flush();
  store.dispatch(FETCH_USER_GET_SUCCESS({ payload: { user: { id: 'u7' } } }));
  await persistor.flush();

  const restarted = createStore();
  await startPersistor(restarted, storage);
  const { settingsReducers, ...rest } = restarted.getState();
  expect(rest).toEqual({ ...store.getState(), settingsReducers: undefined });
  const { onboardingSuccess, ...stored } = store.getState().settingsReducers;
  expect(settingsReducers).toEqual(stored);
});

test('writes only changed slices, and migrates the storage entry of earlier versions', async () => {
  const { entries, writes, storage } = createMemoryStorage(
    JSON.stringify({ _persist: { version: STORED_VERSION }, networkReducers: { network } }),
  );
  const persistor = await startPersistor(createStore(), storage);
  await persistor.flush();
  expect(writes).toEqual([]);

  const store = createStore();
  const persistorOfStore = await startPersistor(store, storage);
  store.dispatch(FETCH_USER_GET_SUCCESS({ payload: { user: { id: 'u7' } } }));
  await persistorOfStore.flush();
  expect(entries.has('primary')).toBe(false);

  const restarted = createStore();
  const persistorOfRestarted = await startPersistor(restarted, storage);
  expect(restarted.getState().networkReducers.network).toEqual(network);
  writes.length = 0;
  restarted.dispatch(FETCH_NETWORK_GET_SUCCESS({ payload: { network: { ...network, id: 'n2' } } }));
  restarted.dispatch(FETCH_NETWORK_GET_SUCCESS({ payload: { network } }));
  await persistorOfRestarted.flush();
  expect(writes).toEqual([]);
  restarted.dispatch(FETCH_USER_GET_SUCCESS({ payload: { user: { id: 'u8' } } }));
  await persistorOfRestarted.flush();
  expect(writes).toEqual([expect.arrayContaining(['state/usersReducers'])]);
  expect(writes.flat()).not.toContain('state/networkReducers');
});

const written = { key: 'k1', form: 'dialog', text: 'At length', date: Date.now() };
test.each([
  ['text is typed in a dialog', 'draftsReducers', DRAFT_SAVE({ draft: written })],
  [
    'text is typed in a field without a save button',
    'draftsReducers',
    FIELD_TYPED({ field: { ...written, record: 'company', id: 'c1', name: 'notes', value: written.text } }),
  ],
  [
    'a payment is reported',
    'paymentOutcomesReducers',
    PAYMENT_OUTCOME_REPORTED({ report: { requestId: 'At length', status: 'PROCESSING', date: Date.now() } }),
  ],
])('stores immediately when %s', async (_, slice, action) => {
  const { entries, storage } = createMemoryStorage();
  const store = createStore();
  await startPersistor(store, storage);
  store.dispatch(action);
  await jest.advanceTimersByTimeAsync(0);
  expect(entries.get(`state/${slice}`)).toContain('At length');
});

test('does not store bookings and tickets that ended more than a week ago', async () => {
  const { entries, storage } = createMemoryStorage();
  const store = createStore();
  const persistor = await startPersistor(store, storage);
  for (const days of [8, 6, -1]) {
    const date = new Date(Date.now() - days * DAY).toISOString();
    store.dispatch(
      FETCH_ROOM_BOOKING_GET_SUCCESS({ payload: { roomBooking: { id: `b${days}`, dateEnd: date } as never } }),
    );
    store.dispatch(
      FETCH_DESK_BOOKING_GET_SUCCESS({ payload: { deskBooking: { id: `d${days}`, endDate: date } as never } }),
    );
    store.dispatch(
      FETCH_EVENT_USER_GET_SUCCESS({ payload: { eventUser: { id: `e${days}`, event: { endDate: date } } as never } }),
    );
  }
  await persistor.flush();
  expect(
    [...entries.values()]
      .join()
      .match(/"id":"[^"]+"/g)
      ?.sort(),
  ).toEqual(['b-1', 'b6', 'd-1', 'd6', 'e-1', 'e6'].map((id) => `"id":"${id}"`));
});

test.each([
  [46, [], undefined],
  [51, [], { id: 'n1' }],
  [52, [{ id: 'o1' }], { id: 'n1' }],
  [57, [{ id: 'o1' }], { id: 'n1' }],
  [58, [], undefined],
  [undefined, [], undefined],
])('restores the readable part of a state from version %s', async (version, organizations, restored) => {
  const { storage } = createMemoryStorage(
    JSON.stringify({
      _persist: { version },
      networkReducers: { network },
      organizationsReducers: { organizations: [{ id: 'o1' }] },
    }),
  );
  const store = createStore();
  await startPersistor(store, storage);
  expect(store.getState().organizationsReducers.organizations).toEqual(organizations);
  expect(store.getState().networkReducers.network).toEqual(restored);
});

test('keeps the unsent messages of other tabs when a tab stores its state', async () => {
  const { entries, storage } = createMemoryStorage();
  const open = async () => {
    const store = createStore();
    return { store, persistor: await startPersistor(store, storage) };
  };
  const message = (tempId: string) =>
    CHAT_MESSAGE_SEND({ message: { tempId, userRefSender: 'ben', userRefReceiver: 'mei' } as never });
  const readUnsent = async () => {
    const { chatMessagesReducers } = (await open()).store.getState();
    return chatMessagesReducers.messagesToSend.map(({ tempId }) => tempId).sort();
  };
  const send = async ({ store, persistor }: Awaited<ReturnType<typeof open>>, tempId: string) => {
    store.dispatch(message(tempId));
    await persistor.flush();
  };

  const signIn = ({ store }: Awaited<ReturnType<typeof open>>, userRef: string) =>
    store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef } }));

  const older = await open();
  const newer = await open();
  signIn(older, 'ben');
  await send(older, 'of the older');
  signIn(newer, 'ben');
  await send(newer, 'of the newer');
  expect(await readUnsent()).toEqual(['of the newer', 'of the older']);
  older.store.dispatch(CHAT_MESSAGE_TO_SEND_DELETE({ messageTempId: 'of the older' }));
  await older.persistor.flush();
  expect(await readUnsent()).toEqual(['of the newer']);

  // A tab with an earlier version of the app, which overwrites the single entry.
  const messagesToSend = [{ tempId: 'of the oldest', userRefSender: 'ben' }];
  const state = {
    _persist: { version: STORED_VERSION },
    networkReducers: { network },
    settingsReducers: { settings: { userRef: 'ben' } },
    chatMessagesReducers: { messagesToSend },
  };
  entries.set('primary', JSON.stringify(state));
  expect(await readUnsent()).toEqual(['of the newer', 'of the oldest']);

  await send(await open(), 'of the newest');
  expect(await readUnsent()).toEqual(['of the newer', 'of the newest', 'of the oldest']);

  // Unsent messages are deleted when another user signs in, and when the user signs out.
  for (const end of [() => signIn(newer, 'mei'), () => newer.store.dispatch(FETCH_ACCOUNT_LOGOUT_SUCCESS())]) {
    await send(await open(), 'left');
    end();
    await newer.persistor.flush();
    expect(await readUnsent()).toEqual([]);
  }
});

test('migrates each slice from the version in which it was stored', async () => {
  const { entries, storage } = createMemoryStorage();
  entries.set('state/organizationsReducers', '51{"organizations":[{"id":"o1"}]}');
  entries.set('state/networkReducers', '58{"network":{"id":"n1"}}');
  entries.set('state/roomsReducers', '51{"rooms":[{"id":"r1"}]}');
  const store = createStore();
  await startPersistor(store, storage);
  const { networkReducers, organizationsReducers, roomsReducers } = store.getState();
  expect([networkReducers.network, organizationsReducers.organizations]).toEqual([undefined, []]);
  expect(roomsReducers.rooms).toEqual([{ id: 'r1' }]);
});

test('keeps unsaved texts that an earlier version has stored', async () => {
  const { entries, storage } = createMemoryStorage();
  entries.set('state/draftsReducers', '56{"drafts":[],"texts":[{"key":"k1","opened":"","text":"At length"}]}');
  const store = createStore();
  await startPersistor(store, storage);
  expect(store.getState().draftsReducers).toEqual({
    drafts: [],
    fields: [{ key: 'k1', opened: '', value: 'At length' }],
  });
});

test('works without storage, and with an unreadable state', async () => {
  const fail = () => Promise.reject(new Error('full'));
  for (const storage of [{ getItems: fail, setItems: fail }, createMemoryStorage('{"_per').storage]) {
    const store = createStore();
    const persistor = await startPersistor(store, storage);
    store.dispatch(FETCH_NETWORK_GET_SUCCESS({ payload: { network } }));
    await persistor.flush();
    expect(store.getState().networkReducers.network).toBe(network);
  }
});

test('a purge deletes the stored state and clears the store', async () => {
  const { entries, storage } = createMemoryStorage();
  const store = createStore();
  const persistor = await startPersistor(store, storage);
  store.dispatch(FETCH_NETWORK_GET_SUCCESS({ payload: { network } }));
  await persistor.flush();
  await persistor.purge();
  expect(entries.size).toBe(0);
  expect(store.getState().networkReducers.network).toBeUndefined();
});
