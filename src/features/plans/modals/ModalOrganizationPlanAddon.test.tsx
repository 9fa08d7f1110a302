import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import ModalOrganizationPlanAddon from './ModalOrganizationPlanAddon';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@/platform/randomId', () => ({ createTimeId: () => 'new' }));

const Stack = createNativeStackNavigator();

function open(parameters: object) {
  const store = createStore();
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'anna', user: { id: 'anna' } } }));
  render(
    <Provider store={store}>
      <IntlProvider locale="en">
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen
              name="Add-on"
              component={ModalOrganizationPlanAddon as never}
              initialParams={{ currencyCode: 'EUR', ...parameters }}
            />
          </Stack.Navigator>
        </NavigationContainer>
      </IntlProvider>
    </Provider>,
  );
}

const finish = async () => fireEvent.press(await screen.findByRole('button', { name: 'Done' }));

test('a new add-on needs a name', async () => {
  const onPlanAddonCreate = jest.fn();
  open({ onPlanAddonCreate });
  await finish();
  expect(await screen.findByText('Type a Name.')).toBeTruthy();
  expect(onPlanAddonCreate).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByLabelText(/Name/), 'Locker');
  await finish();
  await waitFor(() => expect(onPlanAddonCreate).toHaveBeenCalledWith({ id: 'new', title: 'Locker', amount: 10 }));
});

test('a changed add-on keeps what the form does not show', async () => {
  const onPlanAddonUpdate = jest.fn();
  const planAddon = { id: 'locker', title: 'Locker', amount: 0, createDate: '2026-01-01', taxRate: 19 };
  open({ planAddon, onPlanAddonUpdate });
  fireEvent.changeText(await screen.findByLabelText(/Price/), '12,5');
  await finish();
  await waitFor(() => expect(onPlanAddonUpdate).toHaveBeenCalledWith({ ...planAddon, amount: 12.5 }));
});
