import type { IntlShape } from 'react-intl';
import { getTimestamp, type Instant } from '@/data/dates/timeZones';
import type { Event } from '@/data/records/event';
import type { EventUser } from '@/data/records/eventUser';
import { join } from '@/data/texts/texts';
import { isTicketBought } from './tickets';

/** What people have to know who come to an event. */
interface EventTimeAndPlace extends Pick<Event, 'cancelDate' | 'location'> {
  startDate: Instant;
  endDate: Instant;
}

/** What is different about where or when somebody is to come. It concerns nobody once the event is over or called off. */
export function getEventChange(event: EventTimeAndPlace, before: EventTimeAndPlace, now: number) {
  const isOpen = !event.cancelDate && [event, before].some(({ endDate }) => getTimestamp(endDate) > now);
  const isOther = (field: 'endDate' | 'startDate') => getTimestamp(event[field]) !== getTimestamp(before[field]);
  return {
    hasOtherPlace: isOpen && (event.location ?? '').trim() !== (before.location ?? '').trim(),
    hasOtherTime: isOpen && (isOther('startDate') || isOther('endDate')),
    /** Not everybody can come at another time: who has bought a ticket may return it until then. */
    isMoved: isOpen && isOther('startDate') && getTimestamp(event.startDate) > now,
  };
}

export type EventChange = ReturnType<typeof getEventChange>;

/** Whom a change concerns that is about to be saved. */
export function getChangeNotice(
  intl: IntlShape,
  { hasOtherPlace, hasOtherTime, isMoved }: EventChange,
  people: EventUser[],
): string | undefined {
  if (people.length === 0 || !(hasOtherPlace || hasOtherTime)) return undefined;
  return join([
    intl.formatMessage({ defaultMessage: 'This change affects attendees and hosts.' }),
    isMoved &&
      people.some(isTicketBought) &&
      intl.formatMessage({ defaultMessage: 'Tickets may be refundable until the event starts.' }),
  ]);
}
