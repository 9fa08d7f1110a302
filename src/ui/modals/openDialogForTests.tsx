import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { OrganizationContext, type OrganizationContextValue } from '@/data/hooks/organizationContext';
import type { User } from '@/data/records/user';
import { FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';

const Stack = createNativeStackNavigator();

interface DialogTestOptions {
  /** Screen name, for dialogs that are registered with several names. */
  name?: string;
  /** Value of the `OrganizationContext`. */
  place?: object;
  store?: ReturnType<typeof createStore>;
  /** The signed-in user. */
  user?: User;
}

/** Renders a dialog with the store, the navigator and the providers that it has in the app. */
export function openDialogForTests(
  Dialog: (props: never) => unknown,
  parameters: object,
  { name = 'Dialog', place, store = createStore(), user = { id: 'ben' } }: DialogTestOptions = {},
) {
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: user.id, user } }));
  render(
    <Provider store={store}>
      <IntlProvider locale="en">
        <OrganizationContext value={place as OrganizationContextValue}>
          <NavigationContainer>
            <Stack.Navigator>
              <Stack.Screen name={name} component={Dialog as never} initialParams={parameters} />
            </Stack.Navigator>
          </NavigationContainer>
        </OrganizationContext>
      </IntlProvider>
    </Provider>,
  );
  return store;
}
