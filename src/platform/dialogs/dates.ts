import type { CalendarDay, ClockTime } from './types';

/**
 * The system's dialogs take instants, and show them in a zone of their choice. With a fixed one it doesn't matter where
 * the phone is, nor where the app believes it to be.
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
