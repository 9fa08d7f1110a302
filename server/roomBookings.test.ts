/** @jest-environment node */
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { createSampleData } from './data/sampleData';
import { startTestServer, type TestClient } from './testClient';

const HOUR = 3_600_000;
/** A weekday far enough ahead to be empty, at ten in Hamburg. */
const morning = Date.UTC(2026, 5, 10, 8);

/** Only the date stands still. */
const realTimers = [
  'hrtime',
  'nextTick',
  'performance',
  'queueMicrotask',
  'setImmediate',
  'clearImmediate',
  'setInterval',
  'clearInterval',
  'setTimeout',
  'clearTimeout',
] as const;

let server: Awaited<ReturnType<typeof startTestServer>>;

beforeEach(async () => {
  jest.useFakeTimers({ now: Date.UTC(2026, 5, 8, 8), doNotFake: [...realTimers] });
  server = await startTestServer(createSampleData());
  server.data.roomBookings = [];
  Object.assign(server.data.organizations[0] ?? {}, { closedDays: ['06-14'] });
});
afterEach(() => {
  jest.useRealTimers();
  return server.close();
});

const book = (
  client: TestClient,
  roomRef: string,
  paymentType: string,
  start = morning,
  hours = 1,
  rest: object = {},
) =>
  client('POST', '/room_bookings/v1.0', {
    roomBooking: {
      roomRef,
      dateStart: start,
      dateEnd: start + hours * HOUR,
      paymentType: `PAYMENT_TYPE_${paymentType}`,
    },
    ...rest,
  });

const creditsOf = (userRef: string) =>
  server.data.memberships.find((each) => each.userRef === userRef && each.organizationRef === 'harbor-pier')
    ?.creditsBalance;

test('the quote, the charge, a longer booking and the refund agree', async () => {
  const ben = await server.signIn('ben@example.com');
  const before = creditsOf('user-ben') ?? 0;
  const quote = await ben(
    'GET',
    `/rooms/v1.0/room-2/payment_methods?startDate=${new Date(morning).toISOString()}&endDate=${new Date(morning + 1.5 * HOUR).toISOString()}`,
  );
  expect(quote.body.price).toMatchObject({ creditsAmount: 6, moneyGrossAmount: 36, currencyCode: 'EUR' });
  expect(quote.body.paymentMethods.map(({ type }: PaymentMethodOption) => type)).not.toContain('PAYMENT_TYPE_EXTERNAL');

  const { body } = await book(ben, 'room-2', 'CREDITS_PERSONAL', morning, 1.5, { priceCredits: 0 });
  expect(creditsOf('user-ben')).toBe(before - 6);

  const booking = { ...body.roomBooking, dateEnd: morning + 2 * HOUR };
  await ben('PUT', `/room_bookings/v1.0/${booking.id}`, { roomBooking: booking });
  expect(creditsOf('user-ben')).toBe(before - 8);

  const cancelled = await ben('DELETE', `/room_bookings/v1.0/${booking.id}`);
  expect(cancelled.body.refund).toEqual({ credits: 8 });
  expect(creditsOf('user-ben')).toBe(before);
});

test.each([
  ['taken', 'room-1', morning + 0.5 * HOUR, 1, 'EXCEPTION_BOOKING_CONFLICT'],
  ['over', 'room-1', Date.UTC(2026, 5, 8, 6), 1, 'EXCEPTION_BOOKING_PAST_DATE'],
  ['too short', 'room-1', morning + 2 * HOUR, 0.25, 'EXCEPTION_BOOKING_PROPERTY_MIN_TIME_INVALID'],
  ['too long', 'room-1', morning + 2 * HOUR, 9, 'EXCEPTION_BOOKING_UNALLOWED_TIME_PERIOD'],
  ['too far ahead', 'room-1', Date.UTC(2027, 5, 9, 8), 1, 'EXCEPTION_BOOKING_UNALLOWED_TIME_PERIOD'],
  ['on a closed day', 'room-1', Date.UTC(2026, 5, 14, 8), 1, 'EXCEPTION_BOOKING_DAY_UNAVAILABLE'],
])('a time that is %s is refused to members', async (_, room, start, hours, type) => {
  const ben = await server.signIn('ben@example.com');
  await book(ben, 'room-1', 'FREE');
  expect((await book(ben, room, 'FREE', start, hours)).body.type).toBe(type);
});

test('a gateway payment holds the room until it is paid, refused or too late', async () => {
  const ben = await server.signIn('ben@example.com');
  const pay = async (outcome: string) => {
    const { body } = await book(ben, 'room-2', 'STRIPE');
    const { id } = body.paymentRequest;
    const redirectUrl = encodeURIComponent('workspace://');
    await fetchPage(`/payments/stripe/${outcome}?paymentsRequestId=${id}&redirectUrl=${redirectUrl}`);
    return ben('GET', `/room_bookings/v1.0/${body.roomBooking.id}`);
  };
  expect((await pay('failure')).status).toBe(404);
  const paid = await pay('success');
  expect(paid.body.roomBooking.transaction.money).toMatchObject({ status: 'APPROVED', amount: 24 });
  expect(paid.body.roomBooking.transaction.money.payment).toBeUndefined();

  await book(ben, 'room-3', 'STRIPE');
  expect((await book(ben, 'room-3', 'CREDITS_PERSONAL')).body.type).toBe('EXCEPTION_BOOKING_CONFLICT');
  jest.setSystemTime(Date.now() + 16 * 60_000);
  expect((await book(ben, 'room-3', 'CREDITS_PERSONAL')).status).toBe(200);
});

test('others neither see what was paid nor cancel', async () => {
  const ben = await server.signIn('ben@example.com');
  const { body } = await book(ben, 'room-2', 'CREDITS_PERSONAL');
  const felix = await server.signIn('felix@example.com');
  const seen = await felix('GET', `/room_bookings/v1.0/${body.roomBooking.id}`);
  expect(seen.body.roomBooking).not.toHaveProperty('transaction');
  expect((await felix('DELETE', `/room_bookings/v1.0/${body.roomBooking.id}`)).status).toBe(403);
});

const fetchPage = (path: string) =>
  new Promise((resolve, reject) => {
    const { get } = jest.requireActual<typeof import('node:http')>('node:http');
    get(server.address + path, resolve).on('error', reject);
  });
