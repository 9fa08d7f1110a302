import { createIntl } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { getRoomDetailsOverview } from './roomDetailsOverview';

const intl = createIntl({ locale: 'en' });
const organization = { currencyCode: 'USD', creditsEnabled: true } as Organization;
const member = { roleType: 'MEMBER_ROLE_TYPE' } as const;
const admin = { roleType: 'ADMIN_ROLE_TYPE' } as const;

test('lists all booking rules of a room', () => {
  const room = {
    minimumTime: 30,
    maximumTime: 1440,
    preparationMinutes: 'PROPERTY_PREPARATION_MINUTES_FIFTEEN_MINUTES',
    numberOfSeats: 6,
    isMoneyEnabled: true,
    moneyPriceDiscounted: 10,
    bookingRefundThreshold: 'oneDay',
    bookingAutoReleaseEnabled: true,
    bookingAutoReleaseInterval: 'AUTO_RELEASE_INTERVAL_TYPE_TEN_MINUTES',
    bookingCheckInInterval: 'CHECK_IN_INTERVAL_TYPE_FIVE_MINUTES',
    companies: [{ title: 'Globex' }, { title: 'acme' }],
  } as Room;
  expect(getRoomDetailsOverview({ intl, membership: admin, organization, room }).split('\n')).toEqual([
    '- Minimum booking time is 30 minutes.',
    '- Maximum booking time is 1 day.',
    '- Preparation time between bookings is 15 minutes.',
    '- This room can fit up to 6 people.',
    '- The booking price is $5.00 per 30 minutes.',
    '- Bookings canceled 1 day before a starting time will be refunded.',
    '- The room is assigned to acme and Globex.',
  ]);
  expect(getRoomDetailsOverview({ intl, membership: member, organization, room })).not.toContain('Globex');

  const forCredits = { ...room, isCreditsEnabled: true, creditsPriceDiscounted: 2 };
  const describe = (membership?: typeof member, viewed: Room = forCredits) =>
    getRoomDetailsOverview({ intl, membership, organization, room: viewed });
  expect(describe(member)).toContain('The booking price is 1 ☆ or $5.00 per 30 minutes.');
  expect(describe()).toContain('The booking price is $5.00 per 30 minutes.');
  expect(describe(member, { ...room, moneyPriceDiscounted: 0 })).not.toContain('refunded');
  // A room that is free in credits or money is free.
  expect(describe(member, { ...forCredits, creditsPriceDiscounted: 0 })).not.toContain('price');
  expect(describe(member, { ...room, numberOfSeats: 1 })).toContain('one person');

  // Paid bookings aren't cancelled if nobody checks in.
  const free = { ...room, isMoneyEnabled: false };
  expect(getRoomDetailsOverview({ intl, membership: member, organization, room: free }).split('\n').slice(-2)).toEqual([
    '- If nobody checks in, bookings auto-cancel after 10 minutes.',
    '- Check in starts 5 minutes before a booking.',
  ]);
});

test("omits rules that a room doesn't have", () => {
  const room = {
    minimumTime: 20,
    maximumTime: 20,
    preparationMinutes: 'PROPERTY_PREPARATION_MINUTES_ZERO_MINUTES',
    numberOfSeats: null,
    bookingCheckInInterval: 'CHECK_IN_INTERVAL_TYPE_ZERO_MINUTES',
  } as Room;
  expect(getRoomDetailsOverview({ intl, membership: admin, organization, room })).toBe('');
});
