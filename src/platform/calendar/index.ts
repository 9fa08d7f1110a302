import { createEventInCalendarAsync, requestCalendarPermissionsAsync } from 'expo-calendar/legacy';
import { Platform } from 'react-native';
import type { Calendar, CalendarEvent } from './types';

const isIOS = Platform.OS === 'ios';

/** Since iOS 17, apps can show the system's form for new events without permission. */
const isPermissionNeeded = isIOS && Number.parseInt(String(Platform.Version), 10) < 17;

/** Duration of the closing animation of a modal. iOS shows no new modal during it, and has no event for its end. */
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
  // Android's calendar events have no URL field.
  const details = isIOS ? { notes, url } : { notes: `${notes}\n\n${url}`.trim() };
  await createEventInCalendarAsync({ ...event, ...(days && getAllDayFields(days)), ...details, location })
    // Some phones reject the promise if the user cancels.
    .catch(() => undefined);
  return true;
};

/**
 * Creates the dates of an all-day event. iOS expects them in the device's time zone and includes the last day; Android
 * expects UTC and excludes the end.
 */
function getAllDayFields({ first, last }: NonNullable<CalendarEvent['days']>) {
  const [startDate, endDate] = isIOS
    ? [new Date(first.year, first.month, first.day, 12), new Date(last.year, last.month, last.day, 12)]
    : [new Date(Date.UTC(first.year, first.month, first.day)), new Date(Date.UTC(last.year, last.month, last.day + 1))];
  return { allDay: true, startDate, endDate };
}
