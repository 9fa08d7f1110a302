import { act, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { waitForResponses } from '@/data/api/lateResponsesForTests';
import type { Network } from '@/data/records/network';
import { useSelectorNetwork } from '@/data/selectors/network';
import { selectIsGuest } from '@/data/selectors/user';
import { FETCH_NETWORK_GET_SUCCESS } from '@/data/store/actions/network';
import { FETCH_FAILURE_UNAUTHORIZED, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { type AppStore, createStore } from '@/data/store/createStore';
import { STORE_PURGE } from '@/data/store/defineSlice';
import { prefetchOperatorNetwork } from './fetchOperatorNetwork';
import { MiddlewareNetworkLoadingNative } from './MiddlewareNetworkLoadingNative';

const Title = () => <Text>{useSelectorNetwork().title}</Text>;

const network = { id: 'n1', title: 'Harbor' } as Network;

const openWindow = (store: AppStore) =>
  render(
    <Provider store={store}>
      <IntlProvider locale="en">
        <MiddlewareNetworkLoadingNative>
          <Title />
        </MiddlewareNetworkLoadingNative>
      </IntlProvider>
    </Provider>,
  );

test("requests the operator's network again when the session expires during the request", async () => {
  const store = createStore();
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'u1' } }));
  store.dispatch(FETCH_NETWORK_GET_SUCCESS({ payload: { network } }));
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    store.dispatch(FETCH_FAILURE_UNAUTHORIZED());
    return new Response(JSON.stringify({ network: { ...network, title: 'Harbor Workspaces' } }));
  });

  prefetchOperatorNetwork(store);
  openWindow(store);
  expect(await screen.findByText('Harbor Workspaces')).toBeOnTheScreen();

  // The user has pressed "Update" after a crash, which deletes the persisted state.
  act(() => void store.dispatch(STORE_PURGE()));
  expect(await screen.findByText('Harbor Workspaces')).toBeOnTheScreen();
});

test('uses the prefetched response once, unless its record has been deleted since', async () => {
  const store = createStore();
  let title = 'Harbor';
  const asked: string[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    asked.push(String(address));
    return new Response(JSON.stringify({ network: { ...network, title } }));
  });

  prefetchOperatorNetwork(store);
  await waitForResponses();
  const { unmount } = openWindow(store);
  await waitForResponses();
  expect(asked.filter((address) => address.includes('/networks/'))).toHaveLength(1);

  // Android recreates the activity of an app that has run for days.
  unmount();
  title = 'Harbor Workspaces';
  const later = openWindow(store);
  expect(await screen.findByText(title)).toBeOnTheScreen();
  later.unmount();

  // The first render has crashed, and the user has pressed "Update".
  prefetchOperatorNetwork(store);
  await waitForResponses();
  store.dispatch(STORE_PURGE());
  openWindow(store);
  expect(await screen.findByText(title)).toBeOnTheScreen();
});

test('treats the user as a guest after a 401, but not after a lost connection', async () => {
  const prefetch = async (respond: () => Promise<Response>) => {
    const store = createStore();
    jest.spyOn(globalThis, 'fetch').mockImplementation(respond);
    prefetchOperatorNetwork(store);
    await waitForResponses();
    return store.getState();
  };
  expect(selectIsGuest(await prefetch(async () => new Response('{}', { status: 401 })))).toBe(true);
  expect(selectIsGuest(await prefetch(() => Promise.reject(new TypeError('Network request failed'))))).toBe(false);
});
