import { DAY } from '@/data/dates/durations';
import type { RoomBooking } from '@/data/records/roomBooking';
import { HISTORY_LENGTH, pickCyclically } from '../../data/lists';
import { createCardPayment, createCreditsPayment, createInvoicePayment, free } from '../../data/payments';
import { getUserRef, type Person } from '../../data/people';
import { createLocalDateGetter, minutesFromNow } from '../../data/sampleDates';

interface RoomBookingsData {
  roomBookings: (RoomBooking & { userRefOwner: string; moveDate?: string })[];
  /** Timestamp. Reminders were sent for all bookings that start until then. */
  roomsRemindedUntil: number;
}
declare module '../../data/data' {
  interface Data extends RoomBookingsData {}
}

const sampleMeetings = [
  'Sprint planning',
  'Client call',
  'Interview',
  'Design review',
  'Workshop',
  '',
  'Budget',
  'Demo',
];

export function createData(): RoomBookingsData {
  const roomBookings: RoomBookingsData['roomBookings'] = [];
  const at = createLocalDateGetter('Europe/Berlin');
  const add = (person: Person, roomRef: string, dateStart: string, dateEnd: string, rest: Partial<RoomBooking> = {}) =>
    roomBookings.push({
      id: `room-booking-${roomBookings.length + 1}`,
      organizationRef: roomRef === 'room-6' ? 'old-town-studios' : 'harbor-pier',
      roomRef,
      userRefOwner: getUserRef(person),
      dateStart,
      dateEnd,
      createDate: new Date(
        Math.min(Date.parse(dateStart) - DAY, Date.now() - (1 + (roomBookings.length % 9)) * DAY),
      ).toISOString(),
      refundThreshold: roomRef === 'room-5' ? 'twoDays' : 'twoHours',
      ...free,
      ...rest,
    });

  // In progress when the server starts.
  add('ben', 'room-1', minutesFromNow(-20), minutesFromNow(40), { title: 'Quiet hour' });
  add('ben', 'room-2', at(1, 10), at(1, 11, 30), {
    title: 'Client call',
    memo: 'Bring the prints.',
    ...createCreditsPayment(6),
  });
  add('anna', 'room-5', at(1, 14), at(1, 16), { title: 'House meeting' });
  for (let index = 0; index < HISTORY_LENGTH; index += 1) {
    const day = -2 - index * 3;
    const hour = 9 + (index % 7);
    add('ben', pickCyclically(['room-1', 'room-2', 'room-3', 'room-6'], index), at(day, hour), at(day, hour + 1, 30), {
      title: pickCyclically(sampleMeetings, index),
      ...pickCyclically([free, createCreditsPayment(6), createCardPayment(18), createInvoicePayment(27, 'GBP')], index),
      ...(index % 9 === 4 && { deleteDate: at(day - 1, 12) }),
    });
  }

  // Fill the calendars of the next seven days, with gaps.
  const others: Person[] = ['daniel', 'elif', 'felix', 'grace', 'jonas', 'kateryna', 'hugo'];
  for (let day = 0; day < 7; day += 1)
    for (const [index, roomRef] of ['room-2', 'room-3', 'room-5'].entries())
      for (const hour of [8, 12, 17])
        if ((day + index + hour) % 4 !== 0)
          add(pickCyclically(others, day * 3 + index + hour), roomRef, at(day, hour), at(day, hour + 1 + (index % 2)), {
            title: pickCyclically(sampleMeetings, day + hour + index * 3),
          });
  return { roomBookings, roomsRemindedUntil: 0 };
}
