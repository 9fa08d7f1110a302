import { HOUR, MINUTE } from '@/data/dates/durations';
import { getDateTimeObjectInTimezone, getTimestamp } from '@/data/dates/timeZones';
import type { Organization } from '@/data/records/organization';
import type { RoomDisplayBooking } from '@/data/records/roomDisplay';
import { getBookingRowHeight, ROW_BORDER_HEIGHT } from '@/features/rooms/calendar/geometry';
import { getOpeningHoursToday } from './busyInterval';

/** Returns the vertical position of a time in the schedule, which starts at the current minute. */
const getTopOffset = (date: number, now: number) => getBookingRowHeight((date - (now - (now % MINUTE))) / MINUTE);

/** Returns the full hours from now until closing time, with their vertical positions. */
export function getHourCells(organization: Organization, now: number): { date: number; top: number }[] {
  const { minute } = getDateTimeObjectInTimezone({ date: now, timezoneId: organization.timezoneId });
  const firstHour = now - (now % MINUTE) + ((60 - minute) % 60) * MINUTE;
  const hours = Math.max(
    Math.floor((getOpeningHoursToday(organization, now).roomAvailableUntilTimestamp - firstHour) / HOUR),
    -1,
  );
  return Array.from({ length: hours + 1 }, (_, index) => firstHour + index * HOUR).map((date) => ({
    date,
    top: getTopOffset(date, now),
  }));
}

/** Returns the position of a booking. If it starts at a full hour, its top is at the middle of the hour's label. */
export const getSchedulePosition = ({ dateStart, dateEnd }: RoomDisplayBooking, now: number) => ({
  styleTop: getTopOffset(getTimestamp(dateStart), now) + ROW_BORDER_HEIGHT,
  styleHeight: getBookingRowHeight((getTimestamp(dateEnd) - getTimestamp(dateStart)) / MINUTE) - 2,
});
