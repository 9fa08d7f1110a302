import { HOUR, MINUTE } from '@/data/helpers/durations';
import { getDateTimeObjectInTimezone, getTimestamp } from '@/data/helpers/timeZones';
import type { Organization } from '@/data/records/organization';
import type { RoomDisplayBooking } from '@/data/records/roomDisplay';
import { getBookingRowHeight, ROW_BORDER_HEIGHT } from '@/features/rooms/calendar/geometry';
import { getRoomDay } from './busyStretch';

/** The scale moves on with each minute. */
const getTop = (date: number, now: number) => getBookingRowHeight((date - (now - (now % MINUTE))) / MINUTE);

/** The full hours from now until the location closes, and where they stand. */
export function getHourCells(organization: Organization, now: number): { date: number; top: number }[] {
  const { minute } = getDateTimeObjectInTimezone({ date: now, timezoneId: organization.timezoneId });
  const firstHour = now - (now % MINUTE) + ((60 - minute) % 60) * MINUTE;
  const hours = Math.max(
    Math.floor((getRoomDay(organization, now).roomAvailableUntilTimestamp - firstHour) / HOUR),
    -1,
  );
  return Array.from({ length: hours + 1 }, (_, index) => firstHour + index * HOUR).map((date) => ({
    date,
    top: getTop(date, now),
  }));
}

/** Where a booking lies on the scale: one that starts at a full hour is level with the middle of the hour's label. */
export const getSchedulePlace = ({ dateStart, dateEnd }: RoomDisplayBooking, now: number) => ({
  styleTop: getTop(getTimestamp(dateStart), now) + ROW_BORDER_HEIGHT,
  styleHeight: getBookingRowHeight((getTimestamp(dateEnd) - getTimestamp(dateStart)) / MINUTE) - 2,
});
