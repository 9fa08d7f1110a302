import type { CalendarDay } from '../dialogs/types';
import type { Calendar, CalendarEvent } from './types';

/** Downloads an iCalendar file: browsers have no calendar API, but all calendar apps import these. */
export const addToCalendar: Calendar['addToCalendar'] = async (event) => {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([writeCalendarFile(event)], { type: 'text/calendar' }));
  link.download = 'event.ics';
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 10_000);
  return true;
};

export function writeCalendarFile({ title, startDate, endDate, days, location, notes, url }: CalendarEvent): string {
  const fields = {
    UID: crypto.randomUUID(),
    DTSTAMP: writeDate(new Date().toISOString()),
    ...(days
      ? { 'DTSTART;VALUE=DATE': writeDay(days.first), 'DTEND;VALUE=DATE': writeDay(days.last, 1) }
      : { DTSTART: writeDate(startDate), DTEND: writeDate(endDate) }),
    SUMMARY: writeText(title),
    LOCATION: writeText(location),
    DESCRIPTION: writeText(notes),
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

const writeDate = (date: string) => new Date(date).toISOString().replace(/[-:]|\.\d+/g, '');
const writeDay = ({ year, month, day }: CalendarDay, daysLater = 0) =>
  writeDate(new Date(Date.UTC(year, month, day + daysLater)).toISOString()).slice(0, 8);
const writeText = (text = '') => text.replace(/[\\;,]/g, '\\$&').replace(/\r?\n/g, '\\n');
