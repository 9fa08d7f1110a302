import type { CalendarDay } from '../dialogs/types';
import type { Calendar, CalendarEvent } from './types';

/** Downloads an iCalendar file: browsers have no calendar API, but all calendar apps import these. */
export const addToCalendar: Calendar['addToCalendar'] = async (event) => {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([createIcsFile(event)], { type: 'text/calendar' }));
  link.download = 'event.ics';
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 10_000);
  return true;
};

export function createIcsFile({ title, startDate, endDate, days, location, notes, url }: CalendarEvent): string {
  const fields = {
    UID: crypto.randomUUID(),
    DTSTAMP: formatIcsDate(new Date().toISOString()),
    ...(days
      ? { 'DTSTART;VALUE=DATE': formatIcsDay(days.first), 'DTEND;VALUE=DATE': formatIcsDay(days.last, 1) }
      : { DTSTART: formatIcsDate(startDate), DTEND: formatIcsDate(endDate) }),
    SUMMARY: escapeIcsText(title),
    LOCATION: escapeIcsText(location),
    DESCRIPTION: escapeIcsText(notes),
    URL: url,
  };
  const lines = Object.entries(fields).flatMap(([name, value]) => (value ? [`${name}:${value}`] : []));
  return [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Workspace//EN',
    'BEGIN:VEVENT',
    ...lines,
    'END:VEVENT',
    'END:VCALENDAR',
    '',
  ].join('\r\n');
}

const formatIcsDate = (date: string) => new Date(date).toISOString().replace(/[-:]|\.\d+/g, '');
const formatIcsDay = ({ year, month, day }: CalendarDay, daysLater = 0) =>
  formatIcsDate(new Date(Date.UTC(year, month, day + daysLater)).toISOString()).slice(0, 8);
const escapeIcsText = (text = '') => text.replace(/[\\;,]/g, '\\$&').replace(/\r?\n/g, '\\n');
