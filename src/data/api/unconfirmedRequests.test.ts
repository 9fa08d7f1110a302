import { DAY } from '@/data/dates/durations';
import { DRAFT_SAVE } from '@/data/store/actions/drafts';
import { FETCH_ACCOUNT_LOGOUT_SUCCESS, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { STORE_PURGE } from '@/data/store/defineSlice';
import { startPersistor } from '@/data/store/persistor';
import type { KeyValueStorage } from '@/platform/storage/types';
import { markDraftInUse, unmarkDraftInUse } from './draftsInUse';
import { fetchJson, sendRequest } from './fetchJson';
import { type ApiRequest, del, get, postIdempotent } from './requests';
import { setAppStore } from './session';
import { SilentError } from './silentError';
import { setOpenScreens, storeUnconfirmedRequest } from './unconfirmedRequests';

const keys: (string | undefined)[] = [];
let store: ReturnType<typeof createStore>;

beforeEach(() => {
  jest.useFakeTimers();
  keys.length = 0;
  setOpenScreens([]);
  start();
});

function start() {
  store = createStore();
  setAppStore(store);
  signIn('u1');
}

const signIn = (userRef: string) => store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef } }));

/** Sends a request, and responds with this status, or not at all if it is undefined. Returns the idempotency key. */
async function send(
  status: number | undefined,
  request = postIdempotent('/companies/v1.0', { company: { title: 'Oak' } }),
  { call = sendRequest, body = '{}' }: { call?: (sent: ApiRequest) => Promise<unknown>; body?: string } = {},
) {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, options) => {
    keys.push((options?.headers as Record<string, string> | undefined)?.['Idempotency-Key']);
    if (!status) throw new TypeError('Network request failed');
    return new Response(body, { status });
  });
  await call(request).catch(() => undefined);
  return keys.at(-1);
}

const other = () => postIdempotent('/companies/v1.0', { company: { title: 'Elm' } });

test.each<[string, () => unknown]>([
  ['immediately', () => {}],
  ['after another request', () => send(200, other())],
  ['after a proxy timeout', () => send(504)],
  ['after a similar record was deleted', () => send(200, del('/companies/v1.0/c1'))],
  ['by the same user, after the session has expired', () => send(401).then(() => signIn('u1'))],
  ['after the store was purged', () => store.dispatch(STORE_PURGE()) && signIn('u1')],
])('reuses the idempotency key when an unconfirmed request is sent again %s', async (_, happen) => {
  const key = await send(undefined);
  expect(key).toEqual(expect.any(String));
  await happen();
  expect(await send(undefined)).toBe(key);
});

test.each<[string, () => unknown]>([
  ['after a retry has succeeded', () => send(200)],
  ['after the server has rejected it', () => send(400)],
  ['a day later', () => jest.setSystemTime(Date.now() + DAY)],
  ['by another user, after the session has expired', () => send(401).then(() => signIn('u2'))],
  ['after signing out', () => store.dispatch(FETCH_ACCOUNT_LOGOUT_SUCCESS())],
])('uses a new idempotency key when a request is sent again %s', async (_, happen) => {
  const key = await send(undefined);
  await happen();
  expect(await send(undefined)).not.toBe(key);
});

const closeDialog = () => setOpenScreens(['page']);
const openNext = () => setOpenScreens(['page', 'next dialog']);
const elm = { title: 'Elm', organizationRef: 'pier' };
const readPage = (company: object = elm) =>
  send(200, get('/companies/v1.0'), { body: JSON.stringify({ companies: [company] }) });

test.each<[string, (() => unknown)[]]>([
  ['the same form', [readPage]],
  ['a new form, without a refetch', [closeDialog]],
  ['a new form, with a refetch only before the first one closed', [readPage, closeDialog]],
  ['a second form, which has stayed open since an earlier retry', [openNext, () => send(undefined), readPage]],
])('reuses the idempotency key when an unconfirmed request is sent again from %s', async (_, steps) => {
  setOpenScreens(['page', 'dialog']);
  const key = await send(undefined);
  for (const step of steps) await step();
  expect(await send(200)).toBe(key);
});

test('uses a new idempotency key in a new form if the page was refetched after the first form closed', async () => {
  setOpenScreens(['page', 'dialog']);
  const key = await send(undefined);
  closeDialog();
  await readPage();
  expect(await send(200)).not.toBe(key);
});

test('reuses the idempotency key of a request that was sent again during the refetch', async () => {
  setOpenScreens(['page', 'dialog']);
  const key = await send(undefined);
  closeDialog();
  let respond = (_response: Response) => {};
  jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise((resolve) => (respond = resolve)));
  const refetch = sendRequest(get('/companies/v1.0'));
  openNext();
  await send(undefined);
  respond(new Response('{}'));
  await refetch;
  expect(await send(200)).toBe(key);
});

const write = (title: string) => () =>
  store.dispatch(DRAFT_SAVE({ draft: { key: 'd1', form: 'dialog', text: `{"title":"${title}"}`, date: Date.now() } }));

/** Sends a draft whose response is lost, and then refetches the list. Returns whether the draft was deleted. */
async function isDraftDeleted(listed: object, happen: () => unknown) {
  unmarkDraftInUse('d1');
  write('Elm')();
  const request = JSON.stringify({ company: elm });
  const sent = () =>
    postIdempotent('/companies/v1.0', JSON.parse(request), storeUnconfirmedRequest('c', request, { draft: 'd1' }));
  const key = await send(undefined, sent());
  happen();
  await readPage(listed);
  const isDeleted = store.getState().draftsReducers.drafts.length === 0;
  expect((await send(undefined, sent())) === key).toBe(!isDeleted);
  return isDeleted;
}

test.each<[string, () => unknown]>([
  ['immediately', () => {}],
  ['days later', () => jest.setSystemTime(Date.now() + 3 * DAY)],
])('deletes the draft of a record when the refetched list contains the record %s', async (_, happen) => {
  expect(await isDraftDeleted(elm, happen)).toBe(true);
});

test.each<[string, object, () => unknown]>([
  ['the refetched list lacks its record', { ...elm, title: 'Oak' }, () => {}],
  ['only a record of another type has the same title', { title: 'Elm', ticketRef: 't1' }, () => {}],
  ['a record of the refetched list has only its location in common', { organizationRef: 'pier' }, () => {}],
  ['its form is still open', elm, () => markDraftInUse('d1')],
  ['its form was opened again during the refetch', elm, () => Promise.resolve('d1').then(markDraftInUse)],
  ['it was edited since it was sent', elm, write('Elm Ltd')],
])('keeps a sent draft when %s', async (_, listed, happen) => {
  expect(await isDraftDeleted(listed, happen)).toBe(false);
});

test('ignores the failure of a request when its retry has succeeded', async () => {
  let fail = () => {};
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    () =>
      new Promise((_, reject) => {
        fail = () => reject(new TypeError('Network request failed'));
      }),
  );
  const [first, failFirst] = [sendRequest(other()), fail];
  await send(200, other());
  failFirst();
  await expect(first).rejects.toThrow(SilentError);
});

test('reuses the idempotency key of a request in flight when its form has closed', async () => {
  setOpenScreens(['page', 'dialog']);
  let answer = (_response: Response) => {};
  jest.spyOn(globalThis, 'fetch').mockImplementation((_, options) => {
    keys.push((options?.headers as Record<string, string> | undefined)?.['Idempotency-Key']);
    return new Promise((resolve) => (answer = resolve));
  });
  const sending = sendRequest(other());
  const [key] = keys;
  closeDialog();
  const answerFirst = answer;
  await readPage();
  expect(await send(200, other())).toBe(key);
  answerFirst(new Response('{}'));
  await sending;
});

test.each([
  ['fetchJson', fetchJson, true],
  ['sendRequest', sendRequest, false],
])(
  'reuses the idempotency key after a truncated response only if the caller reads the body: %s',
  async (_, call, isSame) => {
    const key = await send(200, other(), { call, body: '{"company":{"id"' });
    expect((await send(200, other())) === key).toBe(isSame);
  },
);

test('reuses the idempotency key of an unconfirmed request when the app has restarted', async () => {
  const entries: Record<string, string | undefined> = {};
  const storage: KeyValueStorage = {
    getItems: async (names) => names.map((name) => entries[name]),
    setItems: async (texts) => void Object.assign(entries, texts),
  };
  await startPersistor(store, storage);
  await send(undefined);
  await send(200);
  const key = await send(undefined);
  start();
  await startPersistor(store, storage);
  expect(await send(200)).toBe(key);
});
