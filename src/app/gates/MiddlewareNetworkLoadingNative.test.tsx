import { act, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import type { Network } from '@/data/records/network';
import { useSelectorNetwork } from '@/data/selectors/network';
import { FETCH_NETWORK_GET_SUCCESS } from '@/data/store/actions/network';
import { FETCH_FAILURE_UNAUTHORIZED, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { STORE_PURGE } from '@/data/store/defineSlice';
import { askNetwork } from './askNetwork';
import { MiddlewareNetworkLoadingNative } from './MiddlewareNetworkLoadingNative';

const Title = () => <Text>{useSelectorNetwork().title}</Text>;

test('the record of the network is renewed, also when the session ends while it is on its way', async () => {
  const store = createStore();
  const network = { id: 'n1', title: 'Harbor' } as Network;
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'u1' } }));
  store.dispatch(FETCH_NETWORK_GET_SUCCESS({ payload: { network } }));
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    store.dispatch(FETCH_FAILURE_UNAUTHORIZED());
    return new Response(JSON.stringify({ network: { ...network, title: 'Harbor Workspaces' } }));
  });

  render(
    <Provider store={store}>
      <IntlProvider locale="en">
        <MiddlewareNetworkLoadingNative firstAnswer={askNetwork(store)}>
          <Title />
        </MiddlewareNetworkLoadingNative>
      </IntlProvider>
    </Provider>,
  );
  expect(await screen.findByText('Harbor Workspaces')).toBeOnTheScreen();

  // Somebody has updated the app after a crash.
  act(() => void store.dispatch(STORE_PURGE()));
  expect(await screen.findByText('Harbor Workspaces')).toBeOnTheScreen();
});
