import { DAY } from '@/data/helpers/durations';
import { DRAFT_KEEP } from '@/data/store/actions/drafts';
import { FETCH_ACCOUNT_LOGOUT_SUCCESS, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { STORE_PURGE } from '@/data/store/defineSlice';
import { startPersistor } from '@/data/store/persistor';
import type { KeyValueStorage } from '@/platform/storage/types';
import { heldDrafts, noteScreens, startIntention } from './intentions';
import { plainCall, plainCallDone } from './plainCall';
import { type ApiRequest, del, get, postOnce } from './requests';
import { connectSession } from './session';
import { SilentError } from './silentError';

const keys: (string | undefined)[] = [];
let store: ReturnType<typeof createStore>;

beforeEach(() => {
  jest.useFakeTimers();
  keys.length = 0;
  noteScreens([]);
  start();
});

function start() {
  store = createStore();
  connectSession(store);
  signIn('u1');
}

const signIn = (userRef: string) => store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef } }));

/** Sends something that gets an answer with this status, or none. Gives the key that it had. */
async function send(
  status: number | undefined,
  request = postOnce('/companies/v1.0', { company: { title: 'Oak' } }),
  { call = plainCallDone, body = '{}' }: { call?: (sent: ApiRequest) => Promise<unknown>; body?: string } = {},
) {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, options) => {
    keys.push((options?.headers as Record<string, string> | undefined)?.['Idempotency-Key']);
    if (!status) throw new TypeError('Network request failed');
    return new Response(body, { status });
  });
  await call(request).catch(() => undefined);
  return keys.at(-1);
}

const other = () => postOnce('/companies/v1.0', { company: { title: 'Elm' } });

test.each<[string, () => unknown, boolean]>([
  ['at once', () => {}, true],
  ['after something else', () => send(200, other()), true],
  ['after a proxy gave up', () => send(504), true],
  ['after it went through', () => send(200), false],
  ['after a refusal', () => send(400), false],
  ['after something like it was deleted', () => send(200, del('/companies/v1.0/c1')), true],
  ['a day later', () => jest.setSystemTime(Date.now() + DAY), false],
  ['after the session has ended', () => send(401).then(() => signIn('u1')), true],
  ['after a purge', () => store.dispatch(STORE_PURGE()) && signIn('u1'), true],
  ['by somebody else, after the session has ended', () => send(401).then(() => signIn('u2')), false],
  ['after signing out', () => store.dispatch(FETCH_ACCOUNT_LOGOUT_SUCCESS()), false],
])('what got no answer and is sent again %s', async (_, happen, isSame) => {
  const key = await send(undefined);
  expect(key).toEqual(expect.any(String));
  await happen();
  expect((await send(undefined)) === key).toBe(isSame);
});

const closeDialog = () => noteScreens(['page']);
const openNext = () => noteScreens(['page', 'next dialog']);
const elm = { title: 'Elm', organizationRef: 'pier' };
const readPage = (company: object = elm) =>
  send(200, get('/companies/v1.0'), { body: JSON.stringify({ companies: [company] }) });

test.each<[string, (() => unknown)[], boolean]>([
  ['from the dialog that stayed open', [readPage], true],
  ['from the next dialog, unseen', [closeDialog], true],
  ['from the next dialog, before its sender could see anything', [readPage, closeDialog], true],
  ['from the next dialog, which has stayed open', [openNext, () => send(undefined), readPage], true],
  ['after its sender has seen how it ended', [closeDialog, readPage], false],
])('what got no answer is the same wish when it is sent again %s', async (_, steps, isSame) => {
  noteScreens(['page', 'dialog']);
  const key = await send(undefined);
  for (const step of steps) await step();
  expect((await send(200)) === key).toBe(isSame);
});

const write = (title: string) => () =>
  store.dispatch(DRAFT_KEEP({ draft: { key: 'd1', form: 'dialog', text: `{"title":"${title}"}`, date: Date.now() } }));

test.each<[string, object, () => unknown, boolean]>([
  ['once a list shows it', elm, () => {}, true],
  ['once a list shows it, days later', elm, () => jest.setSystemTime(Date.now() + 3 * DAY), true],
  ['not while the list lacks it', { ...elm, title: 'Oak' }, () => {}, false],
  ['not since something of another kind says the same', { title: 'Elm', ticketRef: 't1' }, () => {}, false],
  ['not while its dialog is open', elm, () => heldDrafts.add('d1'), false],
  ['not where its writer has gone on with it', elm, write('Elm Ltd'), false],
])('what was written and sent unheard is no draft any more %s', async (_, listed, happen, isOver) => {
  heldDrafts.clear();
  write('Elm')();
  const request = JSON.stringify({ company: elm });
  const sent = () => postOnce('/companies/v1.0', JSON.parse(request), startIntention('c', request, { draft: 'd1' }));
  const key = await send(undefined, sent());
  happen();
  await readPage(listed);
  expect(store.getState().draftsReducers.drafts).toHaveLength(isOver ? 0 : 1);
  expect((await send(undefined, sent())) === key).toBe(!isOver);
});

test('what fails after the same went through is nobody’s failure', async () => {
  let fail = () => {};
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    () =>
      new Promise((_, reject) => {
        fail = () => reject(new TypeError('Network request failed'));
      }),
  );
  const [first, failFirst] = [plainCallDone(other()), fail];
  await send(200, other());
  failFirst();
  await expect(first).rejects.toThrow(SilentError);
});

test('what is still on its way is not ended by closing its dialog', async () => {
  noteScreens(['page', 'dialog']);
  let answer = (_response: Response) => {};
  jest.spyOn(globalThis, 'fetch').mockImplementation((_, options) => {
    keys.push((options?.headers as Record<string, string> | undefined)?.['Idempotency-Key']);
    return new Promise((resolve) => (answer = resolve));
  });
  const sending = plainCallDone(other());
  const [key] = keys;
  closeDialog();
  const answerFirst = answer;
  await readPage();
  expect(await send(200, other())).toBe(key);
  answerFirst(new Response('{}'));
  await sending;
});

test.each([
  ['reads', plainCall, true],
  ['does not read', plainCallDone, false],
])('half an answer is a lost one to a call that %s it', async (_, call, isSame) => {
  const key = await send(200, other(), { call, body: '{"company":{"id"' });
  expect((await send(200, other())) === key).toBe(isSame);
});

test('what is on its way when the app ends goes on with the next start', async () => {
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
