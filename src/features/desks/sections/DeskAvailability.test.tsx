import { render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { type Place, PlaceContext } from '@/data/hooks/place';
import type { DeskOfDay } from '../rules/deskSeats';
import { DeskAvailability } from './DeskAvailability';

test.each([
  [2, 1, true],
  [2, 2, false],
  [0, 1, false],
])('with %s seats left, somebody who wants %s can add one: %s', (seatsAvailable, seats, isOpen) => {
  const nothing = () => undefined;
  render(
    <IntlProvider locale="en">
      <PlaceContext value={{ organization: { timezoneId: 'UTC' } } as Place}>
        <DeskAvailability
          desk={{ seats: 4, seatsAvailable } as DeskOfDay}
          isKnown
          date={{ year: 2027, month: 5, day: 16 }}
          onDateChange={nothing}
          isDateValid
          seats={seats}
          onSeatsChange={nothing}
        />
      </PlaceContext>
    </IntlProvider>,
  );
  const { accessibilityState } = screen.getByRole('button', { name: 'Seats +' }).props;
  expect(accessibilityState?.disabled ?? false).toBe(!isOpen);
});
