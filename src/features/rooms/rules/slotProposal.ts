import { EXCEPTION_BOOKING_PAST_DATE, EXCEPTION_BOOKING_ROOM_MIN_TIME_INVALID } from '@/data/api/exceptions';
import { MINUTE } from '@/data/dates/durations';
import { isIntervalInInterval } from '@/data/dates/intervals';
import type { RoomBooking } from '@/data/records/roomBooking';
import type { AxisXItem } from './axisXItem';
import { convertFromPreparationToMin, getRoomBookingMsecRoundedDown } from './bookingTimes';

/**
 * Returns the proposed duration of a booking: the default, or less if less time is available, but at least the minimum.
 */
export function getBookingInitialDurationMsec({
  bookingInitialDurationMsec,
  bookingMinimumMsec,
  intervalFromMsec,
  intervalToMsec,
}: {
  bookingInitialDurationMsec: number;
  bookingMinimumMsec: number;
  intervalFromMsec: number;
  intervalToMsec: number;
}): number {
  const gap = intervalToMsec - intervalFromMsec;
  return gap >= bookingInitialDurationMsec ? bookingInitialDurationMsec : Math.max(gap, bookingMinimumMsec);
}

/** Returns the proposed start of a booking. If the available time allows it, the booking doesn't end in the past. */
export function getBookingStartDateMsec({
  bookingInitialDurationMsec,
  bookingStepMinutes,
  dateSelectedMsec,
  intervalToMsec,
  now,
}: {
  bookingInitialDurationMsec: number;
  bookingStepMinutes: number;
  dateSelectedMsec: number;
  intervalToMsec: number;
  now: number;
}): number {
  const latestStart = intervalToMsec - bookingInitialDurationMsec;
  if (dateSelectedMsec + bookingInitialDurationMsec >= now) return Math.min(dateSelectedMsec, latestStart);
  const firstEndAfterNow = getRoomBookingMsecRoundedDown(bookingStepMinutes, now) + bookingStepMinutes * MINUTE;
  return Math.min(firstEndAfterNow - bookingInitialDurationMsec, latestStart);
}

interface TappedSlot {
  axisXItem: AxisXItem;
  /** Bookings in the column, sorted by start. */
  schedule: RoomBooking[];
  dateSelectedMsec: number;
}

/**
 * Whether a slot can't be booked, because the day is disabled, or the slot overlaps a booking or its preparation time.
 */
export function isCalendarSlotDisabled({ axisXItem, schedule, dateSelectedMsec }: TappedSlot): boolean {
  const { isDayDisabled, room } = axisXItem;
  const preparation = convertFromPreparationToMin(room.preparationMinutes) * MINUTE;
  const slotEnd = dateSelectedMsec + room.bookingStepMinutes * MINUTE;
  return (
    isDayDisabled ||
    schedule.some(({ dateEnd, dateStart }) =>
      isIntervalInInterval(
        dateSelectedMsec,
        slotEnd,
        Date.parse(dateStart) - preparation,
        Date.parse(dateEnd) + preparation,
      ),
    )
  );
}

export interface BookingTimes {
  bookingInitialTimeFromMsec: number;
  bookingInitialTimeToMsec: number;
}

/**
 * Returns the proposed booking for a tapped slot. It is within the available time around the slot, and leaves
 * preparation time before and after other bookings. If the available time is too short, returns the `type` of an error.
 */
export function getDefaultBookingTimes({
  axisXItem,
  schedule,
  dateSelectedMsec,
  now,
}: TappedSlot & { now: number }): BookingTimes | { type: string } {
  const { bookingMinimumMsec, room, scheduleFromMsec, scheduleUntilMsec } = axisXItem;
  const preparation = convertFromPreparationToMin(room.preparationMinutes) * MINUTE;
  const [before, after] = [
    schedule.filter(({ dateStart }) => Date.parse(dateStart) <= dateSelectedMsec),
    schedule.filter(({ dateStart }) => Date.parse(dateStart) > dateSelectedMsec),
  ];
  // An earlier booking may end later than the one before the slot.
  const lastEnd = Math.max(...before.map(({ dateEnd }) => Date.parse(dateEnd)));
  const nextStart = after[0] ? Date.parse(after[0].dateStart) : Number.POSITIVE_INFINITY;
  if (Math.min(nextStart, scheduleUntilMsec) < now) return { type: EXCEPTION_BOOKING_PAST_DATE };

  const intervalFromMsec = Math.max(lastEnd + preparation, scheduleFromMsec);
  const intervalToMsec = Math.min(nextStart - preparation, scheduleUntilMsec);
  const bookingInitialDurationMsec = getBookingInitialDurationMsec({
    bookingInitialDurationMsec: axisXItem.bookingInitialDurationMsec,
    bookingMinimumMsec,
    intervalFromMsec,
    intervalToMsec,
  });
  if (intervalToMsec - intervalFromMsec < bookingInitialDurationMsec)
    return { type: EXCEPTION_BOOKING_ROOM_MIN_TIME_INVALID };

  const start = getBookingStartDateMsec({
    bookingInitialDurationMsec,
    bookingStepMinutes: room.bookingStepMinutes,
    dateSelectedMsec,
    intervalToMsec,
    now,
  });
  return { bookingInitialTimeFromMsec: start, bookingInitialTimeToMsec: start + bookingInitialDurationMsec };
}
