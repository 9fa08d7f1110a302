import { getDateQuerystring } from '@/data/dates/dates';
import { getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import {
  getScheduleFromTime,
  getScheduleToTime,
  type LocationAndViewer,
  type TimeOfDay,
} from '@/features/bookings/rules/schedule';
import type { AxisXItem } from '../rules/axisXItem';
import { getLocalMinutes } from '../rules/localTime';

export const COLUMN_WIDTH = 170;
export const COLUMN_HOURS_WIDTH = 60;
/** Height of 15 minutes. */
export const ROW_HEIGHT = 30;
export const ROW_MINUTES = 15;
/** Height of the borders above the first and below the last row. They leave space for the first and last hour label. */
export const ROW_BORDER_HEIGHT = 15;

/** Narrower than a column, to leave a gap between the bookings of two columns. */
export const BOOKING_WIDTH = COLUMN_WIDTH - 8;

/** Hours that a calendar shows, in minutes since midnight. */
export interface CalendarHours {
  fromMinutes: number;
  untilMinutes: number;
}

const getMinutes = ([hours, minutes]: TimeOfDay) => hours * 60 + minutes;

/** Returns the opening hours for the viewer. */
export const getCalendarHours = (viewed: LocationAndViewer): CalendarHours => ({
  fromMinutes: getMinutes(getScheduleFromTime(viewed)),
  untilMinutes: getMinutes(getScheduleToTime(viewed)),
});

export const getBookingRowHeight = (minutes: number) => (minutes * ROW_HEIGHT) / ROW_MINUTES;

/** Returns the position of a time range in a column. Parts outside of the opening hours are cut off. */
export function getBookingPosition(
  axisXItem: AxisXItem,
  { fromMinutes }: CalendarHours,
  { startMsec, endMsec }: { startMsec: number; endMsec: number },
): { top: number; height: number } {
  const start = Math.max(startMsec, axisXItem.scheduleFromMsec);
  const end = Math.min(endMsec, axisXItem.scheduleUntilMsec);
  const startMinutes = getLocalMinutes(axisXItem, start);
  const minutes = getLocalMinutes(axisXItem, end) - startMinutes;
  return {
    top: getBookingRowHeight(startMinutes - fromMinutes),
    // When clocks are set back, a booking can end at an earlier local time than it starts.
    height: getBookingRowHeight(minutes > 0 ? minutes : (end - start) / 60_000),
  };
}

/**
 * Returns the initial scroll position: today's column, one hour before the current time. Outside of the opening hours,
 * the top of the column.
 */
export function getInitialScrollOffset(
  axisXItems: AxisXItem[],
  { fromMinutes, untilMinutes }: CalendarHours,
  now: number,
): { x: number; y: number } {
  const [column] = axisXItems;
  if (!column) return { x: 0, y: 0 };
  const today = getDateObjectFromInTimezone({ date: now, timezoneId: column.timezoneId });
  const minutes = getLocalMinutes({ ...column, day: today }, now);
  const isOpen = minutes >= fromMinutes && minutes <= untilMinutes;
  const minutesAbove = isOpen ? minutes - fromMinutes - 60 : 0;
  const index = axisXItems.findIndex(({ day }) => getDateQuerystring(day) === getDateQuerystring(today));
  return {
    x: Math.max(index, 0) * COLUMN_WIDTH,
    y: minutesAbove > 0 ? ROW_BORDER_HEIGHT + getBookingRowHeight(minutesAbove) : 0,
  };
}
