import type { Organization } from '@/data/records/organization';
import { CHAT_MESSAGE_SEND } from './actions/chats';
import { FETCH_NETWORK_GET_SUCCESS } from './actions/network';
import { FETCH_ORGANIZATIONS_GET_SUCCESS } from './actions/organizations';
import {
  FETCH_ACCOUNT_LOGOUT_SUCCESS,
  FETCH_FAILURE_UNAUTHORIZED,
  FETCH_SETTINGS_GET_SUCCESS,
} from './actions/session';
import { FETCH_USER_GET_SUCCESS } from './actions/users';
import { createStore } from './createStore';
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
  ['an ended session', FETCH_FAILURE_UNAUTHORIZED(), undefined],
  ['another user', FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'u2' } }), 'u2'],
])('%s takes along what the former user had and knew, and leaves the network', (_, action, userRef) => {
  const store = createFilledStore();
  store.dispatch(action);
  const { networkReducers, organizationsReducers, settingsReducers, usersReducers } = store.getState();
  expect(usersReducers.users).toEqual([]);
  expect(settingsReducers.settings.userRef).toBe(userRef);
  expect(networkReducers.network).toBe(network);
  expect(organizationsReducers.organizations).toEqual(organizations);
});

test('the same user again, a restore and unknown actions take nothing away', () => {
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

test('a purge empties everything', () => {
  const store = createFilledStore();
  store.dispatch(STORE_PURGE());
  expect(store.getState()).toEqual(createStore().getState());
});

const signIn = (userRef: string) => FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef } });

test.each([
  ['the session has ended', [FETCH_FAILURE_UNAUTHORIZED(), signIn('u1')], 1],
  // It may be what the app can't draw.
  ['a purge', [STORE_PURGE(), signIn('u1')], 0],
  ['signing out', [FETCH_ACCOUNT_LOGOUT_SUCCESS(), signIn('u1')], 0],
  ['somebody else has come', [FETCH_FAILURE_UNAUTHORIZED(), signIn('u2'), signIn('u1')], 0],
])('of what was written and not sent there is after %s what there should be', (_, actions, count) => {
  const store = createFilledStore();
  store.dispatch(CHAT_MESSAGE_SEND({ message: { tempId: 't1', userRefSender: 'u1' } as never }));
  for (const action of actions) store.dispatch(action);
  expect(store.getState().chatMessagesReducers.messagesToSend).toHaveLength(count);
});
