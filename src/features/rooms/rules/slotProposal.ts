import { EXCEPTION_BOOKING_PAST_DATE, EXCEPTION_BOOKING_ROOM_MIN_TIME_INVALID } from '@/data/api/exceptions';
import { MINUTE } from '@/data/dates/durations';
import { isIntervalInInterval } from '@/data/dates/intervals';
import type { RoomBooking } from '@/data/records/roomBooking';
import type { AxisXItem } from './axisXItem';
import { convertFromPreparationToMin, getRoomBookingMsecRoundedDown } from './bookingTimes';

/** How long a booking is proposed for a free stretch: as long as usual, or as fits, but never below the minimum. */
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

/** When a booking is proposed to start, so that it ends within the free stretch and, where that allows, after now. */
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
  /** What takes place in the column, in the order of time. */
  schedule: RoomBooking[];
  dateSelectedMsec: number;
}

/** Whether a slot can't be booked, because the day is closed or a booking, or the preparation for it, reaches into it. */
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
 * The booking that a tap on a slot is taken to mean: it lies in the free stretch around the slot, off the other
 * bookings by the room's preparation time. A stretch that can't take it gives the reason as an error's `type`.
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
  // A long booking may end after one that began later.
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
