import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { getScreenId } from '@/data/hooks/screenId';
import { EditInFlightGate, trackEdit } from './EditInFlightGate';

const Stack = createNativeStackNavigator();
const membership = { id: 7, notes: 'Pays late', billingAddress: 'Pier 3' };

test.each([
  ['only the saved fields', 'succeeds', { payload: { membership: { id: '7', notes: 'Pays early' } } }, 'Pays early'],
  ['the unchanged record', 'fails', undefined, 'Pays late, Pier 3'],
])('a form that was reopened during a save waits, and then shows %s if the save %s', async (_, __, result, shown) => {
  const navigation = createNavigationContainerRef<{ Page: undefined; Form: object }>();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenLayout={({ children }) => <EditInFlightGate>{children}</EditInFlightGate>}>
        <Stack.Screen name="Page">{() => null}</Stack.Screen>
        <Stack.Screen name="Form">
          {({ route }) => {
            const { notes, billingAddress } = (route.params as { membership: typeof membership }).membership;
            return <Text>{[notes, billingAddress].filter(Boolean).join(', ')}</Text>;
          }}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  let finish = () => {};
  const saving = new Promise((resolve, reject) => {
    finish = () => (result ? resolve(result) : reject(new TypeError('Network request failed')));
  });
  trackEdit(getScreenId({ name: 'Form', params: { membership } }), saving);
  act(() => navigation.navigate('Form', { membership }));
  expect(screen.queryByText(/Pays/)).toBeNull();
  await act(async () => finish());
  expect(screen.getByText(shown)).toBeTruthy();
});
