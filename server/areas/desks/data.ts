import { DESK_TYPE_DEDICATED_DESK, DESK_TYPE_HOT_DESK, DESK_TYPE_OFFICE, type Desk } from '@/data/records/desk';
import type { DeskBooking } from '@/data/records/deskBooking';
import { createClock } from '../../data/clock';
import type { AddPicture } from '../../data/data';
import { HISTORY_LENGTH, pick } from '../../data/lists';
import { free, payCard, payCredits, payDayPasses } from '../../data/payments';
import { getUserRef, type Person } from '../../data/people';
import { drawDesk } from '../../data/pictures';

interface DesksData {
  desks: Desk[];
  deskBookings: (DeskBooking & { userRefOwner: string })[];
}
declare module '../../data/data' {
  interface Data extends DesksData {}
}

const desks: [string, string, Desk['type'], number, number?, number?][] = [
  ['harbor-pier', 'Quayside Tables', DESK_TYPE_HOT_DESK, 12, 2, 15],
  ['harbor-pier', 'Window Row', DESK_TYPE_HOT_DESK, 6],
  ['harbor-pier', 'Desk 21', DESK_TYPE_DEDICATED_DESK, 1, 3, 22],
  ['harbor-pier', 'Crow’s Nest', DESK_TYPE_OFFICE, 5],
  ['old-town-studios', 'The Long Bench', DESK_TYPE_HOT_DESK, 10, 2, 14],
  ['riverside-lofts', 'River Desks', DESK_TYPE_HOT_DESK, 8, undefined, 25],
];

export const createData = (addPicture: AddPicture): DesksData => ({
  desks: desks.map(([organizationRef, title, type, seats, credits, money], index) => {
    const id = `desk-${index + 1}`;
    const imageUrl = addPicture(id, drawDesk(index));
    return {
      id,
      organizationRef,
      title,
      type,
      seats,
      locale: 'en',
      description: 'A good chair, light from the side, and sockets within reach.',
      visibilityType: 'networkMembers',
      companies: [],
      imageKey: id,
      imageUrl,
      coverUrl: imageUrl,
      createDate: createClock('UTC')(-400),
      isCreditsEnabled: credits !== undefined,
      isMoneyEnabled: money !== undefined,
      isDayPassesEnabled: credits !== undefined,
      creditsPrice: credits ?? 0,
      creditsPriceDiscounted: credits ?? 0,
      moneyPrice: money ?? 0,
      moneyPriceDiscounted: money ?? 0,
    };
  }),
  deskBookings: createDeskBookings(),
});

function createDeskBookings() {
  const bookings: DesksData['deskBookings'] = [];
  const at = createClock('Europe/Berlin');
  const add = (person: Person, deskRef: string, day: number, seats: number, payment = free, isCanceled = false) =>
    bookings.push({
      id: `desk-booking-${bookings.length + 1}`,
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
  return bookings;
}
