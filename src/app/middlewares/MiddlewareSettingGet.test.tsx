import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationProp } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { AppState, Text } from 'react-native';
import { Provider } from 'react-redux';
import { fetchApi } from '@/data/api/fetchApi';
import { waitForResponses } from '@/data/api/lateResponsesForTests';
import { setAppStore } from '@/data/api/session';
import { tap } from '@/data/hooks/tapForTests';
import type { Settings } from '@/data/records/settings';
import { DRAFT_SAVE } from '@/data/store/actions/drafts';
import { FETCH_NETWORK_GET_SUCCESS } from '@/data/store/actions/network';
import {
  FETCH_ACCOUNT_LOGOUT_SUCCESS,
  FETCH_FAILURE_UNAUTHORIZED,
  FETCH_SETTINGS_GET_SUCCESS,
} from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import ModalApplicationWelcome from '@/features/session/modals/ModalApplicationWelcome';
import ModalAuthPopup from '@/features/session/modals/ModalAuthPopup';
import { broadcastToOtherTabs, subscribeToOtherTabs } from '@/platform/otherTabs';
import { MiddlewareSettingGet } from './MiddlewareSettingGet';

let arrive: (link: string) => void;
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@/platform/otherTabs', () => ({
  broadcastToOtherTabs: jest.fn(),
  subscribeToOtherTabs: jest.fn(() => () => undefined),
}));
jest.mock('@/platform/links', () => ({
  appLinkPrefix: 'workspace://',
  getInitialLink: async () => null,
  subscribeToLinks: (listener: typeof arrive) => {
    arrive = listener;
    return () => undefined;
  },
}));

const mira: Settings = { userRef: 'u1', user: { id: 'u1', name: 'Mira' }, privacyConsentDate: '2026-01-01' };

/** Session of the mock server, which accepts every sign-in link. */
let session: Settings | undefined;
const signIns: object[] = [];
let signInAnswer: Promise<void> | undefined;
global.fetch = jest.fn(async (url: string, { body = '{}' }: { body?: string } = {}) => {
  const response = (status: number, json: object = {}) => new Response(JSON.stringify(json), { status });
  if (url.endsWith('/auth/v1.0/signin')) {
    signIns.push(JSON.parse(body));
    await signInAnswer;
    session = mira;
  }
  if (url.endsWith('/settings/v1.0/terms')) session = { ...mira, termsConsentDate: '2026-01-02' };
  if (url.endsWith('/memberships/v1.3/my')) return response(200, { memberships: [], membershipRequests: [] });
  return session ? response(200, session) : response(401);
}) as never;

const Stack = createNativeStackNavigator();
let navigation: NativeStackNavigationProp<Record<string, object | undefined>>;

function Home() {
  navigation = useNavigation() as typeof navigation;
  return <Text>Home</Text>;
}

const returnToApp = async () => {
  act(() => {
    for (const [, tell] of jest.mocked(AppState.addEventListener).mock.calls)
      for (const appState of ['background', 'active'] as const) tell(appState);
  });
  await waitForResponses();
};
/** Waits until a new step accepts taps. */
const readStep = async (name: string) => {
  await screen.findByRole('button', { name });
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
};
const getRoutes = () => navigation.getState().routes.map(({ name }) => name);

function start() {
  // Suppress the warning about callbacks as screen parameters.
  jest.spyOn(console, 'warn').mockImplementation();
  AppState.currentState = 'active';
  session = undefined;
  signIns.length = 0;
  signInAnswer = undefined;
  const store = createStore();
  store.dispatch(FETCH_NETWORK_GET_SUCCESS({ payload: { network: { id: 'n1', title: 'Harbor' } as never } }));
  render(
    <Provider store={store}>
      <IntlProvider locale="en">
        <NavigationContainer>
          <MiddlewareSettingGet />
          <Stack.Navigator>
            <Stack.Screen name="TabsHome" component={Home} />
            <Stack.Screen name="ModalAuthPopup" component={ModalAuthPopup as never} />
            <Stack.Screen name="ModalApplicationWelcome" component={ModalApplicationWelcome as never} />
          </Stack.Navigator>
        </NavigationContainer>
      </IntlProvider>
    </Provider>,
  );
  return store;
}

test('starts the onboarding when the sign-in succeeds after its dialog was closed', async () => {
  const store = start();
  const onAuthSuccess = jest.fn();
  let response = () => {};
  signInAnswer = new Promise((resolve) => {
    response = resolve;
  });
  await act(async () => {
    navigation.navigate('ModalAuthPopup', {
      email: 'mira@example.com',
      token: 'abc',
      callbackOnAuthSuccess: onAuthSuccess,
    });
  });
  await act(async () => navigation.goBack());
  expect(getRoutes()).toEqual(['TabsHome']);
  await act(async () => response());
  await screen.findByRole('button', { name: 'Continue' });
  expect(store.getState().settingsReducers.settings.userRef).toBe('u1');
  expect(getRoutes()).toEqual(['TabsHome', 'ModalApplicationWelcome']);
  expect(onAuthSuccess).not.toHaveBeenCalled();
});

test('signs in with a link while the sign-in dialog is open, and runs the pending action once after the onboarding', async () => {
  const store = start();
  const onAuthSuccess = jest.fn();
  await act(async () => navigation.navigate('ModalAuthPopup', { callbackOnAuthSuccess: onAuthSuccess }));
  await returnToApp();
  await act(async () => arrive('workspace://suite/chats'));
  expect(signIns).toEqual([]);

  await act(async () => arrive('workspace://suite/login?email=mira%40example.com&token=abc&networkId=other'));
  expect(signIns).toEqual([expect.objectContaining({ email: 'mira@example.com', token: 'abc', networkId: 'n1' })]);
  await readStep('Continue');
  expect(getRoutes()).toEqual(['TabsHome', 'ModalApplicationWelcome']);

  await tap('Continue');
  await returnToApp();
  expect(getRoutes()).toEqual(['TabsHome', 'ModalApplicationWelcome']);
  expect(onAuthSuccess).not.toHaveBeenCalled();
  await readStep('Done');
  await tap('Done');
  await act(() => new Promise(requestAnimationFrame));
  expect(getRoutes()).toEqual(['TabsHome']);
  expect(onAuthSuccess).toHaveBeenCalledTimes(1);
  expect(store.getState().settingsReducers.onboardingSuccess).toBe(true);
});

test('restores the signed-in user after a reconnect when the first request has failed', async () => {
  jest.mocked(global.fetch).mockRejectedValueOnce(new TypeError('Network request failed'));
  const store = start();
  session = { ...mira, termsConsentDate: '2026-01-02' };
  const getUserRef = () => store.getState().settingsReducers.settings.userRef;
  await waitForResponses();
  expect(getUserRef()).toBeUndefined();
  await fetchApi('/mobile/v1.0/version');
  await waitForResponses();
  expect(getUserRef()).toBe('u1');
});

test.each([
  ['deletes drafts if the user has signed out', FETCH_ACCOUNT_LOGOUT_SUCCESS(), []],
  [
    'keeps drafts if the session has expired',
    FETCH_FAILURE_UNAUTHORIZED(),
    [expect.objectContaining({ text: 'At length' })],
  ],
])('when the session ends in another tab, %s', async (_, end, waiting) => {
  const signedIn = FETCH_SETTINGS_GET_SUCCESS({ payload: mira });
  const other = start();
  act(() => void other.dispatch(signedIn));
  act(() => void other.dispatch(end));
  const told = jest.mocked(broadcastToOtherTabs).mock.lastCall![0];
  screen.unmount();

  const store = start();
  setAppStore(store);
  await waitForResponses();
  act(() => void store.dispatch(signedIn));
  const draft = { key: 'k1', form: 'dialog', userRef: 'u1', text: 'At length', date: Date.now() };
  act(() => void store.dispatch(DRAFT_SAVE({ draft })));
  act(() => void jest.mocked(subscribeToOtherTabs).mock.lastCall![0](told));
  await waitForResponses();
  expect(store.getState().settingsReducers.settings).toEqual({});
  expect(store.getState().draftsReducers.drafts).toEqual(waiting);
});
