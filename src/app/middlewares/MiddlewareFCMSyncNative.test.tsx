import { act, render } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { waitForResponses } from '@/data/api/lateResponsesForTests';
import { MINUTE } from '@/data/dates/durations';
import { FETCH_NETWORK_GET_SUCCESS } from '@/data/store/actions/network';
import { FETCH_FAILURE_UNAUTHORIZED, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import type { PushMessage, PushToken } from '@/platform/pushMessages/types';
import { MiddlewareFCMSyncNative } from './MiddlewareFCMSyncNative';

const mockPhone = {
  push: (_: PushMessage) => {},
  changeToken: (_: PushToken) => {},
  shown: [] as (string | undefined)[],
};
jest.mock('@/platform/pushMessages', () => ({
  enableForegroundNotifications: async () => undefined,
  requestPushToken: async () => ({ deviceToken: 'first', firebaseProjectId: 'p' }),
  showPushAsNotification: async ({ notification }: PushMessage) => mockPhone.shown.push(notification?.title),
  subscribeToPushes: (listener: never) => {
    mockPhone.push = listener;
    return () => undefined;
  },
  subscribeToPushTokens: (listener: never) => {
    mockPhone.changeToken = listener;
    return () => undefined;
  },
}));

const requests: string[] = [];
const server = { status: 200 };
global.fetch = async (address, options) => {
  const { deviceToken } = JSON.parse(String(options?.body ?? '{}'));
  requests.push([String(address).split('/api')[1], deviceToken].join(' ').trim());
  return new Response('{"badges":[]}', { status: server.status });
};

const signIn = (userRef: string) =>
  FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef, privacyConsentDate: 'x', termsConsentDate: 'x' } });

async function start() {
  requests.length = 0;
  const store = createStore();
  store.dispatch(FETCH_NETWORK_GET_SUCCESS({ payload: { network: { id: 'n1' } as never } }));
  render(
    <Provider store={store}>
      <IntlProvider locale="en">
        <MiddlewareFCMSyncNative />
      </IntlProvider>
    </Provider>,
  );
  const run = async (work: () => unknown) => {
    requests.length = 0;
    mockPhone.shown = [];
    await act(async () => void work());
    await waitForResponses();
    return requests;
  };
  return { store, run };
}

test('sends the device token after each sign-in and when it changes, but not while signed out', async () => {
  const { store, run } = await start();
  const path = '/push_notifications/v1.0/device_token';
  expect(requests).toEqual([]);
  expect(await run(() => store.dispatch(signIn('ann')))).toEqual([`${path} first`]);
  expect(await run(() => mockPhone.changeToken({ deviceToken: 'second', firebaseProjectId: 'p' }))).toEqual([
    `${path} second`,
  ]);
  expect(await run(() => store.dispatch(signIn('bob')))).toEqual([`${path} first`]);
  await run(() => store.dispatch(FETCH_FAILURE_UNAUTHORIZED()));
  expect(await run(() => mockPhone.changeToken({ deviceToken: 'third', firebaseProjectId: 'p' }))).toEqual([]);
});

test('sends the device token again after a server error', async () => {
  jest.useFakeTimers();
  const { store, run } = await start();
  server.status = 503;
  await run(() => store.dispatch(signIn('ann')));
  server.status = 200;
  const wait = () => run(() => jest.advanceTimersByTime(MINUTE));
  expect(await wait()).toEqual(['/push_notifications/v1.0/device_token first']);
  expect(await wait()).toEqual([]);
  jest.useRealTimers();
});

test.each([
  ['NOTIFICATION_PUSH', ['/badges/v1.0?networkRef=n1']],
  ['CHAT_MESSAGE_PUSH', []],
  [FETCH_FAILURE_UNAUTHORIZED.type, []],
  [undefined, []],
])('shows a push of type %s, and refetches %j', async (type, expected) => {
  const { store, run } = await start();
  await run(() => store.dispatch(signIn('ann')));
  const push = { data: { action: JSON.stringify({ type }) }, notification: { title: 'News' } };
  expect(await run(() => mockPhone.push(push))).toEqual(expected);
  expect(mockPhone.shown).toEqual(['News']);
  expect(store.getState().settingsReducers.settings.userRef).toBe('ann');
  await run(() => mockPhone.push({ data: push.data }));
  expect(mockPhone.shown).toEqual([]);
});
