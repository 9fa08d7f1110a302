import { MINUTE } from '@/data/dates/durations';
import type { Room } from '@/data/records/room';
import { roomPreparationMinutes } from '@/data/records/roomIntervals';

/** How long before its start people are reminded of what they have booked. */
export const REMINDER_LEAD_TIME = 5 * MINUTE;

/** As a room's minimum, a day means all the hours that the location is open. */
export const isFullDayInMinutes = (minutes: number) => minutes === 1440;

export const convertFromPreparationToMin = (preparation: string | undefined) =>
  roomPreparationMinutes[preparation ?? ''] ?? 0;

/** The last step of the grid until an instant. The grid starts at midnight UTC, not at the location's. */
export function getRoomBookingMsecRoundedDown(stepMinutes: number, timestamp: number): number {
  return timestamp - (timestamp % (stepMinutes * MINUTE));
}

/** What a time picker offers: every step between two instants, and the one that is selected, wherever it lies. */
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

/** The shortest booking that the viewer may make on a day with these opening hours. */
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
  // Measured on the day itself: clocks may change while the location is open.
  if (isFullDayInMinutes(room.minimumTime)) return scheduleUntilMsec - scheduleFromMsec;
  return room.minimumTime * MINUTE;
}

/** How many bookings a stretch of a room's calendar can hold: one in each quarter of an hour. */
export const getRoomBookingLimitRoom = (lengthMsec: number) => Math.max(Math.floor(lengthMsec / (15 * MINUTE)), 25);
