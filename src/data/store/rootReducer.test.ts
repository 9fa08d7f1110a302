import type { Organization } from '@/data/records/organization';
import { FETCH_NETWORK_GET_SUCCESS } from './actions/network';
import { FETCH_ORGANIZATIONS_GET_SUCCESS } from './actions/organizations';
import { FETCH_FAILURE_UNAUTHORIZED, FETCH_SETTINGS_GET_SUCCESS } from './actions/session';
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
