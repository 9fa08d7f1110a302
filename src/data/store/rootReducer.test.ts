import type { Organization } from '@/data/records/organization';
import { CHAT_MESSAGE_SEND } from './actions/chats';
import { FETCH_NETWORK_GET_SUCCESS } from './actions/network';
import { FETCH_ORGANIZATIONS_GET_SUCCESS } from './actions/organizations';
import {
  FETCH_ACCOUNT_LOGOUT_SUCCESS,
  FETCH_FAILURE_UNAUTHORIZED,
  FETCH_SETTINGS_GET_SUCCESS,
} from './actions/session';
import { UNCONFIRMED_REQUEST_ADD } from './actions/unconfirmedRequests';
import { FETCH_USER_GET_SUCCESS } from './actions/users';
import { createStore } from './createStore';
import type { StoreAction } from './defineAction';
import { STORE_PURGE, STORE_RESTORE } from './defineSlice';

const network = { id: 'n1' } as never;
const organizations = [{ id: 'o1', title: 'Berlin' }] as Organization[];
const forMembers = organizations.map((organization) => ({ ...organization, wifiPassword: 'secret' }));

function createFilledStore() {
  const store = createStore();
  store.dispatch(FETCH_NETWORK_GET_SUCCESS({ payload: { network } }));
  store.dispatch(FETCH_ORGANIZATIONS_GET_SUCCESS({ payload: { organizations: forMembers } }));
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'u1' } }));
  store.dispatch(FETCH_USER_GET_SUCCESS({ payload: { user: { id: 'u7' } } }));
  return store;
}

test.each([
  ['the session has expired', FETCH_FAILURE_UNAUTHORIZED(), undefined],
  ['another user has signed in', FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'u2' } }), 'u2'],
])("removes the previous user's data, but not the network and its locations, when %s", (_, action, userRef) => {
  const store = createFilledStore();
  store.dispatch(action);
  const { networkReducers, organizationsReducers, settingsReducers, usersReducers } = store.getState();
  expect(usersReducers.users).toEqual([]);
  expect(settingsReducers.settings.userRef).toBe(userRef);
  expect(networkReducers.network).toBe(network);
  expect(organizationsReducers.organizations).toEqual(organizations);
});

test('keeps the state if nothing has changed, and does not clear a restored state', () => {
  const store = createFilledStore();
  const before = store.getState();
  store.dispatch({ type: 'SOMETHING_ELSE' });
  store.dispatch(FETCH_ORGANIZATIONS_GET_SUCCESS({ payload: { organizations: structuredClone(forMembers) } }));
  expect(store.getState()).toBe(before);

  store.dispatch(
    STORE_RESTORE({
      payload: { settingsReducers: { settings: { userRef: 'u3' } }, usersReducers: { users: [{ id: 'u8' }] } },
    }),
  );
  expect(store.getState().usersReducers.users).toEqual([{ id: 'u8' }]);
  expect(store.getState().networkReducers.network).toBeUndefined();
});

test('a purge clears everything except unconfirmed requests', () => {
  const store = createFilledStore();
  const unconfirmedRequest = { key: 'k1', subject: '/room_bookings', request: '{}', userRef: 'u1', date: Date.now() };
  store.dispatch(UNCONFIRMED_REQUEST_ADD({ unconfirmedRequest }));
  store.dispatch(STORE_PURGE());
  expect(store.getState()).toEqual({
    ...createStore().getState(),
    unconfirmedRequestsReducers: { unconfirmedRequests: [unconfirmedRequest] },
  });
});

const signIn = (userRef: string) => FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef } });

function countUnsentMessagesAfter(actions: StoreAction[]) {
  const store = createFilledStore();
  store.dispatch(CHAT_MESSAGE_SEND({ message: { tempId: 't1', userRefSender: 'u1' } as never }));
  for (const action of actions) store.dispatch(action);
  return store.getState().chatMessagesReducers.messagesToSend.length;
}

test('keeps unsent messages when the session has expired', () => {
  expect(countUnsentMessagesAfter([FETCH_FAILURE_UNAUTHORIZED(), signIn('u1')])).toBe(1);
});

test.each([
  // One of the messages may have crashed the app.
  ['the store is purged', [STORE_PURGE(), signIn('u1')]],
  ['the user signs out', [FETCH_ACCOUNT_LOGOUT_SUCCESS(), signIn('u1')]],
  ['another user signs in', [FETCH_FAILURE_UNAUTHORIZED(), signIn('u2'), signIn('u1')]],
])('deletes unsent messages when %s', (_, actions) => {
  expect(countUnsentMessagesAfter(actions)).toBe(0);
});
