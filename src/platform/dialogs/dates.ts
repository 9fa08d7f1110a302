import type { CalendarDay } from './types';

/** The system's date dialogs take a day as its midnight on the phone's own clock. */
export const toDate = ({ year, month, day }: CalendarDay) => new Date(year, month, day);

export const fromDate = (date: Date): CalendarDay => ({
  year: date.getFullYear(),
  month: date.getMonth(),
  day: date.getDate(),
});
