/*
 * Fills a data object with the sample locations, their rooms and desks, and the door access
 * records of one location. The tables at the top are plain constants, and `addPlaces` turns them
 * into full records, deriving ids from the position in each table and storing a picture under a
 * matching key as it goes. Rooms, desks and locks point to their location through
 * `organizationRef`, so the location ids in the tables must match those in `locations`. The lists
 * are assigned, not appended to, so whatever they held before the call is replaced.
 */
import { DESK_TYPE_DEDICATED_DESK, DESK_TYPE_HOT_DESK, DESK_TYPE_OFFICE, type Desk } from '@/data/records/desk';
import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import type { Data } from '../data';
import { drawDesk, drawHouse, drawRoom } from '../pictures';
import { addPicture } from './addPicture';
import { createClock } from './clock';

/** Open every day until late, so that a newcomer can try everything at once. */
const openHours: Partial<Organization> = {
  roomBookingFromTime: '06:00',
  roomBookingUntilTime: '23:00',
  roomBookingMondayEnabled: true,
  roomBookingTuesdayEnabled: true,
  roomBookingWednesdayEnabled: true,
  roomBookingThursdayEnabled: true,
  roomBookingFridayEnabled: true,
  roomBookingSaturdayEnabled: true,
  roomBookingSundayEnabled: true,
  roomBookingPublicScheduleEnabled: false,
  closedDays: [],
  closedDaysPublic: [],
};

/**
 * These reach a location through `shared`, so a change here affects all four. A location can still
 * narrow one of them after the spread: `garden-house` sets `informationVisibilityType` back from
 * 'public' to 'members'.
 */
const visibilities: Partial<Organization> = {
  informationVisibilityType: 'public',
  roomsVisibilityType: 'networkMembers',
  desksVisibilityType: 'networkMembers',
  membershipVisibilityType: 'members',
  communityVisibilityType: 'members',
  streamVisibilityType: 'networkMembers',
  streamPostPermissionType: 'members',
  streamCommentsVisibilityType: 'networkMembers',
  streamCommentPermissionType: 'members',
  eventsVisibilityType: 'public',
  servicesVisibilityType: 'members',
  benefitsVisibilityType: 'members',
  visitorsVisibilityType: 'members',
  supportVisibilityType: 'members',
  kisiAccessVisibilityType: 'members',
};

/**
 * Only `harbor-pier` and `old-town-studios` spread this. The other two locations name the few
 * features they have, and a flag that they leave out is undefined, not false.
 */
const everythingOn: Partial<Organization> = {
  roomBookingEnabled: true,
  deskBookingEnabled: true,
  streamEnabled: true,
  eventsEnabled: true,
  servicesEnabled: true,
  benefitsEnabled: true,
  visitorsEnabled: true,
  visitorsCheckOutEnabled: true,
  visitorsLeaveContactsEnabled: true,
  supportEnabled: true,
  creditsEnabled: true,
  dayPassesEnabled: true,
  chargeCardEnabled: true,
  taxEnabled: true,
};

/**
 * Defaults must be spread first in a location, because later properties win. That is how
 * `garden-house` gets the locale 'ko' and `old-town-studios` its own closed days. The empty arrays
 * are single objects that several locations refer to, so give a location a new array instead of
 * pushing into one of these.
 */
const shared: Partial<Organization> = {
  networkRef: 'network-1',
  locale: 'en',
  descriptionLocale: 'en',
  roomBookingPeriod: 'BOOKING_PERIOD_THREE_MONTHS',
  deskBookingPeriod: 'BOOKING_PERIOD_THREE_MONTHS',
  roomBookForFree: 'ORGANIZATION_ROOM_BOOK_FOR_FREE_UNLIMITED',
  billingCycleAnchor: 'any',
  billDueDays: 14,
  altCurrencies: [],
  ...openHours,
  ...visibilities,
};

/**
 * The order matters: the index selects the drawings in `addPlaces`, so moving a location changes
 * its pictures, though not its ids or picture keys. The four differ on purpose-relevant points
 * such as currency, time zone, language and tax, with tax included in prices at the first and not
 * at the second. Closed days are written as month and day without a year.
 */
const locations: Organization[] = [
  {
    ...shared,
    ...everythingOn,
    id: 'harbor-pier',
    title: 'Harbor Pier',
    address: 'Am Sandtorkai 12, 20457 Hamburg',
    timezoneId: 'Europe/Berlin',
    currencyCode: 'EUR',
    taxRate: 19,
    taxIsInclusive: true,
    altCurrencies: [
      {
        id: 'harbor-pier-usd',
        organizationRef: 'harbor-pier',
        currencyCode: 'USD',
        exchangeRate: 1.08,
        isAutoUpdate: true,
      },
    ],
    description:
      'Four floors above the water, with quiet corners, a **roof terrace** and the best coffee on the quay.\n\nThe front desk is there from 8 to 18.',
    phoneNumber: '+494055501234',
    email: 'pier@example.com',
    link: 'https://example.com/harbor-pier',
    wifiSSID: 'Harbor Pier',
    wifiPassword: 'high-tide-at-noon',
    policyDetails: 'Bookings can be cancelled without charge until two hours before they start.',
    kisiConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
    stripeConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
    paypalConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
    saltoKSConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
    planSelfSignupAvailable: true,
  },
  {
    ...shared,
    ...everythingOn,
    id: 'old-town-studios',
    title: 'Old Town Studios',
    address: '8 Brick Lane, London E1 6PU',
    timezoneId: 'Europe/London',
    currencyCode: 'GBP',
    taxRate: 20,
    taxIsInclusive: false,
    closedDays: ['12-25', '12-26', '01-01'],
    description: 'Studios for people who make things, around a yard full of plants.',
    wifiSSID: 'Old Town',
    wifiPassword: 'under-the-fig-tree',
  },
  {
    ...shared,
    id: 'riverside-lofts',
    title: 'Riverside Lofts',
    address: '210 Water Street, Brooklyn, NY 11201',
    timezoneId: 'America/New_York',
    currencyCode: 'USD',
    roomBookingEnabled: true,
    deskBookingEnabled: true,
    eventsEnabled: true,
    streamEnabled: true,
    description: 'High windows, long tables and a view of the bridge.',
  },
  {
    ...shared,
    id: 'garden-house',
    title: 'Garden House',
    address: '서울특별시 종로구 북촌로 21',
    timezoneId: 'Asia/Seoul',
    currencyCode: 'KRW',
    locale: 'ko',
    descriptionLocale: 'ko',
    informationVisibilityType: 'members',
    roomBookingEnabled: true,
    description: '조용한 정원이 있는 작업실입니다.',
  },
];

/**
 * `satisfies` checks the names and values against `Room` but keeps the fields required after the
 * spread, whereas an annotation of `Partial<Room>` would make each of them optional. The limits 30
 * and 480 are both multiples of the booking step of 15. All rooms refer to the same empty
 * `companies` array, so restrict a room by assigning a new array to it.
 */
const roomRules = {
  locale: 'en',
  visibilityType: 'networkMembers',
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

/** Location, name, seats, credits and money for an hour; a room without a price is free. */
const rooms: [string, string, number, number?, number?][] = [
  ['harbor-pier', 'Lighthouse', 6],
  ['harbor-pier', 'Atlas', 10, 4, 24],
  ['harbor-pier', 'Compass', 4, 2, 12],
  ['harbor-pier', 'Signal Box', 1],
  ['harbor-pier', 'Captain’s Table', 14, 6, 38],
  ['old-town-studios', 'Loom', 8, 3, 18],
  ['old-town-studios', 'Kiln', 4],
  ['riverside-lofts', 'Bridge', 12, undefined, 45],
  ['riverside-lofts', 'Ferry', 4],
  ['garden-house', '매화', 6],
];

/**
 * Location, name, type, seats, credits and money. An `undefined` in the fifth place skips the
 * credits and still gives a money price, as for the River Desks, which cost 25 and can't be paid
 * with credits. Add new desks at the end, because the position determines the id.
 */
const desks: [string, string, Desk['type'], number, number?, number?][] = [
  ['harbor-pier', 'Quayside Tables', DESK_TYPE_HOT_DESK, 12, 2, 15],
  ['harbor-pier', 'Window Row', DESK_TYPE_HOT_DESK, 6],
  ['harbor-pier', 'Desk 21', DESK_TYPE_DEDICATED_DESK, 1, 3, 22],
  ['harbor-pier', 'Crow’s Nest', DESK_TYPE_OFFICE, 5],
  ['old-town-studios', 'The Long Bench', DESK_TYPE_HOT_DESK, 10, 2, 14],
  ['riverside-lofts', 'River Desks', DESK_TYPE_HOT_DESK, 8, undefined, 25],
];

/**
 * Locations, rooms and desks all store their pictures through `addPicture`, which returns the URL
 * to put into the record. The keys can't collide, since they start with a location id, 'room-' or
 * 'desk-'.
 */
export function addPlaces(data: Data) {
  // Each location gets three pictures: a house, a room and a desk. The shifted indexes vary the
  // drawings, so the second location, with index 1, gets house 1, room 2 and desk 3.
  data.organizations = locations.map((location, index) => ({
    ...location,
    media: [drawHouse(index), drawRoom(index + 1), drawDesk(index + 2)].map((picture, position) => {
      // The position keeps the three keys of a location apart, for example 'harbor-pier-0' to
      // 'harbor-pier-2'.
      const key = `${location.id}-${position}`;
      return { key, url: addPicture(data, key, picture), mime: 'image/svg+xml', width: 1600, height: 800 };
    }),
  }));

  // Computed once, so that all rooms and desks share the same creation date, whatever the time
  // zone of their location.
  const createDate = createClock('UTC')(-400);
  // A price is enabled by its presence in the table, and a missing one is stored as 0. Bridge has
  // no credits but 45 in money, so it gets `isCreditsEnabled` false with `priceCredits` 0, and
  // `isMoneyEnabled` true with `priceMoney` 45. An explicit 0 in the table would count as an
  // enabled price. The discounted prices equal the normal ones, so no discount applies.
  data.rooms = rooms.map(([organizationRef, title, numberOfSeats, credits, money], index) => {
    // Ids count from 1 across all locations, so Loom, the sixth row, is 'room-6'. Inserting a row
    // higher up renumbers the rooms after it.
    const id = `room-${index + 1}`;
    const imageUrl = addPicture(data, id, drawRoom(index));
    return {
      ...roomRules,
      id,
      organizationRef,
      title,
      numberOfSeats,
      description: `For up to ${numberOfSeats}, with a screen and a whiteboard.`,
      visibilityType: 'networkMembers',
      imageKey: id,
      imageUrl,
      coverUrl: imageUrl,
      createDate,
      isCreditsEnabled: credits !== undefined,
      isMoneyEnabled: money !== undefined,
      priceCredits: credits ?? 0,
      creditsPriceDiscounted: credits ?? 0,
      priceMoney: money ?? 0,
      moneyPriceDiscounted: money ?? 0,
    };
  });

  // Prices work as for rooms, but the fields are called `creditsPrice` and `moneyPrice` here. Day
  // passes have no column of their own: a desk accepts them exactly when it has a price in
  // credits.
  data.desks = desks.map(([organizationRef, title, type, seats, credits, money], index) => {
    const id = `desk-${index + 1}`;
    const imageUrl = addPicture(data, id, drawDesk(index));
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
      createDate,
      isCreditsEnabled: credits !== undefined,
      isMoneyEnabled: money !== undefined,
      isDayPassesEnabled: credits !== undefined,
      creditsPrice: credits ?? 0,
      creditsPriceDiscounted: credits ?? 0,
      moneyPrice: money ?? 0,
      moneyPriceDiscounted: money ?? 0,
    };
  });

  // Locks and access groups all belong to this one location, which is also the only one whose door
  // systems are marked as connected.
  const organizationRef = 'harbor-pier';
  // The locks cover different states: two plain ones, one with a geofence and the position that it
  // needs, one locked down while online, and one offline.
  data.locks = [
    { id: 'lock-1', organizationRef, name: 'Main Entrance', isOnline: true },
    { id: 'lock-2', organizationRef, name: 'Third Floor', isOnline: true },
    {
      id: 'lock-3',
      organizationRef,
      name: 'Garage',
      isOnline: true,
      geofenceRestrictionEnabled: true,
      position: { latitude: 53.5438, longitude: 9.9943 },
    },
    { id: 'lock-4', organizationRef, name: 'Roof Terrace', isOnline: true, isLockedDown: true },
    { id: 'lock-5', organizationRef, name: 'Bicycle Cellar', isOnline: false },
  ];
  // The ids are numbers here, while those of the access groups below are strings.
  data.kisiGroups = [
    { id: 101, organizationRef, name: 'Members' },
    { id: 102, organizationRef, name: 'Offices on the third floor' },
  ];
  data.saltoksAccessGroups = [
    { id: 'salto-1', organizationRef, title: 'Lockers' },
    { id: 'salto-2', organizationRef, title: 'Meeting rooms' },
  ];
}
