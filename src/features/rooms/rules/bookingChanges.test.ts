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

test('a price grows with the length, and is never negative', () => {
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
  ['by the booker, where rooms are free', free, 'me', true, {}],
  ['by somebody else, where rooms are free', free, 'you', false, {}],
  ['as a gift, in a room that costs money', free, 'me', false],
  ['as a gift, in a room that costs credits', free, 'me', false, { isCreditsEnabled: true }],
  ['as a gift, in a room that nobody can pay', free, 'me', false, { isCreditsEnabled: true }, false],
  ["for the room's price in credits", credits(-3), 'me', true],
  ['for credits, at another price since', credits(-4.5), 'me', false],
  ["for the room's price on an invoice", bill(15), 'me', true],
  ['by invoice, and the server names none', { ...bill(15), billItem: { amount: 15 } }, 'me', true],
  ['by invoice, and was taken off it', bill(15, 15, ''), 'me', false],
  ['by card', card, 'me', false],
])(
  'an hour and a half can change its length when it was booked %s: %#',
  (_, payment, userRef, isAllowed, prices = { isMoneyEnabled: true }, creditsEnabled = true) => {
    const canChange = isMembershipCanChangeBookingDuration({
      bookingDurationOriginal: 1.5 * HOUR,
      membership: { roleType: 'MEMBER_ROLE_TYPE' },
      booking: { userOwner: { id: 'me' }, ...payment } as RoomBooking,
      organization: { creditsEnabled },
      room: { creditsPriceDiscounted: 2, moneyPriceDiscounted: 10, ...prices } as Room,
      userRef,
    });
    expect(canChange).toBe(isAllowed);
  },
);

const paidBack = { money: 2, moneyDue: 0 };
const due = { money: 2, moneyDue: 2 };

test.each<[what: string, before: object, after: object, text: string, refund?: Refund]>([
  ['no price', {}, {}, 'Booking changed.'],
  ['more credits', credits(-2), credits(-3), 'Booking changed. 1 ☆ charged.'],
  ['fewer credits', credits(-3), credits(-2), 'Booking changed. 1 ☆ refunded.'],
  [
    'the invoice before the credits',
    { ...credits(-2), ...bill(10) },
    { ...credits(-3), ...bill(10, 12) },
    'Booking changed. €2.00 charged.',
  ],
  ['less on an invoice that nobody has paid', bill(12), bill(10), 'Booking changed.', {}],
  ['less on an invoice, at a server that tells no more', bill(12), bill(10), 'Booking changed.'],
  [
    'less on one that a service has paid back',
    bill(12),
    bill(10),
    'Booking changed. €2.00 refund initiated.',
    paidBack,
  ],
  ['less on one that somebody pays back', bill(12), bill(10), 'Booking changed. A refund of €2.00 is due.', due],
  ['a payment that was free before', {}, card, 'Booking changed. €15.00 charged.'],
  ['a payment that is free now', card, {}, 'Booking changed.'],
  ['money outside of the app', {}, { ...card, paymentType: 'PAYMENT_TYPE_EXTERNAL' }, 'Booking changed.'],
])('a change tells the difference: %s', (_, before, after, text, ...[refund]) => {
  const [bookingOld, bookingUpdated] = [before, after] as RoomBooking[] as [RoomBooking, RoomBooking];
  displayAlertSuccessBookingEdit({ bookingOld, bookingUpdated, intl, refund });
  expect(showToast).toHaveBeenLastCalledWith(text);
});
