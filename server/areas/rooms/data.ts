import type { Room } from '@/data/records/room';
import type { AddPicture } from '../../data/data';
import { drawRoom } from '../../data/pictures';
import { createLocalDateGetter } from '../../data/sampleDates';

interface RoomsData {
  rooms: Room[];
}
declare module '../../data/data' {
  interface Data extends RoomsData {}
}

const sharedRoomFields = {
  locale: 'en',
  visibilityType: 'public',
  companies: [],
  minimumTime: 30,
  maximumTime: 480,
  bookingStepMinutes: 15,
  preparationMinutes: 'PROPERTY_PREPARATION_MINUTES_ZERO_MINUTES',
  bookingRefundThreshold: 'twoHours',
  bookingAutoReleaseEnabled: false,
  bookingAutoReleaseInterval: 'AUTO_RELEASE_INTERVAL_TYPE_FIVE_MINUTES',
  bookingCheckInInterval: 'CHECK_IN_INTERVAL_TYPE_ZERO_MINUTES',
} satisfies Partial<Room>;

/** Location, title, seats, and price per hour in credits and money. Rooms without a price are free. */
const rooms: [string, string, number, number?, number?, Partial<Room>?][] = [
  ['harbor-pier', 'Lighthouse', 6],
  ['harbor-pier', 'Atlas', 10, 4, 24],
  ['harbor-pier', 'Compass', 4, 2, 12],
  ['harbor-pier', 'Signal Box', 1, undefined, undefined, { bookingAutoReleaseEnabled: true }],
  [
    'harbor-pier',
    'Captain’s Table',
    14,
    6,
    38,
    { preparationMinutes: 'PROPERTY_PREPARATION_MINUTES_FIFTEEN_MINUTES', bookingRefundThreshold: 'twoDays' },
  ],
  ['old-town-studios', 'Loom', 8, 3, 18],
  ['old-town-studios', 'Kiln', 4],
  ['riverside-lofts', 'Bridge', 12, undefined, 45],
  ['riverside-lofts', 'Ferry', 4],
  ['garden-house', '매화', 6],
  [
    'harbor-pier',
    'Chart Room',
    5,
    undefined,
    undefined,
    { companies: [{ id: 'brightside', title: 'Brightside Design' }] },
  ],
];

export const createData = (addPicture: AddPicture): RoomsData => ({
  rooms: rooms.map(([organizationRef, title, numberOfSeats, credits, money, rules], index) => {
    const id = `room-${index + 1}`;
    const imageUrl = addPicture(id, drawRoom(index));
    return {
      ...sharedRoomFields,
      id,
      organizationRef,
      title,
      numberOfSeats,
      description: `For up to ${numberOfSeats}, with a screen and a whiteboard.`,
      imageKey: id,
      imageUrl,
      coverUrl: imageUrl,
      createDate: createLocalDateGetter('UTC')(-400),
      isCreditsEnabled: credits !== undefined,
      isMoneyEnabled: money !== undefined,
      priceCredits: credits ?? 0,
      priceMoney: money ?? 0,
      ...rules,
    };
  }),
});
