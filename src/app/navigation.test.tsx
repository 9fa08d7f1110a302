import {
  type NavigationContainerRef,
  type ParamListBase,
  useNavigation as useLibraryNavigation,
} from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { tap } from '@/data/hooks/tapForTests';
import { FETCH_NETWORK_GET_SUCCESS } from '@/data/store/actions/network';
import {
  FETCH_FAILURE_UNAUTHORIZED,
  FETCH_SETTINGS_GET_FAILURE,
  FETCH_SETTINGS_GET_SUCCESS,
} from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { buildSettings } from '@/platform/buildSettings';
import { activeKiosk } from '@/ui/navigation/activeKiosk';
import { navigateHref } from '@/ui/navigation/navigateHref';
import { NavigationContainerNative } from './NavigationContainerNative';
import { RootsNative } from './roots/RootsNative';

const mockLinks: { initial: string | null; arrive: (link: string) => void } = {
  initial: null,
  arrive: () => undefined,
};

jest.mock('expo-video', () => ({}));
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@/platform/storage', () => ({ storage: {} }));
jest.mock('@/platform/links', () => ({
  appLinkPrefix: 'workspace://',
  getInitialLink: async () => mockLinks.initial,
  subscribeToLinks: (listener: (link: string) => void) => {
    mockLinks.arrive = listener;
    return () => undefined;
  },
}));
const mockLogAppEvent = jest.fn();
jest.mock('@/platform/appAnalytics', () => ({ logAppEvent: (...event: unknown[]) => mockLogAppEvent(...event) }));
jest.mock('@/features/kiosks/routes', () => ({
  kiosks: { RootVisitorDisplayNative: { name: 'Welcome', page: { component: MockWelcome }, modals: {} } },
}));

function MockWelcome({ route }: { route: { params?: { organizationId?: string } } }) {
  if (route.params?.organizationId === 'broken') throw new Error('Broken');
  return <Text>{JSON.stringify(route.params)}</Text>;
}

let navigation: NavigationContainerRef<ParamListBase>;

function Probe() {
  navigation = useLibraryNavigation() as unknown as typeof navigation;
  return null;
}

const store = createStore();
store.dispatch(FETCH_NETWORK_GET_SUCCESS({ payload: { network: { id: 'n1' } as never } }));
store.dispatch(FETCH_SETTINGS_GET_FAILURE());

/** The app mounts its screens some time after the navigation container. */
function App({ isThroughGates = true }) {
  return (
    <Provider store={store}>
      <IntlProvider locale="en">
        <NavigationContainerNative>
          <Probe />
          {isThroughGates && <RootsNative />}
        </NavigationContainerNative>
      </IntlProvider>
    </Provider>
  );
}

const start = async (props?: { isThroughGates: boolean }) => {
  const app = render(<App {...props} />);
  await act(async () => undefined);
  return app;
};
const open = (href: string) => act(async () => navigateHref({ href, navigation }));
const getShown = () => navigation.getCurrentRoute();

// Pages stay in their loading state.
global.fetch = () => new Promise(() => undefined);
// Don't run animations after a test has finished.
jest.useFakeTimers();

beforeEach(() => {
  mockLinks.initial = null;
  activeKiosk.set(null);
});

test('opens a new page for another record, but keeps the page when only filters change', async () => {
  await start();
  await open('/suite/profile/ann');
  const ann = getShown();
  await open('/suite/profile/bob?tab=a&x=1');
  const bob = getShown();
  expect(bob?.key).not.toBe(ann?.key);
  await open('/suite/profile/bob?tab=b');
  expect(getShown()).toMatchObject({ key: bob?.key, params: { userId: 'bob', tab: 'b' } });
  expect(getShown()?.params).not.toHaveProperty('x');
  act(() => navigation.goBack());
  expect(getShown()?.key).toBe(ann?.key);

  // Only count a screen view if the page pattern changes.
  const name = '/suite/profile/:userId';
  expect(mockLogAppEvent.mock.calls).toEqual([['screen_view', { screen_name: name, screen_class: name }]]);
});

test.each([true, false])(
  'starts at the page of the initial link (screens mounted immediately: %s)',
  async (isThroughGates) => {
    mockLinks.initial = 'workspace://suite/chats/ann';
    const app = await start({ isThroughGates });
    app.rerender(<App />);
    await screen.findAllByText('Log In Required');
    expect(getShown()).toMatchObject({ name: '/suite/chats/:userId', params: { userId: 'ann' } });
    act(() => navigation.goBack());
    expect(getShown()?.name).toBe('/suite/chats');
  },
);

test('opens a link after the screens are mounted', async () => {
  const app = await start({ isThroughGates: false });
  await act(async () => mockLinks.arrive('workspace://suite/chats/ann'));
  app.rerender(<App />);
  await act(async () => undefined);
  expect(getShown()).toMatchObject({ name: '/suite/chats/:userId' });
  await act(async () => mockLinks.arrive('workspace://suite/chats/bob'));
  expect(getShown()).toMatchObject({ params: { userId: 'bob' } });
  await act(async () => mockLinks.arrive('workspace://suite/login?token=1'));
  expect(getShown()).toMatchObject({ params: { userId: 'bob' } });
});

test('returns to the post when the user goes back from a page that the post links to', async () => {
  jest.replaceProperty(buildSettings, 'associatedDomains', ['work.example']);
  await start();
  await open('/suite/organizations/5/feed/activities/7');
  await open('https://work.example/suite/organizations/5/events/9');
  expect(getShown()).toMatchObject({ params: { organizationId: '5', eventId: '9' } });
  act(() => navigation.goBack());
  expect(getShown()).toMatchObject({ params: { activityId: '7' } });
});

test('opens deep links in their own tab, above its first page', async () => {
  await start();
  await open('/suite/organizations/5/rooms');
  await open('/suite/account');
  await open('/suite/account/orders');
  for (const [link, first] of [
    ['organizations/5/events', '/suite/organizations'],
    ['profile/ann', '/suite/organizations'],
    ['chats/ann', '/suite/chats'],
  ]) {
    await act(async () => mockLinks.arrive(`workspace://suite/${link}`));
    const page = getShown();
    await act(async () => mockLinks.arrive(`workspace://suite/${link}`));
    expect(getShown()?.key).toBe(page?.key);
    act(() => navigation.goBack());
    expect(getShown()?.name).toBe(first);
  }
});

test('closes modal screens but keeps the tabs when the session expires', async () => {
  const signIn = (userRef: string) => store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef } }));
  signIn('u1');
  await start();
  await open('/suite/account/orders');
  for (const end of [FETCH_FAILURE_UNAUTHORIZED, () => FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'u2' } })]) {
    act(() => void signIn('u1'));
    act(() => navigation.navigate('ModalPaymentMethodEdit'));
    expect(getShown()?.name).toBe('ModalPaymentMethodEdit');
    act(() => void store.dispatch(end()));
    expect(getShown()?.name).toBe('/suite/account/orders');
  }
  act(() => void store.dispatch(FETCH_FAILURE_UNAUTHORIZED()));

  act(() => void store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'u1' } })));
  act(() => void store.dispatch(FETCH_FAILURE_UNAUTHORIZED()));
  expect(getShown()?.name).toBe('/suite/account/orders');
});

test('renders a kiosk with its parameters, and ignores deep links in kiosk mode', async () => {
  await start();
  await open('/suite/account/orders');
  const passProps = {
    organizationId: '5',
    organizationVisitorsCheckOutEnabled: true,
    organizationVisitorsLeaveContactsEnabled: false,
  };
  await act(async () => activeKiosk.set({ name: 'RootVisitorDisplayNative', passProps }));
  expect(screen.getByText(JSON.stringify(passProps))).toBeTruthy();
  await act(async () => mockLinks.arrive('workspace://suite/chats/bob'));
  expect(getShown()?.name).toBe('Welcome');
});

test("offers only a retry when a kiosk fails to render, so that visitors can't open the administrator's app", async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await start();
  const passProps = {
    organizationId: 'broken',
    organizationVisitorsCheckOutEnabled: false,
    organizationVisitorsLeaveContactsEnabled: false,
  };
  await act(async () => activeKiosk.set({ name: 'RootVisitorDisplayNative', passProps }));
  for (let attempt = 0; attempt < 3; attempt += 1) await tap('Retry');
  expect(screen.getByText('Retry')).toBeVisible();
  jest.restoreAllMocks();
});

test('shows the tabs that are available to the user', async () => {
  await start();
  const getTabs = () =>
    ['Locations', 'Chats', 'Notifications', 'Account'].filter((name) => screen.queryByRole('button', { name }));
  expect(getTabs()).toEqual(['Locations', 'Account']);
  await tap('Account');
  expect(getShown()?.name).toBe('/suite/account');
  expect(screen.getByRole('button', { selected: true })).toHaveProp('accessibilityLabel', 'Account');
  await open('/suite/account/orders');
  expect(getTabs()).toEqual([]);

  // Going back returns to the previous page, even if it is about something else.
  await open('/suite/organizations/5/rooms/booking/7');
  act(() => navigation.goBack());
  expect(getShown()?.name).toBe('/suite/account/orders');
});
