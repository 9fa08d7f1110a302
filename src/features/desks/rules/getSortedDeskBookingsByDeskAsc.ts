import { compareDates } from '@/data/comparison/sorting';
import type { DeskBooking } from '@/data/records/deskBooking';
import { compareTexts, getStringToCompare } from '@/data/texts/texts';

/** Sorts desk bookings by day, and then by desk. */
export const getSortedDeskBookingsByDeskAsc = (deskBookings: DeskBooking[]): DeskBooking[] =>
  [...deskBookings].sort(
    (one, other) =>
      compareDates(one.startDate, other.startDate) ||
      compareTexts(getStringToCompare(one.desk?.title), getStringToCompare(other.desk?.title)) ||
      compareDates(one.createDate, other.createDate),
  );
