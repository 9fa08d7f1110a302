import { fetchNetworkGet } from '@/data/calls/fetchNetworkGet';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { fetchOrganizationPatch } from '@/data/calls/fetchOrganizationPatch';
import { fetchOrganizationsGet } from '@/data/calls/fetchOrganizationsGet';
import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import type { BillItem } from '@/data/records/billItem';
import type { Organization } from '@/data/records/organization';
import { FETCH_BILL_ITEM_CREATE_SUCCESS, FETCH_BILL_ITEMS_GET_SUCCESS } from '@/data/store/actions/bills';
import { FETCH_ORGANIZATION_GET_SUCCESS, FETCH_ORGANIZATION_PATCH_SUCCESS } from '@/data/store/actions/organizations';
import { FETCH_ACCOUNT_LOGOUT_SUCCESS, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { createApiThunk, withOptimisticUpdate } from './createApiThunk';
import { fetchJson } from './fetchJson';
import { waitForResponses } from './lateResponsesForTests';
import { get, post } from './requests';
import { SignedOutError, setAppStore } from './session';

const berlin = { id: 'o1', title: 'Berlin', timezoneId: 'Europe/Berlin', currencyCode: 'EUR' } as Organization;

const answers: ((response: Response) => void)[] = [];

/** Responds to a request, by default to the latest. */
const answer = (response: Response, request = answers.length - 1) => answers[request]?.(response);

beforeEach(() => {
  answers.length = 0;
  jest.spyOn(globalThis, 'fetch').mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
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

test('keeps changes that were made since the request when it stores the response', async () => {
  const { store, getOrganization } = createStoreOf('u1');
  const call = store.dispatch(fetchOrganizationGet({ organizationId: 'o1' }));
  const change = store.dispatch(fetchOrganizationPatch({ organizationId: 'o1', organization: { title: 'B' } }));
  answer(json({}), 1);
  await change;
  expect(getOrganization()?.title).toBe('B');
  answer(json({ organization: { ...berlin, currencyCode: 'CHF' } }), 0);

  const action = await call;
  expect(action.payload.organization.currencyCode).toBe('CHF');
  expect(getOrganization()).toMatchObject({ title: 'B', currencyCode: 'CHF' });
});

test.each([
  ['first', [1, 0]],
  ['last', [0, 1]],
])('keeps the response to the latest request when it arrives %s', async (_, order) => {
  const { store, getOrganization } = createStoreOf('u1');
  const calls = [
    store.dispatch(fetchOrganizationsGet({ networkRef: 'n1' })),
    store.dispatch(fetchOrganizationGet({ organizationId: 'o1' })),
  ];
  for (const request of order) {
    answer(json({ organizations: [], organization: { ...berlin, title: 'New' } }), request);
    await waitForResponses();
  }
  await Promise.all(calls);
  expect(getOrganization()?.title).toBe('New');
});

test('refetches an invoice when an item was added while the request was in flight', async () => {
  const fetchItems = createApiThunk({
    request: () => get('/bills/b1/items'),
    success: FETCH_BILL_ITEMS_GET_SUCCESS,
    meta: () => ({ billId: 'b1' }),
  });
  const { store } = createStoreOf('u1');
  const billItem = { id: 'i1', billRef: 'b1', grossAmount: 5 } as BillItem;
  const call = store.dispatch(fetchItems());
  store.dispatch(FETCH_BILL_ITEM_CREATE_SUCCESS({ payload: { billItem } }));
  for (const request of [0, 1]) {
    answer(json({ bill: { id: 'b1', amount: 5, amountWithUpcomingItems: 5 }, billItems: [billItem] }), request);
    await waitForResponses();
  }
  await call;
  expect(store.getState().billsReducers.bills[0]?.amount).toBe(5);
});

test('shares the response of identical requests until a mutation is sent', async () => {
  const { store } = createStoreOf('u1');
  const ask = () => store.dispatch(fetchOrganizationGet({ organizationId: 'o1' }));
  const calls = [ask(), ask()];
  expect(answers).toHaveLength(1);
  const change = fetchJson(post('/something', {}));
  calls.push(ask());
  expect(answers).toHaveLength(3);
  answer(json({}), 1);
  await change;
  calls.push(ask());
  expect(answers).toHaveLength(4);
  for (const request of answers.keys()) answer(json({ organization: berlin }), request);
  await Promise.all(calls);
});

const [accepted, refused] = [200, 400];

const createRenameThunk = (title: string) =>
  withOptimisticUpdate(
    ({ organizationId }: { organizationId: string }) =>
      FETCH_ORGANIZATION_PATCH_SUCCESS({ meta: { organizationId, organization: { title } } }),
    ({ organizationId }) => fetchOrganizationPatch({ organizationId, organization: { title } }),
    fetchOrganizationGet,
  );

test.each([
  ['accepts both', [accepted, accepted], 'C'],
  ['rejects the first', [refused, accepted], 'C'],
  ['rejects the second', [accepted, refused], 'B'],
  ['rejects both', [refused, refused], 'Server'],
])('rolls back only rejected optimistic updates when the server %s', async (_, statuses, title) => {
  const { store, getOrganization } = createStoreOf('u1');
  const changes = ['B', 'C'].map((text) => store.dispatch(createRenameThunk(text)({ organizationId: 'o1' })));
  expect(getOrganization()?.title).toBe('C');

  const call = store.dispatch(fetchOrganizationGet({ organizationId: 'o1' }));
  answer(json({ organization: { ...berlin, title: 'Server', currencyCode: 'CHF' } }));
  await call;
  expect(getOrganization()).toMatchObject({ title: 'C', currencyCode: 'CHF' });

  for (const [index, status] of statuses.entries()) {
    // The second change is only sent after the response to the first.
    answer(json({}, status), index === 0 ? 0 : 2);
    await changes[index]?.catch(() => undefined);
  }
  expect(getOrganization()).toMatchObject({ title, currencyCode: 'CHF' });
});

test('signs the user out when a 401 response is not JSON', async () => {
  const { store, getUserRef, getOrganization } = createStoreOf('u1');
  const call = store.dispatch(fetchOrganizationGet({ organizationId: 'o1' }));
  answer(new Response('<html>', { status: 401 }));

  await expect(call).rejects.toMatchObject({ type: 'EXCEPTION_UNAUTHORIZED', status: 401 });
  expect(getUserRef()).toBeUndefined();
  expect(getOrganization()).toEqual(berlin);
});

test('removes a record from the store, and throws, when the server responds with 404', async () => {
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

test('ignores a response when the user has signed out since the request', async () => {
  const { store, getOrganization } = createStoreOf('u1');
  const call = store.dispatch(fetchOrganizationGet({ organizationId: 'o1' }));
  store.dispatch(FETCH_ACCOUNT_LOGOUT_SUCCESS());
  answer(json({ organization: { ...berlin, wifiPassword: 'secret' } }));

  await expect(call).rejects.toBeInstanceOf(SignedOutError);
  expect(getOrganization()).toEqual(berlin);
});

test('keeps the user signed in when a request from before the sign-in returns 401', async () => {
  const { store, getUserRef } = createStoreOf();
  const ask = () => store.dispatch(fetchOrganizationGet({ organizationId: 'o1' }));
  const calls = [ask()];
  fetchJson(post('/something', {}));
  calls.push(ask());
  const signIn = store.dispatch(fetchSettingsGet());
  answer(json({}, 401), 0);
  await expect(calls[0]).rejects.toMatchObject({ type: 'EXCEPTION_UNAUTHORIZED' });
  answer(json({ userRef: 'u2' }));
  await signIn;
  answer(json({}, 401), 2);
  await expect(calls[1]).rejects.toMatchObject({ type: 'EXCEPTION_UNAUTHORIZED' });
  expect(getUserRef()).toBe('u2');
});

test('keeps the user signed in when a request of the previous user returns 401', async () => {
  const { store, getUserRef } = createStoreOf('u1');
  setAppStore(store);
  const call = fetchJson(get('/translations/v1.0'));
  store.dispatch(FETCH_ACCOUNT_LOGOUT_SUCCESS());
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'u2' } }));
  answer(json({}, 401));
  await expect(call).rejects.toMatchObject({ status: 401 });
  expect(getUserRef()).toBe('u2');
});

test('signs the user out when a call returns 401, unless guests can use the call', async () => {
  const { store, getUserRef } = createStoreOf('u1');
  setAppStore(store);
  const refusal = { type: 'EXCEPTION_UNAUTHORIZED', message: 'No session' };

  const openCall = store.dispatch(fetchNetworkGet({ networkId: 'n1' }));
  answer(json(refusal, 401));
  await expect(openCall).rejects.toMatchObject(refusal);
  expect(getUserRef()).toBe('u1');

  const plain = fetchJson(get('/translations/v1.0'));
  answer(json(refusal, 401));
  await expect(plain).rejects.toMatchObject(refusal);
  expect(getUserRef()).toBeUndefined();
});
