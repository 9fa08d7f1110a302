import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import type { User } from '@/data/records/user';
import { FETCH_FAILURE_UNAUTHORIZED, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import ModalAccountEdit from './ModalAccountEdit';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

const Stack = createNativeStackNavigator();

test('whoever signs in on the open screen finds their own profile, not that of the person before', async () => {
  const store = createStore();
  const signIn = (user: User) => store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: user.id, user } }));
  const mira = { id: 'u1', name: 'Mira', phoneNumber: '+494055520274' };
  signIn(mira);
  render(
    <Provider store={store}>
      <IntlProvider locale="en">
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen
              name="ModalAccountEdit"
              component={ModalAccountEdit as never}
              initialParams={{ userLoggedIn: mira }}
            />
          </Stack.Navigator>
        </NavigationContainer>
      </IntlProvider>
    </Provider>,
  );
  expect(await screen.findByDisplayValue('Mira')).toBeTruthy();

  act(() => void store.dispatch(FETCH_FAILURE_UNAUTHORIZED()));
  expect(screen.getByText('Log In Required')).toBeTruthy();
  act(() => void signIn({ id: 'u2', name: 'Noor' }));
  expect(screen.getByDisplayValue('Noor')).toBeTruthy();
  expect(screen.queryByDisplayValue(mira.phoneNumber)).toBeNull();
});
