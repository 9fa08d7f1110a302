import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { Switch, TextInput } from 'react-native';
import { Provider } from 'react-redux';
import { waitForResponses } from '@/data/api/lateResponsesForTests';
import { setAppStore } from '@/data/api/session';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { DAY, HOUR } from '@/data/dates/durations';
import { useAutosavedText } from '@/data/hooks/useAutosavedText';
import { useAutosaveFields } from '@/data/hooks/useAutosaveFields';
import type { Company } from '@/data/records/company';
import {
  FETCH_ACCOUNT_LOGOUT_SUCCESS,
  FETCH_FAILURE_UNAUTHORIZED,
  FETCH_SETTINGS_GET_SUCCESS,
} from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { useAppSelector } from '@/data/store/hooks';
import { type Persistor, startPersistor } from '@/data/store/persistor';
import { mockAppState, setAppState } from '@/platform/appState/forTests';
import { showAlert } from '@/platform/dialogs';
import type { KeyValueStorage } from '@/platform/storage/types';
import { MiddlewareUnsavedFields } from './MiddlewareUnsavedFields';

jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));

/** The record on the mock server. */
let company: Company;
/** Notes that the server has received. */
let saved: unknown[];
/** Status of the next responses; 0 for a network error. */
let status: number;
/** Whether the server processes requests, although their responses get lost. */
let isDeaf: boolean;
/** Whether the server fails to save a record, although it works otherwise. */
let isFailing: (record: Company) => boolean;
/** Responds to the PUT requests in flight. Undefined if the server responds at once. */
let respond: (() => void)[] | undefined;
let entries: Record<string, string | undefined>;
let store: ReturnType<typeof createStore>;
let persistor: Persistor;

const switches = ['billMembersCredits', 'billMembersEvent'] as const;

function CompanyPage() {
  const record: Partial<Company> & { id: string } = useAppSelector(
    ({ companiesReducers }) => companiesReducers.companies[0],
  ) ?? { id: 'oak' };
  const { onChange, ...field } = useAutosavedText('company', record, 'notes', 'Notes');
  const change = useAutosaveFields<Company>('company', 'oak', 'Pay with Invoice');
  return (
    <>
      <TextInput {...field} testID="notes" onChangeText={onChange} />
      {switches.map((name) => (
        <Switch key={name} testID={name} value={record[name]} onValueChange={(value) => change({ [name]: value })} />
      ))}
    </>
  );
}

const createPage = (isOpen: boolean) => (
  <Provider store={store}>
    <IntlProvider locale="en">
      <MiddlewareUnsavedFields />
      {isOpen && <CompanyPage />}
    </IntlProvider>
  </Provider>
);
const storage: KeyValueStorage = {
  getItems: async (names) => names.map((name) => entries[name]),
  setItems: async (texts) => void Object.assign(entries, texts),
};
const run = async (step: () => unknown) => {
  act(() => void step());
  await waitForResponses();
};
const signIn = (userRef: string) => run(() => store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef } })));
/** Starts the app with the persisted state. */
async function startApp(isOpen = true) {
  store = createStore();
  setAppStore(store);
  persistor = await startPersistor(store, storage);
  await signIn('ann');
  render(createPage(isOpen));
  await waitForResponses();
}
const openPage = (isOpen: boolean) => run(() => screen.rerender(createPage(isOpen)));
const type = (text: string) => run(() => fireEvent.changeText(screen.getByTestId('notes'), text));
const leave = () => run(() => fireEvent(screen.getByTestId('notes'), 'blur'));
const read = () => screen.getByTestId('notes').props.value;
const isRefused = () => !screen.getByTestId('notes').props.isValid;
const turn = (name: (typeof switches)[number], isOn: boolean) =>
  run(() => fireEvent(screen.getByTestId(name), 'valueChange', isOn));
const isOn = (name: (typeof switches)[number]) => screen.getByTestId(name).props.value;
/** Any response shows that the connection is back. */
const reconnect = (nextStatus = 200) =>
  run(() => {
    status = nextStatus;
    store.dispatch(fetchCompanyGet({ companyId: 'oak' }));
  });

beforeEach(async () => {
  jest.useFakeTimers();
  company = { id: 'oak', organizationRef: 'pier', title: 'Oak', notes: 'old' } as Company;
  saved = [];
  entries = {};
  status = 200;
  isDeaf = false;
  isFailing = () => false;
  respond = undefined;
  mockAppState();
  jest.mocked(showAlert).mockClear();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, { method, body } = {}) => {
    if (method === 'PUT' && respond) await new Promise<void>((resolve) => respond?.push(resolve));
    if (method === 'PUT' && isFailing(JSON.parse(String(body)).company)) return new Response('{}', { status: 500 });
    if (method === 'PUT' && (status === 200 || isDeaf)) {
      company = JSON.parse(String(body)).company;
      saved.push(company.notes);
    }
    if (!status && (method === 'PUT' || !isDeaf)) throw new TypeError('Network request failed');
    return new Response(JSON.stringify({ company }), { status: method === 'PUT' && status ? status : 200 });
  });
  await startApp();
  await reconnect();
});

test.each<[string, () => unknown]>([
  ['the field', leave],
  ['the page', () => openPage(false)],
  ['the app', () => run(() => setAppState('background'))],
])('saves a text once when the user leaves %s', async (_, leaveIt) => {
  await type('slip');
  await type('old');
  await leaveIt();
  await openPage(true);
  await type('new');
  expect(saved).toEqual([]);
  await leaveIt();
  await openPage(false);
  expect(saved).toEqual(['new']);
  await openPage(true);
  expect(read()).toBe('new');
});

test('saves a change only once it is stored on the device, because an earlier one would be repeated after a restart', async () => {
  let finishWriting = () => {};
  const writing = new Promise<void>((resolve) => {
    finishWriting = resolve;
  });
  jest.spyOn(storage, 'setItems').mockReturnValueOnce(writing);
  await turn('billMembersEvent', true);
  expect(company.billMembersEvent).toBeUndefined();
  await run(finishWriting);
  expect(company.billMembersEvent).toBe(true);
});

test('warns once while offline, and saves all changes after a reconnect, even on another page', async () => {
  status = 0;
  await turn('billMembersEvent', true);
  await turn('billMembersEvent', false);
  await turn('billMembersCredits', true);
  await type('new');
  await openPage(false);
  expect(showAlert).toHaveBeenCalledTimes(1);
  await openPage(true);
  expect(read()).toBe('new');
  await openPage(false);
  await reconnect();
  expect(company).toMatchObject({ billMembersCredits: true, notes: 'new' });
  expect(showAlert).toHaveBeenCalledTimes(1);

  status = 0;
  await openPage(true);
  await turn('billMembersCredits', false);
  expect(showAlert).toHaveBeenCalledTimes(2);
});

test('saves other changes although the server fails to save one of them', async () => {
  isFailing = ({ notes }) => notes === 'crash';
  await type('crash');
  await leave();
  await turn('billMembersEvent', true);
  expect(company).toMatchObject({ billMembersEvent: true, notes: 'old' });
  expect(store.getState().draftsReducers.fields).toMatchObject([{ value: 'crash' }]);
  expect(showAlert).toHaveBeenCalledTimes(1);
});

test('stores an unsaved text only once when its request is retried', async () => {
  status = 503;
  await type('new');
  await leave();
  await run(() => jest.advanceTimersByTimeAsync(HOUR));
  expect(jest.mocked(fetch).mock.calls.length).toBeGreaterThan(4);
  expect(store.getState().draftsReducers.fields).toMatchObject([{ value: 'new' }]);
  expect(store.getState().unconfirmedRequestsReducers.unconfirmedRequests).toHaveLength(1);
});

test('saves a text after a restart when the app was closed while typing', async () => {
  await type('new');
  await persistor.flush();
  screen.unmount();
  await startApp(false);
  expect(saved).toEqual(['new']);
});

test('keeps a rejected text in the field, marks it as invalid, and retries only after the user has left the field again', async () => {
  status = 403;
  await type('new');
  await leave();
  expect(showAlert).toHaveBeenCalledTimes(1);
  await openPage(false);
  await openPage(true);
  await reconnect();
  expect(read()).toBe('new');
  expect(saved).toEqual([]);
  expect(isRefused()).toBe(true);
  await leave();
  expect(saved).toEqual(['new']);
  expect(isRefused()).toBe(false);
});

test('marks a field as valid when the user reverts a rejected text', async () => {
  status = 403;
  await type('new');
  await leave();
  await type('old');
  await leave();
  expect(isRefused()).toBe(false);
  expect(showAlert).toHaveBeenCalledTimes(1);
});

test('marks a rejected text as valid when another user has saved the same text', async () => {
  status = 403;
  await type('new');
  await leave();
  company = { ...company, notes: 'new' };
  await reconnect();
  expect(read()).toBe('new');
  expect(isRefused()).toBe(false);
});

test('merges the text with changes that another user has made in the meantime', async () => {
  await type('mine');
  company = { ...company, notes: 'theirs' };
  await leave();
  expect(company.notes).toBe('theirs\nmine');
  expect(read()).toBe('theirs\nmine');
  expect(showAlert).toHaveBeenCalledWith({
    title: 'Notes',
    text: 'The text you were editing was changed in the meantime. It now contains both versions.',
  });
});

test("does not merge a text with the user's own earlier version whose response was lost", async () => {
  status = 0;
  isDeaf = true;
  await type('a slip');
  await leave();
  await type('old');
  isDeaf = false;
  await reconnect();
  expect(company.notes).toBe('a slip');
  await leave();
  expect(company.notes).toBe('old');
  expect(saved).toEqual(['a slip', 'a slip', 'old']);
});

test('saves a text after the session has expired only when the same user signs in again', async () => {
  status = 0;
  await type('between us');
  await leave();
  await run(() => store.dispatch(FETCH_FAILURE_UNAUTHORIZED()));
  expect(read()).toBe('');
  status = 200;
  await signIn('ann');
  expect(saved).toEqual(['between us']);

  status = 0;
  await type('and more');
  await run(() => store.dispatch(FETCH_FAILURE_UNAUTHORIZED()));
  status = 200;
  await signIn('bob');
  expect(read()).not.toBe('and more');
  expect(saved).toEqual(['between us']);
});

test('saves a text after the next sign-in if the server rejected it because the session had expired', async () => {
  status = 403;
  await type('new');
  await leave();
  await run(() => store.dispatch(FETCH_FAILURE_UNAUTHORIZED()));
  status = 200;
  await signIn('ann');
  expect(saved).toEqual(['new']);
});

test('updates switches immediately, and sends later changes together once the request in flight has finished', async () => {
  respond = [];
  await turn('billMembersCredits', true);
  await turn('billMembersCredits', false);
  await turn('billMembersCredits', true);
  await turn('billMembersCredits', false);
  await turn('billMembersEvent', true);
  expect(switches.map(isOn)).toEqual([false, true]);
  await run(respond[0]!);
  expect(company).toMatchObject({ billMembersCredits: true });
  expect(switches.map(isOn)).toEqual([false, true]);
  await run(respond[1]!);
  expect(company).toMatchObject({ billMembersCredits: false, billMembersEvent: true });
  expect(respond).toHaveLength(2);
});

test('saves the changed value of a switch after a restart, but rolls it back with an alert if it is days old', async () => {
  for (const days of [0, 2]) {
    status = 0;
    await turn('billMembersEvent', days === 0);
    await persistor.flush();
    screen.unmount();
    await jest.advanceTimersByTimeAsync(days * DAY);
    status = 200;
    jest.mocked(showAlert).mockClear();
    await startApp();
    expect(company.billMembersEvent).toBe(true);
    expect(isOn('billMembersEvent')).toBe(true);
    const alert = { title: 'Pay with Invoice', text: 'Something went wrong. Try again.' };
    expect(jest.mocked(showAlert).mock.calls).toEqual(days === 0 ? [] : [[alert]]);
  }
});

test('rolls back a switch and shows an alert when the server rejects the change', async () => {
  status = 403;
  await turn('billMembersEvent', true);
  expect(isOn('billMembersEvent')).toBeFalsy();
  expect(showAlert).toHaveBeenCalledTimes(1);
});

test('shows one alert when the server rejects several switches with the same label', async () => {
  status = 0;
  for (const name of switches) await turn(name, true);
  jest.mocked(showAlert).mockClear();
  await reconnect(403);
  expect(switches.map(isOn)).toEqual([false, false]);
  expect(showAlert).toHaveBeenCalledTimes(1);
});

test("does not save a user's remaining changes as the next user when they sign out in the meantime", async () => {
  status = 0;
  for (const name of switches) await turn(name, true);
  respond = [];
  await reconnect(403);
  await run(respond[0]!);
  await run(() => store.dispatch(FETCH_ACCOUNT_LOGOUT_SUCCESS()));
  await signIn('bob');
  status = 200;
  await run(respond[1]!);
  expect(respond).toHaveLength(2);
});

test("does not retry a save as the next user when its response gets lost after the user's sign-out", async () => {
  respond = [];
  await type('mine');
  await leave();
  await run(() => store.dispatch(FETCH_ACCOUNT_LOGOUT_SUCCESS()));
  await signIn('bob');
  status = 0;
  isDeaf = true;
  await run(respond[0]!);
  expect(respond).toHaveLength(1);
});

test('saves the latest text even if the server rejects the one before', async () => {
  respond = [];
  await type('first');
  await leave();
  await type('second');
  await leave();
  status = 403;
  await run(respond[0]!);
  status = 200;
  await run(respond[1]!);
  expect(saved).toEqual(['second']);
  expect(isRefused()).toBe(false);
});

test('reports no conflict when the user edits a text again while it is being saved', async () => {
  respond = [];
  await type('first');
  await leave();
  await type('first and second');
  await leave();
  await run(respond[0]!);
  await run(respond[1]!);
  expect(saved).toEqual(['first', 'first and second']);
  expect(showAlert).not.toHaveBeenCalled();
});
