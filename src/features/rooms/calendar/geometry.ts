import { getDateQuerystring } from '@/data/dates/dates';
import { getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import {
  getScheduleFromTime,
  getScheduleToTime,
  type LocationAndViewer,
  type TimeOfDay,
} from '@/features/bookings/rules/schedule';
import type { AxisXItem } from '../rules/axisXItem';
import { getMinutesOnClock } from '../rules/columnClock';

export const COLUMN_WIDTH = 170;
export const COLUMN_HOURS_WIDTH = 60;
/** Of a quarter of an hour. */
export const ROW_HEIGHT = 30;
export const ROW_MINUTES = 15;
/** The band above the first and below the last row, on whose edge the hours stand. */
export const ROW_BORDER_HEIGHT = 15;

/** What lies between a column's edge and the next one's bookings. */
export const BOOKING_WIDTH = COLUMN_WIDTH - 8;

/** The hours that a calendar shows, in minutes since midnight. */
export interface CalendarHours {
  fromMinutes: number;
  untilMinutes: number;
}

const getMinutes = ([hours, minutes]: TimeOfDay) => hours * 60 + minutes;

/** The hours in which the location is open to the viewer. */
export const getCalendarHours = (viewed: LocationAndViewer): CalendarHours => ({
  fromMinutes: getMinutes(getScheduleFromTime(viewed)),
  untilMinutes: getMinutes(getScheduleToTime(viewed)),
});

export const getBookingRowHeight = (minutes: number) => (minutes * ROW_HEIGHT) / ROW_MINUTES;

/** Where a stretch of time lies in a column, as far as the location is open. */
export function getBookingPosition(
  axisXItem: AxisXItem,
  { fromMinutes }: CalendarHours,
  { startMsec, endMsec }: { startMsec: number; endMsec: number },
): { top: number; height: number } {
  const start = Math.max(startMsec, axisXItem.scheduleFromMsec);
  const end = Math.min(endMsec, axisXItem.scheduleUntilMsec);
  const startMinutes = getMinutesOnClock(axisXItem, start);
  const minutes = getMinutesOnClock(axisXItem, end) - startMinutes;
  return {
    top: getBookingRowHeight(startMinutes - fromMinutes),
    // In the hour that comes twice, something may end at an earlier time than it started.
    height: getBookingRowHeight(minutes > 0 ? minutes : (end - start) / 60_000),
  };
}

/** What a calendar shows first: today, and an hour before now; when the location is closed, the whole day from its opening. */
export function getInitialScrollOffset(
  axisXItems: AxisXItem[],
  { fromMinutes, untilMinutes }: CalendarHours,
  now: number,
): { x: number; y: number } {
  const [column] = axisXItems;
  if (!column) return { x: 0, y: 0 };
  const today = getDateObjectFromInTimezone({ date: now, timezoneId: column.timezoneId });
  const minutes = getMinutesOnClock({ ...column, day: today }, now);
  const isOpen = minutes >= fromMinutes && minutes <= untilMinutes;
  const minutesAbove = isOpen ? minutes - fromMinutes - 60 : 0;
  const index = axisXItems.findIndex(({ day }) => getDateQuerystring(day) === getDateQuerystring(today));
  return {
    x: Math.max(index, 0) * COLUMN_WIDTH,
    y: minutesAbove > 0 ? ROW_BORDER_HEIGHT + getBookingRowHeight(minutesAbove) : 0,
  };
}
