import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { getScreenId } from '@/data/hooks/screenId';
import { EditInFlightGate, trackEdit } from './EditInFlightGate';

const Stack = createNativeStackNavigator();
const event = { id: 'e1', title: 'Breakfast', attendees: 3 };

test.each([
  ['the saved record', 'succeeds', { payload: { event: { id: 'e1', title: 'Brunch' } } }, 'Brunch 3'],
  ['the unchanged record', 'fails', undefined, 'Breakfast 3'],
])('a form that was reopened during a save waits, and then shows %s if the save %s', async (_, __, result, shown) => {
  const navigation = createNavigationContainerRef<{ Page: undefined; Form: object }>();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenLayout={({ children }) => <EditInFlightGate>{children}</EditInFlightGate>}>
        <Stack.Screen name="Page">{() => null}</Stack.Screen>
        <Stack.Screen name="Form">
          {({ route }) => {
            const { title, attendees } = (route.params as { event: typeof event }).event;
            return <Text>{`${title} ${attendees}`}</Text>;
          }}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  let finish = () => {};
  const saving = new Promise((resolve, reject) => {
    finish = () => (result ? resolve(result) : reject(new TypeError('Network request failed')));
  });
  trackEdit(getScreenId({ name: 'Form', params: { event } }), saving);
  act(() => navigation.navigate('Form', { event }));
  expect(screen.queryByText(/3/)).toBeNull();
  await act(async () => finish());
  expect(screen.getByText(shown)).toBeTruthy();
});
