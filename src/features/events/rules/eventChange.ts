import type { IntlShape } from 'react-intl';
import { getTimestamp, type Instant } from '@/data/dates/timeZones';
import type { Event } from '@/data/records/event';
import type { EventUser } from '@/data/records/eventUser';
import { join } from '@/data/texts/texts';
import { isPaidEventTicket } from './eventTickets';

/** Fields of an event whose changes matter to attendees. */
interface EventTimeAndPlace extends Pick<Event, 'cancelDate' | 'location'> {
  startDate: Instant;
  endDate: Instant;
}

/**
 * Returns whether the time or location of an event has changed. Changes don't matter if the event is over or cancelled.
 */
export function describeEventChange(event: EventTimeAndPlace, before: EventTimeAndPlace, now: number) {
  const isOpen = !event.cancelDate && [event, before].some(({ endDate }) => getTimestamp(endDate) > now);
  const isOther = (field: 'endDate' | 'startDate') => getTimestamp(event[field]) !== getTimestamp(before[field]);
  return {
    hasOtherPlace: isOpen && (event.location ?? '').trim() !== (before.location ?? '').trim(),
    hasOtherTime: isOpen && (isOther('startDate') || isOther('endDate')),
    /**
     * Whether the start has moved to another time in the future. If so, tickets can be refunded until the event starts.
     */
    isMoved: isOpen && isOther('startDate') && getTimestamp(event.startDate) > now,
  };
}

export type EventChange = ReturnType<typeof describeEventChange>;

/** Returns a notice about the attendees that are affected by an unsaved change. Undefined if there are none. */
export function getChangeNotice(
  intl: IntlShape,
  { hasOtherPlace, hasOtherTime, isMoved }: EventChange,
  people: EventUser[],
): string | undefined {
  if (people.length === 0 || !(hasOtherPlace || hasOtherTime)) return undefined;
  return join([
    intl.formatMessage({ defaultMessage: 'This change affects attendees and hosts.' }),
    isMoved &&
      people.some(isPaidEventTicket) &&
      intl.formatMessage({ defaultMessage: 'Tickets may be refundable until the event starts.' }),
  ]);
}
