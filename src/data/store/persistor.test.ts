import { DAY } from '@/data/helpers/durations';
import type { KeyValueStorage } from '@/platform/storage/types';
import { FETCH_DESK_BOOKING_GET_SUCCESS } from './actions/deskBookings';
import { FETCH_EVENT_USER_GET_SUCCESS } from './actions/events';
import { FETCH_NETWORK_GET_SUCCESS } from './actions/network';
import { FETCH_ROOM_BOOKING_GET_SUCCESS } from './actions/roomBookings';
import { FETCH_SETTINGS_GET_SUCCESS } from './actions/session';
import { FETCH_USER_GET_SUCCESS } from './actions/users';
import { createStore } from './createStore';
import { startPersistor } from './persistor';

const network = { id: 'n1' } as never;

// Only `flush` writes here, not the passing of time.
jest.useFakeTimers();

function createMemoryStorage(stored?: string) {
  const entries = new Map(stored ? [['primary', stored]] : []);
  const storage: KeyValueStorage = {
    getItem: async (key) => entries.get(key),
    setItem: async (key, value) => void entries.set(key, value),
    removeItem: async (key) => void entries.delete(key),
  };
  return { entries, storage };
}

test('what the store holds is back after a restart, but for what a restart forgets', async () => {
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

test('what took place long ago is not kept on the device', async () => {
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
    entries
      .get('primary')
      ?.match(/"id":"[^"]+"/g)
      ?.sort(),
  ).toEqual(['b-1', 'b6', 'd-1', 'd6', 'e-1', 'e6'].map((id) => `"id":"${id}"`));
});

test.each([
  [46, [], undefined],
  [51, [], { id: 'n1' }],
  [52, [{ id: 'o1' }], { id: 'n1' }],
  [56, [{ id: 'o1' }], { id: 'n1' }],
  [57, [], undefined],
  [undefined, [], undefined],
])('a state stored by version %s is taken over as far as it can be read', async (version, organizations, restored) => {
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

test('storage that fails stops nothing and loses nothing', async () => {
  const fail = () => Promise.reject(new Error('full'));
  for (const storage of [{ getItem: fail, setItem: fail, removeItem: fail }, createMemoryStorage('{"_per').storage]) {
    const store = createStore();
    const persistor = await startPersistor(store, storage);
    store.dispatch(FETCH_NETWORK_GET_SUCCESS({ payload: { network } }));
    await persistor.flush();
    expect(store.getState().networkReducers.network).toBe(network);
  }
});

test('a purge removes the entry and empties the store', async () => {
  const { entries, storage } = createMemoryStorage();
  const store = createStore();
  const persistor = await startPersistor(store, storage);
  store.dispatch(FETCH_NETWORK_GET_SUCCESS({ payload: { network } }));
  await persistor.flush();
  await persistor.purge();
  expect(entries.has('primary')).toBe(false);
  expect(store.getState().networkReducers.network).toBeUndefined();
});
