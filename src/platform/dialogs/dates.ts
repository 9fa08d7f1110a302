import type { CalendarDay, ClockTime } from './types';

/**
 * The system's pickers take a `Date` and display it in a time zone. Always use UTC, so that the time zone of the device
 * or the app can't change the picked date.
 */
export const utcPickerProps = { timeZoneName: 'UTC' };

export const toDate = ({ year, month, day }: CalendarDay) => new Date(Date.UTC(year, month, day));

export const fromDate = (date: Date): CalendarDay => ({
  year: date.getUTCFullYear(),
  month: date.getUTCMonth(),
  day: date.getUTCDate(),
});

export const toTime = ({ hour, minute }: ClockTime) => new Date(Date.UTC(2000, 0, 1, hour, minute));

export const fromTime = (date: Date): ClockTime => ({ hour: date.getUTCHours(), minute: date.getUTCMinutes() });
