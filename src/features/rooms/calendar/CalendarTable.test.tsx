import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Profiler } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { FETCH_ROOM_BOOKINGS_GET_SUCCESS } from '@/data/store/actions/roomBookings';
import { createStore } from '@/data/store/createStore';
import { getAxisXItem } from '../rules/axisXItem';
import { CalendarTable } from './CalendarTable';
import { getCalendarHours } from './geometry';

jest.mock('@/platform/clock', () => ({ uses24HourClock: () => true }));
jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({}) }));

const organization = {
  id: 'o1',
  timezoneId: 'Europe/Berlin',
  roomBookingWednesdayEnabled: true,
  roomBookingPeriod: 'BOOKING_PERIOD_ONE_YEAR',
  roomBookingFromTime: '8:0:00',
  roomBookingUntilTime: '20:0:00',
} as Organization;
const today = { year: 2024, month: 4, day: 15 };
const viewed = { membership: { roleType: 'MEMBER_ROLE_TYPE' } as const, organization };
const axisXItems = ['Atlas', 'Compass'].map((title) => {
  const room = { id: title, title, minimumTime: 60, bookingStepMinutes: 15 } as Room;
  return getAxisXItem({ ...viewed, day: today, id: title, room, today });
});

/** Creates new records each time, like a response of the server. */
const createBookingsResponse = (...titles: string[]) =>
  FETCH_ROOM_BOOKINGS_GET_SUCCESS({
    meta: { organizationRef: 'o1', startDate: 0, endDate: Date.parse('2030-01-01') },
    payload: {
      roomBookings: titles.map(
        (title, index): RoomBooking => ({
          id: `b${index}`,
          organizationRef: 'o1',
          roomRef: 'Atlas',
          title,
          dateStart: `2024-05-15T${10 + index}:00:00Z`,
          dateEnd: `2024-05-15T${11 + index}:00:00Z`,
        }),
      ),
    },
  });

const onRender = jest.fn();
const onIntervalFreeTap = jest.fn();
const store = createStore();

beforeEach(() => {
  jest.useFakeTimers({ now: Date.parse('2024-05-15T07:00:00Z') });
  store.dispatch(createBookingsResponse('Client call'));
  render(
    <Provider store={store}>
      <IntlProvider locale="en">
        <Profiler id="calendar" onRender={onRender}>
          <CalendarTable
            axisXItems={axisXItems}
            headerHeight={64}
            hours={getCalendarHours(viewed)}
            getLabel={({ room }) => room.title}
            renderColumnTitle={() => null}
            onIntervalFreeTap={onIntervalFreeTap}
          />
        </Profiler>
      </IntlProvider>
    </Provider>,
  );
});

test('only re-renders the calendar if a refetch returns different bookings', () => {
  onRender.mockClear();
  act(() => void store.dispatch(createBookingsResponse('Client call')));
  expect(onRender).not.toHaveBeenCalled();
  act(() => void store.dispatch(createBookingsResponse('Client call', 'Interview')));
  expect(screen.getByRole('button', { name: 'Interview, 13:00 – 14:00' })).toBeVisible();
});

test('books the tapped time, unless it is already booked', () => {
  const touch = (locationY: number) =>
    fireEvent.press(screen.getByLabelText('Atlas'), { nativeEvent: { locationY }, stopPropagation: () => undefined });
  // A minute is 2 pixels high. The call is from 12:00 to 13:00 in Berlin, the second tap at 13:30.
  touch(4 * 120 + 5);
  expect(onIntervalFreeTap).not.toHaveBeenCalled();
  touch(5.5 * 120 + 5);
  expect(onIntervalFreeTap).toHaveBeenCalledWith(axisXItems[0], {
    bookingInitialTimeFromMsec: Date.parse('2024-05-15T11:30:00Z'),
    bookingInitialTimeToMsec: Date.parse('2024-05-15T12:30:00Z'),
  });
});

test('reports a date in the past when a slot is tapped after closing time', () => {
  act(() => void jest.setSystemTime(Date.parse('2024-05-15T19:00:00Z')));
  act(() => void store.dispatch(createBookingsResponse('Client call', 'Interview')));
  fireEvent.press(screen.getByLabelText('Atlas'), { nativeEvent: { locationY: 5 }, stopPropagation: () => undefined });
  expect(onIntervalFreeTap).toHaveBeenLastCalledWith(axisXItems[0], { type: 'EXCEPTION_BOOKING_PAST_DATE' });
});

test('moves to the next available slot with a screen reader', () => {
  const act = (actionName: string) =>
    fireEvent(screen.getByLabelText('Compass'), 'accessibilityAction', { nativeEvent: { actionName } });
  act('increment');
  act('increment');
  expect(screen.getByLabelText('Compass')).toHaveAccessibilityValue({ text: '09:30' });
  act('activate');
  expect(onIntervalFreeTap).toHaveBeenLastCalledWith(
    axisXItems[1],
    expect.objectContaining({
      bookingInitialTimeFromMsec: Date.parse('2024-05-15T07:30:00Z'),
    }),
  );
});
