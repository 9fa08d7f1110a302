import { createIntl } from 'react-intl';
import { ADMIN_ROLE_TYPE, MEMBER_ROLE_TYPE, type Membership } from '@/data/records/membership';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { getBookingRange, getBookingUpdate, getLockedTimes } from './bookingEdit';
import {
  getBookingPriceFields,
  getEditablePriceField,
  getPriceChangeNotice,
  getPriceEstimate,
  getPriceInputTextHelper,
} from './bookingEditPrice';

const HOUR = 3_600_000;
const intl = createIntl({ locale: 'en' });
const member: Partial<Membership> = { roleType: MEMBER_ROLE_TYPE };
const admin: Partial<Membership> = { roleType: ADMIN_ROLE_TYPE };

const payments = {
  free: { paymentType: 'PAYMENT_TYPE_FREE' },
  card: {
    paymentType: 'PAYMENT_TYPE_STRIPE',
    transaction: { money: { id: '1', amount: 12, item: { amount: 10 }, currencyCode: 'EUR', status: 'APPROVED' } },
  },
  external: {
    paymentType: 'PAYMENT_TYPE_EXTERNAL',
    transaction: { money: { id: '1', amount: 12, item: { amount: 10 }, currencyCode: 'EUR', status: 'APPROVED' } },
  },
  credits: { paymentType: 'PAYMENT_TYPE_CREDITS_PERSONAL', transaction: { credits: { amount: -2 } } },
  invoice: {
    paymentType: 'PAYMENT_TYPE_USER_BILL',
    billItem: {
      id: '1',
      billRef: '1',
      amount: 10,
      grossAmount: 12,
      taxRate: 20,
      taxIsInclusive: false,
      currencyCode: 'EUR',
    },
  },
  invoiceInCents: {
    paymentType: 'PAYMENT_TYPE_USER_BILL',
    billItem: { id: '1', billRef: '1', amount: 10, grossAmount: 12, taxRate: 19.95, currencyCode: 'EUR' },
  },
  removedFromInvoice: {
    paymentType: 'PAYMENT_TYPE_USER_BILL',
    billItem: { id: '1', billRef: '', amount: 0, grossAmount: 0, currencyCode: 'EUR' },
  },
} satisfies Record<string, Partial<RoomBooking>>;

/** Creates a booking of one hour that starts in the given number of hours. */
const bookingIn = (hours: number, payment: Partial<RoomBooking> = payments.free): RoomBooking => ({
  id: 'booking',
  organizationRef: 'location',
  roomRef: 'room',
  userOwner: { id: 'me' },
  dateStart: new Date(hours * HOUR).toISOString(),
  dateEnd: new Date((hours + 1) * HOUR).toISOString(),
  ...payment,
});

test.each([
  ['a member before the refund deadline', member, 2, 'oneHour', payments.free, []],
  ['a member after the refund deadline', member, 0.5, 'oneHour', payments.free, ['isStartLocked']],
  ['a member if cancellations are never refunded', member, 48, 'noRefund', payments.free, ['isStartLocked']],
  ['a member after the start, without a refund deadline', member, -0.5, undefined, payments.free, ['isStartLocked']],
  ['a member who paid by card', member, 2, 'oneHour', payments.card, ['isLengthLocked']],
  ['an admin after the refund deadline', admin, 0.5, 'noRefund', payments.card, []],
  ['an admin after the end of the booking', admin, -2, undefined, payments.free, ['isOver', 'isStartLocked']],
])(
  'returns which times of a booking are locked for %s',
  (_, membership, hours, bookingRefundThreshold, payment, expected) => {
    const booking = bookingIn(hours, payment);
    const locks = getLockedTimes({
      booking,
      membership,
      now: 0,
      organization: {},
      room: { bookingRefundThreshold } as Room,
      userRef: 'me',
    });
    expect(Object.keys(locks).filter((lock) => locks[lock as keyof typeof locks])).toEqual(expected);
  },
);

test('sends the whole booking with the edits, and the price that was entered by an admin or shown to a member', () => {
  const attendees = [{ id: 'entry', user: { id: 'felix', name: 'Felix' } }];
  const booking = { ...bookingIn(2, payments.credits), attendees, refundThreshold: 'oneHour' };
  const range = { from: 5 * HOUR, to: 6 * HOUR };
  const edits = { title: 'New', memo: '', attendees: ['grace', 'felix'], range, priceCredits: '12.5', priceMoney: ' ' };

  const {
    bookingId,
    booking: sent,
    ...prices
  } = getBookingUpdate(booking, edits, {
    estimate: { credits: 3, money: 12 },
    isAdmin: false,
  });
  expect(bookingId).toBe(booking.id);
  expect(sent).toEqual({
    ...booking,
    title: 'New',
    memo: '',
    attendees: [{ user: { id: 'grace' } }, { user: { id: 'felix' } }],
    dateStart: range.from,
    dateEnd: range.to,
  });
  expect(prices).toEqual({ price: { creditsAmount: 3, moneyAmount: 12 } });
  const named = getBookingUpdate(booking, edits, { estimate: {}, isAdmin: true });
  expect(named).toMatchObject({ priceCredits: 12.5, priceMoney: undefined });
});

test.each([
  ['free', undefined, ['', '']],
  ['card', undefined, ['', '10']],
  ['external', 'priceMoney', ['', '10']],
  ['credits', 'priceCredits', ['2', '']],
  ['invoice', 'priceMoney', ['', '10']],
] as const)(
  'returns the editable price of a booking with the payment "%s"',
  (payment, name, [priceCredits, priceMoney]) => {
    expect(getEditablePriceField(bookingIn(2, payments[payment]))?.name).toBe(name);
    expect(getBookingPriceFields(bookingIn(2, payments[payment]))).toEqual({ priceCredits, priceMoney });
  },
);

test('shows the estimated price and the excluded tax below the price field', () => {
  const price = getEditablePriceField(bookingIn(2, payments.invoice));
  if (!price) throw new Error('An invoice has a price.');
  const help = (money?: number) => getPriceInputTextHelper({ estimate: { money }, intl, price });
  expect(help()).toBe('The amount excluding 20% tax.');
  expect(help(15)).toBe('Estimated price: €15.00. The amount excluding 20% tax.');
});

test.each([
  ['credits', 1.5, 'You will pay 1 ☆ extra.'],
  ['credits', 1, undefined],
  // 0.5625 credits are charged as 0.563.
  ['credits', 0.28125, 'You will get 1.437 ☆ refund.'],
  ['invoice', 0.5, 'The booking will cost €6.00 less.'],
  ['invoiceInCents', 1.5, 'You will pay €5.99 extra.'],
  ['invoiceInCents', 1, undefined],
  ['removedFromInvoice', 1.5, undefined],
  ['free', 2, undefined],
] as const)(
  'shows the price difference when a booking with the payment "%s" is changed to %s hours',
  (payment, hours, notice) => {
    const booking = bookingIn(2, payments[payment]);
    const { from } = getBookingRange(booking);
    const estimate = getPriceEstimate({ credits: 2, money: 10 }, { from, to: from + hours * HOUR });
    expect(getPriceChangeNotice({ booking, estimate, intl })).toBe(notice);
    expect(getPriceChangeNotice({ booking, estimate: {}, intl })).toBeUndefined();
  },
);
