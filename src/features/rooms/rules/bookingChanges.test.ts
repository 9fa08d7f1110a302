import { createIntl } from 'react-intl';
import type { Refund } from '@/data/records/refund';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { showToast } from '@/platform/toast';
import {
  displayAlertSuccessBookingEdit,
  getBookingPriceCredits,
  isMembershipCanChangeBookingDuration,
} from './bookingChanges';

jest.mock('@/platform/toast', () => ({ showToast: jest.fn() }));

const intl = createIntl({ locale: 'en' });
const HOUR = 3_600_000;

test('calculates the price of a booking from its duration, and never returns a negative one', () => {
  const price = (bookingTimeToMsec: number, priceCredits?: number) =>
    getBookingPriceCredits({ bookingTimeFromMsec: HOUR, bookingTimeToMsec, priceCredits });
  expect([price(2.5 * HOUR, 2), price(2.5 * HOUR, 0), price(0, 2), price(2.5 * HOUR)]).toEqual([3, 0, 0, undefined]);
});

const bill = (amount: number, grossAmount = amount, billRef = 'bill-1') => ({
  paymentType: 'PAYMENT_TYPE_USER_BILL',
  billItem: { amount, grossAmount, billRef, currencyCode: 'EUR' },
});
const credits = (amount: number) => ({
  paymentType: 'PAYMENT_TYPE_CREDITS_PERSONAL',
  transaction: { credits: { amount } },
});
const free = { paymentType: 'PAYMENT_TYPE_FREE' };
const card = { paymentType: 'PAYMENT_TYPE_STRIPE', transaction: { money: { amount: 15, currencyCode: 'EUR' } } };

test.each([
  ['can', 'by the booker, in a free room', free, 'me', {}],
  ['cannot', 'by another user, in a free room', free, 'you', {}],
  ['cannot', 'for free, in a room that costs money', free, 'me'],
  ['cannot', 'for free, in a room that costs credits', free, 'me', { isCreditsEnabled: true }],
  [
    'cannot',
    'for free, in a room whose only payment method is disabled',
    free,
    'me',
    { isCreditsEnabled: true },
    false,
  ],
  ['can', 'at the current price in credits', credits(-3), 'me'],
  ['cannot', 'at another price in credits', credits(-4.5), 'me'],
  ['can', 'at the current price, by invoice', bill(15), 'me'],
  [
    'can',
    'at the current price, by invoice, if the response has no invoice id',
    { ...bill(15), billItem: { amount: 15 } },
    'me',
  ],
  ['cannot', 'by invoice, and then removed from it', bill(15, 15, ''), 'me'],
  ['cannot', 'by card', card, 'me'],
])(
  'a member %s change the duration of a booking that was made %s',
  (ability, _, payment, userRef, prices = { isMoneyEnabled: true }, creditsEnabled = true) => {
    const canChange = isMembershipCanChangeBookingDuration({
      bookingDurationOriginal: 1.5 * HOUR,
      membership: { roleType: 'MEMBER_ROLE_TYPE' },
      booking: { userOwner: { id: 'me' }, ...payment } as RoomBooking,
      organization: { creditsEnabled },
      room: { creditsPriceDiscounted: 2, moneyPriceDiscounted: 10, ...prices } as Room,
      userRef,
    });
    expect(canChange).toBe(ability === 'can');
  },
);

const paidBack = { money: 2, moneyDue: 0 };
const due = { money: 2, moneyDue: 2 };

test.each<[what: string, before: object, after: object, text: string, refund?: Refund]>([
  ['a free booking', {}, {}, 'Booking changed.'],
  ['more credits', credits(-2), credits(-3), 'Booking changed. 1 ☆ charged.'],
  ['fewer credits', credits(-3), credits(-2), 'Booking changed. 1 ☆ refunded.'],
  [
    'an invoice with a new price, which takes precedence over credits',
    { ...credits(-2), ...bill(10) },
    { ...credits(-3), ...bill(10, 12) },
    'Booking changed. €2.00 charged.',
  ],
  ['an unpaid invoice with a lower price', bill(12), bill(10), 'Booking changed.', {}],
  ['an invoice with a lower price, without refund data', bill(12), bill(10), 'Booking changed.'],
  [
    'an invoice with a lower price and an automatic refund',
    bill(12),
    bill(10),
    'Booking changed. €2.00 refund initiated.',
    paidBack,
  ],
  [
    'an invoice with a lower price and a refund that is due',
    bill(12),
    bill(10),
    'Booking changed. A refund of €2.00 is due.',
    due,
  ],
  ['a booking that was free before', {}, card, 'Booking changed. €15.00 charged.'],
  ['a booking that is free now', card, {}, 'Booking changed.'],
  ['a payment outside the app', {}, { ...card, paymentType: 'PAYMENT_TYPE_EXTERNAL' }, 'Booking changed.'],
])('shows the price difference after editing a booking with %s', (_, before, after, text, ...[refund]) => {
  const [bookingOld, bookingUpdated] = [before, after] as RoomBooking[] as [RoomBooking, RoomBooking];
  displayAlertSuccessBookingEdit({ bookingOld, bookingUpdated, intl, refund });
  expect(showToast).toHaveBeenLastCalledWith(text);
});
