import { EVENT_APPLICATION_TYPE_BY_PURCHASE, type Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_ATTENDEE, type EventUser } from '@/data/records/eventUser';
import { createClock } from '../../data/clock';
import type { AddPicture } from '../../data/data';
import { HISTORY_LENGTH, pick } from '../../data/lists';
import { free, payCard } from '../../data/payments';
import { getUserRef, type Person } from '../../data/people';
import { drawEvent } from '../../data/pictures';

interface EventsData {
  events: Event[];
  eventUsers: EventUser[];
}
declare module '../../data/data' {
  interface Data extends EventsData {}
}

const eventKinds = [
  ['Breakfast for Everyone', 8, 1.5, 'Kitchen, ground floor'],
  ['Talk: What a Price Says', 18, 2, 'Captain’s Table'],
  ['Yoga on the Roof', 7, 1, 'Roof terrace'],
  ['Open Studio Night', 19, 3, 'All floors'],
  ['Film Club', 20, 2.5, ''],
] as const;

export function createData(addPicture: AddPicture): EventsData {
  const events: Event[] = [];
  const eventUsers: EventUser[] = [];
  const at = createClock('Europe/Berlin');
  for (let index = 0; index < HISTORY_LENGTH + 8; index += 1) {
    const [title, hour, length, location] = pick(eventKinds, index);
    const day = 30 - index * 5;
    const id = `event-${index + 1}`;
    const pictureUrl = addPicture(id, drawEvent(index % 5));
    const isPaid = index % 5 === 1;
    const event: Event = {
      id,
      organizationRef: 'harbor-pier',
      title,
      location,
      locale: 'en',
      description: 'Come as you are, and bring somebody along.',
      startDate: at(day, hour),
      endDate: at(day, hour + Math.floor(length), (length % 1) * 60),
      imageKey: id,
      imageUrl: pictureUrl,
      coverUrl: pictureUrl,
      visibilityType: 'public',
      applicationType: EVENT_APPLICATION_TYPE_BY_PURCHASE,
      isCreditsEnabled: isPaid,
      creditsPrice: isPaid ? 2 : 0,
      isMoneyEnabled: isPaid,
      moneyPrice: isPaid ? 12 : 0,
      hasLimitedAttendees: index % 3 === 0,
      maxAttendees: 24,
      refundThreshold: 'oneDay',
    };
    events.push(event);

    const isAhead = day > 0;
    const guests: Person[] = isAhead
      ? ['felix', 'grace', ...(index % 3 === 2 ? (['ben', 'anna'] as const) : [])]
      : ['ben'];
    for (const guest of guests)
      eventUsers.push({
        id: `event-user-${eventUsers.length + 1}`,
        eventRef: id,
        role: EVENT_ROLE_TYPE_ATTENDEE,
        userRef: getUserRef(guest),
        organizationRef: event.organizationRef,
        createDate: at(day - 8, 12),
        ...(isPaid ? payCard(12) : free),
        ...(!isAhead && index % 10 === 9 && { deleteDate: at(day - 2, 12) }),
      });
    event.attendeesCount = guests.length;
  }
  return { events, eventUsers };
}
