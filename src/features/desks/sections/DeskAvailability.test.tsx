import { render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { OrganizationContext, type OrganizationContextValue } from '@/data/hooks/organizationContext';
import type { DeskWithAvailableSeats } from '../rules/deskSeats';
import { DeskAvailability } from './DeskAvailability';

function renderDesk(options: { seats: number; seatsAvailable: number; isDateValid?: boolean }) {
  const { seats, seatsAvailable, isDateValid = true } = options;
  const nothing = () => undefined;
  render(
    <IntlProvider locale="en">
      <OrganizationContext value={{ organization: { timezoneId: 'UTC' } } as OrganizationContextValue}>
        <DeskAvailability
          desk={{ seats: 4, seatsAvailable } as DeskWithAvailableSeats}
          areBookingsLoaded
          date={{ year: 2027, month: 5, day: 16 }}
          onDateChange={nothing}
          isDateValid={isDateValid}
          seats={seats}
          onSeatsChange={nothing}
        />
      </OrganizationContext>
    </IntlProvider>,
  );
}

test.each([
  ['enables', 2, 1],
  ['disables', 2, 2],
  ['disables', 0, 1],
])('%s the button for another seat when %i seats are available and %i selected', (effect, seatsAvailable, seats) => {
  renderDesk({ seats, seatsAvailable });
  const { accessibilityState } = screen.getByRole('button', { name: 'Seats +' }).props;
  expect(accessibilityState?.disabled ?? false).toBe(effect === 'disables');
});

test('shows the available seats only if the day can be booked', () => {
  renderDesk({ seats: 1, seatsAvailable: 4 });
  expect(screen.getByText(/4 out of 4 available/)).toBeTruthy();
  renderDesk({ seats: 1, seatsAvailable: 4, isDateValid: false });
  expect(screen.queryByText(/4 out of 4 available/)).toBeNull();
});
