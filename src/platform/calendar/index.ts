import { createEventInCalendarAsync, requestCalendarPermissionsAsync } from 'expo-calendar/legacy';
import { Platform } from 'react-native';
import type { Calendar, CalendarEvent } from './types';

const isIOS = Platform.OS === 'ios';

/** Newer phones show the form of their calendar for any app. */
const isPermissionNeeded = isIOS && Number.parseInt(String(Platform.Version), 10) < 17;

/** iOS shows nothing new above a sheet that is closing, and doesn't tell when it is gone. */
const SHEET_CLOSING_MILLISECONDS = 700;

export const addToCalendar: Calendar['addToCalendar'] = async ({
  days,
  location = '',
  notes = '',
  url = '',
  ...event
}) => {
  if (isPermissionNeeded && !(await requestCalendarPermissionsAsync()).granted) return false;
  if (isIOS) await new Promise((resolve) => setTimeout(resolve, SHEET_CLOSING_MILLISECONDS));
  // Events have no field for a link on Android.
  const details = isIOS ? { notes, url } : { notes: `${notes}\n\n${url}`.trim() };
  await createEventInCalendarAsync({ ...event, ...(days && describeDays(days)), ...details, location })
    // The form reports a change of mind as a failure on some phones.
    .catch(() => undefined);
  return true;
};

/**
 * iOS reads the days by the phone's own clock, and takes the last one for the end. Android reads them by UTC, and ends
 * at the midnight after.
 */
function describeDays({ first, last }: NonNullable<CalendarEvent['days']>) {
  const [startDate, endDate] = isIOS
    ? [new Date(first.year, first.month, first.day, 12), new Date(last.year, last.month, last.day, 12)]
    : [new Date(Date.UTC(first.year, first.month, first.day)), new Date(Date.UTC(last.year, last.month, last.day + 1))];
  return { allDay: true, startDate, endDate };
}
