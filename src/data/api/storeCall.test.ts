import { fetchNetworkGet } from '@/data/calls/fetchNetworkGet';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import type { Organization } from '@/data/records/organization';
import { FETCH_ORGANIZATION_GET_SUCCESS, FETCH_ORGANIZATION_PATCH_START } from '@/data/store/actions/organizations';
import { FETCH_ACCOUNT_LOGOUT_SUCCESS, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { plainCall } from './plainCall';
import { get } from './requests';
import { UserGoneError } from './storeCall';

const berlin = { id: 'o1', title: 'Berlin', timezoneId: 'Europe/Berlin', currencyCode: 'EUR' } as Organization;

let answer: (response: Response) => void;

/** The server answers when the test says so. */
beforeEach(() => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    () =>
      new Promise<Response>((resolve) => {
        answer = resolve;
      }),
  );
});

function createStoreOf(userRef?: string) {
  const store = createStore();
  if (userRef) store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef } }));
  store.dispatch(FETCH_ORGANIZATION_GET_SUCCESS({ payload: { organization: berlin } }));
  const getOrganization = () => store.getState().organizationsReducers.organizations[0];
  const getUserRef = () => store.getState().settingsReducers.settings.userRef;
  return { store, getOrganization, getUserRef };
}

const json = (body: object, status = 200) => new Response(JSON.stringify(body), { status });

test('the answer reaches the store, and edits made meanwhile outlive it', async () => {
  const { store, getOrganization } = createStoreOf('u1');
  const call = store.dispatch(fetchOrganizationGet({ organizationId: 'o1' }));
  store.dispatch(
    FETCH_ORGANIZATION_PATCH_START({ meta: { organizationId: 'o1', organization: { eventsEnabled: true } } }),
  );
  answer(json({ organization: { ...berlin, title: 'Berlin Mitte', eventsEnabled: false } }));

  const action = await call;
  expect(action.payload.organization.title).toBe('Berlin Mitte');
  expect(getOrganization()).toMatchObject({ title: 'Berlin Mitte', eventsEnabled: true });
});

test('an ended session signs out, even when the body is no JSON', async () => {
  const { store, getUserRef, getOrganization } = createStoreOf('u1');
  const call = store.dispatch(fetchOrganizationGet({ organizationId: 'o1' }));
  answer(new Response('<html>', { status: 401 }));

  await expect(call).rejects.toMatchObject({ type: 'EXCEPTION_UNAUTHORIZED', status: 401 });
  expect(getUserRef()).toBeUndefined();
  expect(getOrganization()).toEqual(berlin);
});

test('a record that the server no longer knows leaves the store, and the caller hears why', async () => {
  const { store, getOrganization } = createStoreOf('u1');
  const call = store.dispatch(fetchOrganizationGet({ organizationId: 'o1' }));
  answer(json({ type: 'EXCEPTION_ORGANIZATION_NOT_FOUND', message: 'Gone', since: 2 }, 404));

  await expect(call).rejects.toMatchObject({
    type: 'EXCEPTION_ORGANIZATION_NOT_FOUND',
    message: 'Gone',
    since: 2,
    status: 404,
  });
  expect(getOrganization()).toBeUndefined();
});

test('an answer for a user who has gone changes nothing', async () => {
  const { store, getOrganization } = createStoreOf('u1');
  const call = store.dispatch(fetchOrganizationGet({ organizationId: 'o1' }));
  store.dispatch(FETCH_ACCOUNT_LOGOUT_SUCCESS());
  answer(json({ organization: { ...berlin, wifiPassword: 'secret' } }));

  await expect(call).rejects.toBeInstanceOf(UserGoneError);
  expect(getOrganization()).toEqual(berlin);
});

test('a late 401 from before a sign-in does not sign out who came since', async () => {
  const { store, getUserRef } = createStoreOf();
  const call = store.dispatch(fetchOrganizationGet({ organizationId: 'o1' }));
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'u2' } }));
  answer(json({}, 401));

  await expect(call).rejects.toMatchObject({ type: 'EXCEPTION_UNAUTHORIZED' });
  expect(getUserRef()).toBe('u2');
});

test('open calls and plain calls leave the session alone', async () => {
  const { store, getUserRef } = createStoreOf('u1');
  const refusal = { type: 'EXCEPTION_UNAUTHORIZED', message: 'No session' };

  const openCall = store.dispatch(fetchNetworkGet({ networkId: 'n1' }));
  answer(json(refusal, 401));
  await expect(openCall).rejects.toMatchObject(refusal);

  const plain = plainCall(get('/translations/v1.0'));
  answer(json(refusal, 401));
  await expect(plain).rejects.toMatchObject(refusal);
  expect(getUserRef()).toBe('u1');
});
