import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { type Place, PlaceContext } from '@/data/hooks/place';
import { FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { showDateDialog } from '@/platform/dialogs';
import ModalOrganizationDeskBookingEdit from './ModalOrganizationDeskBookingEdit';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@/platform/dialogs', () => ({ showDateDialog: jest.fn() }));

const Stack = createNativeStackNavigator();

test.each([
  ['Asia/Seoul', '2027-06-17T15:00:00.000Z', '2027-06-24T15:00:00.000Z'],
  ['America/New_York', '2027-06-18T04:00:00.000Z', '2027-06-25T04:00:00.000Z'],
])('a booking moves to the day that was chosen, in %s too', async (timezoneId, startDate, movedDate) => {
  const organization = { id: 'pier', timezoneId, currencyCode: 'EUR', roomBookingFridayEnabled: true };
  const membership = { roleType: 'ADMIN_ROLE_TYPE' };
  const deskBooking = { id: 'booking', organizationRef: 'pier', deskRef: 'desk', seats: 1, startDate };
  const fetchMock = jest
    .spyOn(global, 'fetch')
    .mockImplementation(async () => new Response(JSON.stringify({ deskBooking })));
  jest.mocked(showDateDialog).mockResolvedValue({ year: 2027, month: 5, day: 25 });
  const store = createStore();
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'ben', user: { id: 'ben' } } }));
  render(
    <Provider store={store}>
      <IntlProvider locale="en">
        <PlaceContext value={{ organization, userRef: 'ben', isAdmin: true } as Place}>
          <NavigationContainer>
            <Stack.Navigator>
              <Stack.Screen name="Dialog">
                {() => (
                  <ModalOrganizationDeskBookingEdit
                    route={{ params: { deskBooking, membership, organization } } as never}
                  />
                )}
              </Stack.Screen>
            </Stack.Navigator>
          </NavigationContainer>
        </PlaceContext>
      </IntlProvider>
    </Provider>,
  );
  await act(async () => fireEvent.press(screen.getByText('Date')));
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Save' })));
  expect(JSON.parse(String(fetchMock.mock.lastCall?.[1]?.body)).deskBooking.startDate).toBe(movedDate);
});
