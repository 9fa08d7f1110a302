export interface CalendarEvent {
  title: string;
  /** ISO 8601 texts. */
  startDate: string;
  endDate: string;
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
