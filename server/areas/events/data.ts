import { DAY } from '@/data/dates/durations';
import { EVENT_APPLICATION_TYPE_BY_PURCHASE, EVENT_APPLICATION_TYPE_NONE, type Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_ATTENDEE, EVENT_ROLE_TYPE_HOST, type EventUser } from '@/data/records/eventUser';
import type { AddPicture } from '../../data/data';
import { HISTORY_LENGTH, pickCyclically } from '../../data/lists';
import { createCardPayment, createCreditsPayment, free } from '../../data/payments';
import { getUserRef, type Person } from '../../data/people';
import { drawEvent } from '../../data/pictures';
import { createLocalDateGetter, minutesFromNow } from '../../data/sampleDates';

interface EventsData {
  events: Event[];
  eventUsers: EventUser[];
}
declare module '../../data/data' {
  interface Data extends EventsData {}
}

interface SampleEvent extends Omit<Partial<Event>, 'id'> {
  title: string;
  startDate: string;
  endDate: string;
  hosts?: Person[];
  guests?: Person[];
  /** How the guests have paid. By default, by card if the event has a price. */
  payment?: typeof free;
}

type GetLocalDate = ReturnType<typeof createLocalDateGetter>;

const createDates = (at: GetLocalDate, day: number, hour: number, length: number) => ({
  startDate: at(day, hour),
  endDate: at(day, hour + Math.floor(length), (length % 1) * 60),
});

const createPrices = (creditsPrice: number, moneyPrice: number) => ({
  isCreditsEnabled: true,
  creditsPrice,
  isMoneyEnabled: true,
  moneyPrice,
});

const recurringEvents = [
  ['Breakfast for Everyone', 8, 1.5, 'Kitchen, ground floor'],
  ['Talk: What a Price Says', 18, 2, 'Captain’s Table'],
  ['Yoga on the Roof', 7, 1, 'Roof terrace'],
  ['Open Studio Night', 19, 3, 'All floors'],
  ['Film Club', 20, 2.5, ''],
] as const;

/** Events every five days, for more than half a year. */
const createRecurringEvents = (at: GetLocalDate) =>
  Array.from({ length: HISTORY_LENGTH + 8 }, (_, index): SampleEvent => {
    const [title, hour, length, location] = pickCyclically(recurringEvents, index);
    const day = 30 - index * 5;
    const comingGuests: Person[] = ['felix', 'grace', ...(index % 3 === 2 ? (['ben', 'anna'] as const) : [])];
    return {
      title,
      location,
      ...createDates(at, day, hour, length),
      ...(index % 5 === 1 && createPrices(2, 12)),
      hasLimitedAttendees: index % 3 === 0,
      hosts: ['clara'],
      guests: day > 0 ? comingGuests : ['ben'],
    };
  });

/** Events with special properties, such as cancelled, sold out or several days long. */
const createEdgeCaseEvents = (at: GetLocalDate): SampleEvent[] => [
  {
    title: 'Open Doors',
    startDate: minutesFromNow(-60),
    endDate: minutesFromNow(120),
    location: 'Front desk',
    hosts: ['elif'],
    guests: ['hugo', 'ines'],
  },
  {
    title: 'Summer Party on the Pier',
    ...createDates(at, 3, 18, 5),
    ...createPrices(3, 18),
    hasLimitedAttendees: true,
    maxAttendees: 4,
    guests: ['felix', 'grace', 'hugo', 'ines'],
  },
  {
    title: 'Repair Café: Bring What Is Broken, and Somebody Who Likes to Take Things Apart',
    description:
      'Lamps, bicycles, jackets, radios: **most of it can be mended.** We have the tools, the thread and the patience.\n\nSee [what was saved last time](https://example.com/repair-cafe), or write to pier@example.com if it is too big to carry.',
    location: 'Workshop on the second floor, behind the kitchen; take the stairs by the courtyard',
    ...createDates(at, 4, 16, 3),
    ...createPrices(1, 5),
    hasLimitedAttendees: true,
    maxAttendees: 5,
    refundThreshold: 'oneHour',
    hosts: ['elif', 'felix'],
    guests: ['grace', 'hugo', 'ines', 'mei'],
  },
  {
    title: 'Members’ Assembly',
    ...createDates(at, 6, 17, 2),
    visibilityType: 'members',
    applicationType: EVENT_APPLICATION_TYPE_NONE,
    hosts: ['daniel'],
  },
  {
    title: 'Winter Swim',
    ...createDates(at, 8, 7, 1),
    ...createPrices(1, 4),
    cancelDate: at(-1, 9),
    guests: ['liam', 'mei'],
  },
  { title: 'Plans for Next Year', ...createDates(at, 9, 10, 2), visibilityType: 'admins' },
  {
    title: '도예 입문',
    description: '흙을 만지며 쉬어 가는 저녁입니다.\n\n앞치마는 준비되어 있어요.',
    locale: 'ko',
    ...createDates(at, 12, 19, 2),
    ...createPrices(4, 25),
    refundThreshold: 'noRefund',
    hosts: ['seoyeon'],
  },
  {
    title: 'Late Night Printing',
    organizationRef: 'old-town-studios',
    ...createDates(at, 5, 20, 3),
    ...createPrices(2, 15),
    guests: ['liam'],
    // This location has no payment gateway for cards.
    payment: createCreditsPayment(2),
  },
  {
    title: 'Days without Meetings',
    description: 'No room can be booked, and nobody asks when you have a minute.',
    startDate: at(1),
    endDate: at(4),
    location: 'All floors',
    guests: ['felix', 'grace'],
  },
];

export function createData(addPicture: AddPicture): EventsData {
  const at = createLocalDateGetter('Europe/Berlin');
  const samples = [...createRecurringEvents(at), ...createEdgeCaseEvents(at)];
  const events: Event[] = [];
  const eventUsers: EventUser[] = [];

  for (const [index, { guests = [], hosts = [], payment, ...details }] of samples.entries()) {
    const id = `event-${index + 1}`;
    const pictureUrl = addPicture(id, drawEvent(index % 5));
    const event: Event = {
      id,
      organizationRef: 'harbor-pier',
      locale: 'en',
      description: 'Come as you are, and bring somebody along.',
      imageKey: id,
      imageUrl: pictureUrl,
      coverUrl: pictureUrl,
      visibilityType: 'public',
      applicationType: EVENT_APPLICATION_TYPE_BY_PURCHASE,
      isCreditsEnabled: false,
      creditsPrice: 0,
      isMoneyEnabled: false,
      moneyPrice: 0,
      maxAttendees: 24,
      refundThreshold: 'oneDay',
      ...details,
    };
    events.push(event);

    const daysAgo = Math.floor((Date.parse(event.startDate) - Date.now()) / DAY);
    const addTicket = (person: Person, ticket: Partial<EventUser>) =>
      eventUsers.push({
        id: `event-user-${eventUsers.length + 1}`,
        eventRef: id,
        role: EVENT_ROLE_TYPE_ATTENDEE,
        userRef: getUserRef(person),
        organizationRef: event.organizationRef,
        createDate: at(Math.min(daysAgo - 8, -1), 12),
        ...free,
        ...ticket,
      });
    for (const host of hosts) addTicket(host, { role: EVENT_ROLE_TYPE_HOST });
    for (const guest of guests)
      addTicket(guest, {
        ...(payment ?? (event.moneyPrice ? createCardPayment(event.moneyPrice) : free)),
        ...(daysAgo < 0 && index % 10 === 9 && { deleteDate: at(daysAgo - 2, 12) }),
      });
  }
  return { events, eventUsers };
}
