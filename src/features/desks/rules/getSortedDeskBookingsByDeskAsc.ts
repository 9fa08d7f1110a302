import { compareDates } from '@/data/helpers/sorting';
import { compareTexts, getStringToCompare } from '@/data/helpers/texts';
import type { DeskBooking } from '@/data/records/deskBooking';

/** By day, and those of a day by desk. */
export const getSortedDeskBookingsByDeskAsc = (deskBookings: DeskBooking[]): DeskBooking[] =>
  [...deskBookings].sort(
    (one, other) =>
      compareDates(one.startDate, other.startDate) ||
      compareTexts(getStringToCompare(one.desk?.title), getStringToCompare(other.desk?.title)) ||
      compareDates(one.createDate, other.createDate),
  );
