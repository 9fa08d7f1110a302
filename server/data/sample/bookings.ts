import { EVENT_APPLICATION_TYPE_BY_PURCHASE, type Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_ATTENDEE } from '@/data/records/eventUser';
import type { Data } from '../data';
import { drawEvent } from '../pictures';
import { addPicture } from './addPicture';
import { createClock, fromNow } from './clock';
import { free, payByInvoice, payCard, payCredits, payDayPasses } from './payments';
import { getUserRef, type Person } from './people';

/** More than one page of history. */
const HISTORY_LENGTH = 32;

const meetings = ['Sprint planning', 'Client call', 'Interview', 'Design review', 'Workshop', '', 'Budget', 'Demo'];
const pick = <Item>(items: readonly Item[], index: number) => items[index % items.length] as Item;

const eventKinds = [
  ['Breakfast for Everyone', 8, 1.5, 'Kitchen, ground floor'],
  ['Talk: What a Price Says', 18, 2, 'Captain’s Table'],
  ['Yoga on the Roof', 7, 1, 'Roof terrace'],
  ['Open Studio Night', 19, 3, 'All floors'],
  ['Film Club', 20, 2.5, ''],
] as const;

export function addBookings(data: Data) {
  addRoomBookings(data);
  addDeskBookings(data);
  addEvents(data);
  addVisits(data);
}

function addRoomBookings(data: Data) {
  const at = createClock('Europe/Berlin');
  const add = (
    person: Person,
    roomRef: string,
    dateStart: string,
    dateEnd: string,
    rest: Partial<Data['roomBookings'][number]> = {},
  ) =>
    data.roomBookings.push({
      id: `room-booking-${data.roomBookings.length + 1}`,
      organizationRef: data.rooms.find(({ id }) => id === roomRef)?.organizationRef ?? '',
      roomRef,
      userRefOwner: getUserRef(person),
      dateStart,
      dateEnd,
      createDate: fromNow(-3 * 24 * 60),
      refundThreshold: 'twoHours',
      ...free,
      ...rest,
    });

  // One that runs whenever somebody looks.
  add('ben', 'room-1', fromNow(-20), fromNow(40), { title: 'Quiet hour' });
  add('ben', 'room-2', at(1, 10), at(1, 11, 30), { title: 'Client call', memo: 'Bring the prints.', ...payCredits(6) });
  add('anna', 'room-5', at(1, 14), at(1, 16), { title: 'House meeting' });
  for (let index = 0; index < HISTORY_LENGTH; index += 1) {
    const day = -2 - index * 3;
    const hour = 9 + (index % 7);
    add('ben', pick(['room-1', 'room-2', 'room-3', 'room-6'], index), at(day, hour), at(day, hour + 1, 30), {
      title: pick(meetings, index),
      ...pick([free, payCredits(6), payCard(18), payByInvoice(27, 'GBP')], index),
      ...(index % 9 === 4 && { deleteDate: at(day - 1, 12) }),
    });
  }

  // What fills the calendars of the coming days, with gaps.
  const others: Person[] = ['daniel', 'elif', 'felix', 'grace', 'jonas', 'kateryna', 'hugo'];
  for (let day = 0; day < 7; day += 1)
    for (const [index, roomRef] of ['room-2', 'room-3', 'room-5'].entries())
      for (const hour of [8, 12, 17])
        if ((day + index + hour) % 4 !== 0)
          add(pick(others, day * 3 + index + hour), roomRef, at(day, hour), at(day, hour + 1 + (index % 2)), {
            title: pick(meetings, day + hour),
          });
}

function addDeskBookings(data: Data) {
  const at = createClock('Europe/Berlin');
  const add = (person: Person, deskRef: string, day: number, seats: number, payment = free, isCanceled = false) =>
    data.deskBookings.push({
      id: `desk-booking-${data.deskBookings.length + 1}`,
      organizationRef: 'harbor-pier',
      deskRef,
      userRefOwner: getUserRef(person),
      startDate: at(day),
      endDate: at(day + 1),
      seats,
      createDate: at(day - 2, 9),
      ...payment,
      ...(isCanceled && { deleteDate: at(day - 1, 9) }),
    });

  add('ben', 'desk-1', 2, 1, payDayPasses(1));
  add('anna', 'desk-2', 3, 2);
  for (let index = 0; index < HISTORY_LENGTH; index += 1)
    add(
      'ben',
      pick(['desk-1', 'desk-2', 'desk-3'], index),
      -1 - index * 4,
      1 + (index % 2),
      pick([payDayPasses(1), free, payCard(22)], index),
      index % 8 === 3,
    );
  for (let day = 0; day < 7; day += 1)
    add(pick(['felix', 'grace', 'hugo'], day), 'desk-1', day, 1 + (day % 3), payCredits(2));
}

function addEvents(data: Data) {
  const at = createClock('Europe/Berlin');
  for (let index = 0; index < HISTORY_LENGTH + 8; index += 1) {
    const [title, hour, length, location] = pick(eventKinds, index);
    const day = 30 - index * 5;
    const id = `event-${index + 1}`;
    const pictureUrl = addPicture(data, id, drawEvent(index % 5));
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
    data.events.push(event);

    const isAhead = day > 0;
    const guests: Person[] = isAhead
      ? ['felix', 'grace', ...(index % 3 === 2 ? (['ben', 'anna'] as const) : [])]
      : ['ben'];
    for (const guest of guests)
      data.eventUsers.push({
        id: `event-user-${data.eventUsers.length + 1}`,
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
}

function addVisits(data: Data) {
  const visit = { organizationRef: 'harbor-pier', visitorEmail: 'maria@example.org', visitorPhoneNumber: '' };
  data.visits = [
    {
      ...visit,
      id: 'visit-1',
      userRefHost: getUserRef('ben'),
      date: fromNow(150),
      code: 'K7M2QX',
      visitorName: 'Maria',
      visitorSurname: 'Vogel',
    },
    {
      ...visit,
      id: 'visit-2',
      userRefHost: getUserRef('anna'),
      date: fromNow(24 * 60),
      code: 'P3W9HT',
      visitorName: 'Tom',
      visitorSurname: 'Adler',
    },
  ];
}
