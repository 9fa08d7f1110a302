import type { CalendarDay } from '../dialogs/types';

export interface CalendarEvent {
  title: string;
  /** ISO 8601 dates. */
  startDate: string;
  endDate: string;
  /** First and last day of an all-day event, which is on the same days in every time zone. */
  days?: { first: CalendarDay; last: CalendarDay };
  location?: string;
  notes?: string;
  url?: string;
}

export interface Calendar {
  /**
   * Opens the system's form for a new event, even while a modal is still closing. Returns false if the permission was
   * denied, and true if the user cancelled.
   */
  addToCalendar(event: CalendarEvent): Promise<boolean>;
}
