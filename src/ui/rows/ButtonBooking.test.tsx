import { act, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { StyleSheet } from 'react-native';
import { HOUR } from '@/data/dates/durations';
import { getThemeDefaultByScheme } from '@/ui/theme/themeNative';
import { ButtonBooking, type ButtonBookingProps } from './ButtonBooking';

jest.mock('@/platform/clock', () => ({ uses24HourClock: () => true }));

const { error, onSurfaceVariant, successText } = getThemeDefaultByScheme('light');

const running = { startDate: '2026-03-05T08:00:00Z', endDate: '2026-03-05T10:00:00Z' };
const ahead = { startDate: '2026-03-07T08:00:00Z', endDate: '2026-03-07T10:00:00Z' };
const canceled = { deleteDate: '2026-03-04T06:00:00Z' };
const unpaid: Partial<ButtonBookingProps> = {
  transaction: { money: { status: 'PENDING', amount: 12, currencyCode: 'EUR' } },
};

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-05T09:00:00Z') });
});

test.each([
  ['is taking place', running, 'Now until 19:00 GMT+9', successText],
  ['is upcoming', ahead, 'Mar 7, 17:00 – 19:00 GMT+9', onSurfaceVariant],
  ['was cancelled', { ...running, ...canceled }, 'Canceled', error],
  ['is not paid yet', { ...running, ...unpaid }, 'Pending Payment', onSurfaceVariant],
  ['was cancelled before it was paid', { ...running, ...canceled, ...unpaid }, 'Canceled', onSurfaceVariant],
])("shows the status of a booking that %s, with times in the location's time zone", (_, booking, text, color) => {
  renderBooking(booking);
  expect(StyleSheet.flatten(screen.getByText(text).props.style).color).toBe(color);
});

test('updates the status of a visible booking when it ends', () => {
  renderBooking(running);
  act(() => jest.advanceTimersByTime(HOUR));
  expect(screen.queryByText(/Now/)).toBeNull();
});

test('renders a booking without a start and end date', () => {
  renderBooking({});
  expect(screen.getAllByText(/./)).toHaveLength(1);
});

const renderBooking = (booking: Partial<ButtonBookingProps>) =>
  render(
    <IntlProvider locale="en">
      <ButtonBooking line1Text="Client call" timezoneId="Asia/Seoul" {...booking} />
    </IntlProvider>,
  );
