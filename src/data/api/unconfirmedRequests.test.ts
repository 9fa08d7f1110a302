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

test.each<[string, () => unknown, boolean]>([
  ['immediately', () => {}, true],
  ['after another request', () => send(200, other()), true],
  ['after a proxy timeout', () => send(504), true],
  ['after a retry has succeeded', () => send(200), false],
  ['after the server has rejected it', () => send(400), false],
  ['after a similar record was deleted', () => send(200, del('/companies/v1.0/c1')), true],
  ['a day later', () => jest.setSystemTime(Date.now() + DAY), false],
  ['by the same user, after the session has expired', () => send(401).then(() => signIn('u1')), true],
  ['after the store was purged', () => store.dispatch(STORE_PURGE()) && signIn('u1'), true],
  ['by another user, after the session has expired', () => send(401).then(() => signIn('u2')), false],
  ['after signing out', () => store.dispatch(FETCH_ACCOUNT_LOGOUT_SUCCESS()), false],
])('recognizes whether a request is a retry when it is sent again %s', async (_, happen, isSame) => {
  const key = await send(undefined);
  expect(key).toEqual(expect.any(String));
  await happen();
  expect((await send(undefined)) === key).toBe(isSame);
});

const closeDialog = () => setOpenScreens(['page']);
const openNext = () => setOpenScreens(['page', 'next dialog']);
const elm = { title: 'Elm', organizationRef: 'pier' };
const readPage = (company: object = elm) =>
  send(200, get('/companies/v1.0'), { body: JSON.stringify({ companies: [company] }) });

test.each<[string, (() => unknown)[], boolean]>([
  ['the same form', [readPage], true],
  ['a new form, without a refetch', [closeDialog], true],
  ['a new form, with a refetch only before the first one closed', [readPage, closeDialog], true],
  ['a second form, which has stayed open since an earlier retry', [openNext, () => send(undefined), readPage], true],
  ['a new form, with a refetch after the first one closed', [closeDialog, readPage], false],
])('recognizes whether a request is a retry when it is sent from %s', async (_, steps, isSame) => {
  setOpenScreens(['page', 'dialog']);
  const key = await send(undefined);
  for (const step of steps) await step();
  expect((await send(200)) === key).toBe(isSame);
});

const write = (title: string) => () =>
  store.dispatch(DRAFT_SAVE({ draft: { key: 'd1', form: 'dialog', text: `{"title":"${title}"}`, date: Date.now() } }));

test.each<[string, object, () => unknown, boolean]>([
  ['the list contains the record', elm, () => {}, true],
  ['the list contains the record days later', elm, () => jest.setSystemTime(Date.now() + 3 * DAY), true],
  ['the list lacks the record', { ...elm, title: 'Oak' }, () => {}, false],
  ['only a record of another type has the same title', { title: 'Elm', ticketRef: 't1' }, () => {}, false],
  ['the form is still open', elm, () => markDraftInUse('d1'), false],
  ['the draft was edited since', elm, write('Elm Ltd'), false],
])('recognizes whether a sent draft is obsolete when %s', async (_, listed, happen, isOver) => {
  unmarkDraftInUse('d1');
  write('Elm')();
  const request = JSON.stringify({ company: elm });
  const sent = () =>
    postIdempotent('/companies/v1.0', JSON.parse(request), storeUnconfirmedRequest('c', request, { draft: 'd1' }));
  const key = await send(undefined, sent());
  happen();
  await readPage(listed);
  expect(store.getState().draftsReducers.drafts).toHaveLength(isOver ? 0 : 1);
  expect((await send(undefined, sent())) === key).toBe(!isOver);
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
  ['plainCall', fetchJson, true],
  ['plainCallDone', sendRequest, false],
])('treats a truncated response as lost only if the caller needs it: %s', async (_, call, isSame) => {
  const key = await send(200, other(), { call, body: '{"company":{"id"' });
  expect((await send(200, other())) === key).toBe(isSame);
});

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
