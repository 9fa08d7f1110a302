import { getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import {
  getScheduleDateFrom,
  getScheduleDateTo,
  isSchedulePublicDateDisabled,
  type LocationAndViewer,
} from '@/features/bookings/rules/schedule';

/** Returns whether the location is open to the viewer now. `closedAllDay` means that it doesn't open today. */
export function getOpeningStatus(viewed: LocationAndViewer, now: number): 'open' | 'closed' | 'closedAllDay' {
  const { organization, membership } = viewed;
  const today = getDateObjectFromInTimezone({ date: now, timezoneId: organization.timezoneId });
  if (isSchedulePublicDateDisabled(organization, membership, today)) return 'closedAllDay';
  return getScheduleDateFrom(viewed, today) <= now && now < getScheduleDateTo(viewed, today) ? 'open' : 'closed';
}
