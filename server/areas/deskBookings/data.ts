import type { DeskBooking } from '@/data/records/deskBooking';
import { HISTORY_LENGTH, pickCyclically } from '../../data/lists';
import { createCardPayment, createCreditsPayment, createDayPassesPayment, free } from '../../data/payments';
import { getUserRef, type Person } from '../../data/people';
import { createLocalDateGetter } from '../../data/sampleDates';

interface DeskBookingsData {
  deskBookings: (DeskBooking & { userRefOwner: string })[];
}
declare module '../../data/data' {
  interface Data extends DeskBookingsData {}
}

export function createData(): DeskBookingsData {
  const deskBookings: DeskBookingsData['deskBookings'] = [];
  const at = createLocalDateGetter('Europe/Berlin');
  const add = (person: Person, deskRef: string, day: number, seats: number, payment = free, isCanceled = false) =>
    deskBookings.push({
      id: `desk-booking-${deskBookings.length + 1}`,
      organizationRef: 'harbor-pier',
      deskRef,
      userRefOwner: getUserRef(person),
      startDate: at(day),
      endDate: at(day + 1),
      seats,
      createDate: at(Math.min(day - 2, -1), 9),
      ...payment,
      ...(isCanceled && { deleteDate: at(day - 1, 9) }),
    });

  add('ben', 'desk-1', 2, 1, createDayPassesPayment(1));
  add('anna', 'desk-2', 3, 2);
  const purchases = [
    { deskRef: 'desk-1', seats: 2, payment: createDayPassesPayment(2) },
    { deskRef: 'desk-2', seats: 1, payment: free },
    { deskRef: 'desk-3', seats: 1, payment: createCardPayment(22) },
  ];
  for (let index = 0; index < HISTORY_LENGTH; index += 1) {
    const { deskRef, seats, payment } = pickCyclically(purchases, index);
    add('ben', deskRef, -1 - index * 4, seats, payment, index % 8 === 3);
  }
  for (let day = 0; day < 7; day += 1) {
    const seats = 1 + (day % 3);
    add(pickCyclically(['felix', 'grace', 'hugo'], day), 'desk-1', day, seats, createCreditsPayment(2 * seats));
    // Keep this desk fully booked all week.
    add(pickCyclically(['ines', 'liam'], day), 'desk-7', day, 1, createCardPayment(22));
  }
  return { deskBookings };
}
