import { isIntervalNow } from '@/data/dates/intervals';
import { getTimestamp } from '@/data/dates/timeZones';
import type { Event } from '@/data/records/event';

const getPlacesLeft = ({ attendeesCount = 0, hasLimitedAttendees, maxAttendees = 0 }: Event) =>
  hasLimitedAttendees ? maxAttendees - attendeesCount : Number.POSITIVE_INFINITY;

export const eventIsSoldOut = (event: Event) => getPlacesLeft(event) <= 0;
export const hasFewTicketsLeft = (event: Event) => getPlacesLeft(event) <= 2;
export const isEventPast = ({ endDate }: Event, now: number) => getTimestamp(endDate) < now;
export const isEventNow = ({ startDate, endDate }: Event, now: number) => isIntervalNow(startDate, endDate, now);

/** Whether an event can no longer be joined. */
export const isEventClosed = (event: Event, now: number) =>
  Boolean(event.cancelDate) || isEventPast(event, now) || eventIsSoldOut(event);
