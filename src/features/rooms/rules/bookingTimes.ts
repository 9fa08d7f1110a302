import { MINUTE } from '@/data/dates/durations';
import type { Room } from '@/data/records/room';
import { roomPreparationMinutes } from '@/data/records/roomIntervals';

/** How long before the start of a booking users receive a reminder. */
export const REMINDER_LEAD_TIME = 5 * MINUTE;

/** Whether a minimum duration means a whole day, from opening to closing time. */
export const isFullDayInMinutes = (minutes: number) => minutes === 1440;

export const convertFromPreparationToMin = (preparation: string | undefined) =>
  roomPreparationMinutes[preparation ?? ''] ?? 0;

/** Rounds a timestamp down to the previous step. Steps are counted from midnight UTC, not from local midnight. */
export function getRoomBookingMsecRoundedDown(stepMinutes: number, timestamp: number): number {
  return timestamp - (timestamp % (stepMinutes * MINUTE));
}

/**
 * Returns the options of a time picker: all steps between two timestamps, and the selected time, even if it is between
 * two steps or out of range.
 */
export function getListOfTimePoints({
  minuteInterval,
  timestampMax,
  timestampMin,
  timestampSelected,
}: {
  minuteInterval: number;
  timestampMax: number;
  timestampMin: number;
  timestampSelected: number;
}): number[] {
  const points = new Set([timestampSelected]);
  for (let point = timestampMin; point <= timestampMax; point += minuteInterval * MINUTE) points.add(point);
  return [...points].sort((one, other) => one - other);
}

/** Returns the minimum duration of a booking for the viewer on a day with these opening hours. */
export function getRoomBookingMinimumTimeMsec({
  membershipIsAdmin = false,
  room,
  scheduleFromMsec,
  scheduleUntilMsec,
}: {
  membershipIsAdmin?: boolean;
  room: Pick<Room, 'bookingStepMinutes' | 'minimumTime'>;
  scheduleFromMsec: number;
  scheduleUntilMsec: number;
}): number {
  if (membershipIsAdmin) return room.bookingStepMinutes * MINUTE;
  // Calculated for each day, because clocks may change between opening and closing time.
  if (isFullDayInMinutes(room.minimumTime)) return scheduleUntilMsec - scheduleFromMsec;
  return room.minimumTime * MINUTE;
}

/** Returns the maximum number of bookings in a period of a room's calendar, assuming one every 15 minutes. */
export const getRoomBookingLimitRoom = (lengthMsec: number) => Math.max(Math.floor(lengthMsec / (15 * MINUTE)), 25);
