import type { IntlShape } from 'react-intl';
import { compareByTitle } from '@/data/comparison/sorting';
import type { Desk } from '@/data/records/desk';
import type { DeskBooking } from '@/data/records/deskBooking';
import { isDeskOfficeFree } from './isDeskOfficeFree';

/** Parses the number of seats in the URL. Defaults to 1 if it is missing or invalid. */
export function getSeatsFromQuerystring(text: string | undefined): number {
  const seats = Number(text);
  return Number.isSafeInteger(seats) && seats >= 1 ? seats : 1;
}

/** Returns the number of available seats. 0 if more seats are booked than the desk still has. */
export function getDeskSeatsAvailable({ desk, deskBookings }: { desk: Desk; deskBookings: DeskBooking[] }): number {
  const booked = deskBookings.reduce((sum, { deskRef, seats }) => (deskRef === desk.id ? sum + seats : sum), 0);
  return Math.max(desk.seats - booked, 0);
}

export interface DeskWithAvailableSeats extends Desk {
  seatsAvailable: number;
}

export const withAvailableSeats = (desk: Desk, deskBookings: DeskBooking[]): DeskWithAvailableSeats => ({
  ...desk,
  seatsAvailable: getDeskSeatsAvailable({ desk, deskBookings }),
});

/**
 * Sorts desks by availability: first those with enough seats, then those with fewer, fully booked ones, and offices for
 * rent.
 */
export function getSortedDesksByAvailability(desks: DeskWithAvailableSeats[], seats: number): DeskWithAvailableSeats[] {
  const getRank = (desk: DeskWithAvailableSeats) => {
    if (isDeskOfficeFree(desk)) return 3;
    if (desk.seatsAvailable === 0) return 2;
    return desk.seatsAvailable < seats ? 1 : 0;
  };
  return [...desks].sort((one, other) => getRank(one) - getRank(other) || compareByTitle(one, other));
}

/** Formats the availability of a desk, such as "2 / 4 available". */
export function getDeskAvailabilityText(
  intl: IntlShape,
  desk: DeskWithAvailableSeats,
  isDayUnavailable: boolean,
): string {
  if (isDeskOfficeFree(desk)) return intl.formatMessage({ defaultMessage: 'Available' });
  if (isDayUnavailable) return intl.formatMessage({ defaultMessage: 'Unavailable' });
  const { seats, seatsAvailable } = desk;
  if (seatsAvailable === 0)
    return intl.formatMessage({
      id: 'suite-page-organization-desks-main-section-desks-empty',
      defaultMessage: 'Fully booked',
    });
  return intl.formatMessage(
    {
      id: 'suite-page-organization-desks-main-section-bookings-seats-available',
      defaultMessage: '{seatsAvailable} / {seats} available',
    },
    { seats, seatsAvailable },
  );
}

/** Formats the help text of the field for the number of seats. */
export const getDeskSeatsFooter = (intl: IntlShape, { seats, seatsAvailable }: DeskWithAvailableSeats) =>
  seatsAvailable === 0
    ? intl.formatMessage({ defaultMessage: 'Fully booked.' })
    : intl.formatMessage(
        { defaultMessage: "Select how many seats you'd like to book. {available} out of {max} available." },
        { available: seatsAvailable, max: seats },
      );
