import { getDefaultCalendarSync, requestCalendarPermissions } from 'expo-calendar';
import type { Calendar } from './types';

export const addToCalendar: Calendar['addToCalendar'] = async ({ startDate, endDate, ...event }) => {
  const { granted } = await requestCalendarPermissions(true);
  if (!granted) return false;
  await getDefaultCalendarSync()
    .addEventWithForm({ ...event, startDate: new Date(startDate), endDate: new Date(endDate) })
    // The form reports a change of mind as a failure on some phones.
    .catch(() => undefined);
  return true;
};
