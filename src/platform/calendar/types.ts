import type { CalendarDay } from '../dialogs/types';

export interface CalendarEvent {
  title: string;
  /** ISO 8601 texts. */
  startDate: string;
  endDate: string;
  /** The first and the last day of what lasts whole days: calendars have it on these, wherever they are read. */
  days?: { first: CalendarDay; last: CalendarDay };
  location?: string;
  notes?: string;
  url?: string;
}

export interface Calendar {
  /**
   * Opens the form of the person's own calendar, also right after a dialog was closed. Gives false when the system keeps
   * the app from it; that the person changed their mind is no failure.
   */
  addToCalendar(event: CalendarEvent): Promise<boolean>;
}
