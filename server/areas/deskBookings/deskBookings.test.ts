/** @jest-environment node */
import type { DeskBooking } from '@/data/records/deskBooking';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { createLocalDateGetter } from '../../data/sampleDates';
import { startTestServer, type TestClient } from '../../testClient';

const at = createLocalDateGetter('Europe/Berlin');
/** Days from today until a day without bookings in the sample data. */
const FREE_DAY = 12;
const HOT_DESK = 'desk-1';
const ONE_SEAT = 'desk-3';
const OFFICE = 'desk-8';

let server: Awaited<ReturnType<typeof startTestServer>>;
let anna: TestClient;
let ben: TestClient;
beforeEach(async () => {
  server = await startTestServer();
  anna = await server.signIn('anna@example.com');
  ben = await server.signIn('ben@example.com');
});

const book = (client: TestClient, paymentType: string, booking: Partial<DeskBooking> = {}, rest: object = {}) =>
  client('POST', '/desk_bookings/v1.1', {
    deskBooking: {
      deskRef: HOT_DESK,
      seats: 1,
      startDate: at(FREE_DAY),
      paymentType: `PAYMENT_TYPE_${paymentType}`,
      ...booking,
    },
    ...rest,
  });

const findMembership = (userRef: string) =>
  server.data.memberships.find((each) => each.userRef === userRef && each.organizationRef === 'harbor-pier');

test('charges the quoted price for all seats, and refunds it if cancelled before the day begins', async () => {
  const getQuote = (deskId: string) =>
    ben('GET', `/desks/v1.1/${deskId}/payment_methods?seats=2&startDate=${at(FREE_DAY)}`);
  const quote = await getQuote(HOT_DESK);
  expect(quote.body.price).toMatchObject({
    creditsUnitAmount: 2,
    creditsAmount: 4,
    moneyAmount: 30,
    dayPassesAmount: 2,
  });
  const types = quote.body.paymentMethods.map(({ type }: PaymentMethodOption) => type);
  expect(types).toContain('PAYMENT_TYPE_DAY_PASSES_PERSONAL');
  expect(types).not.toContain('PAYMENT_TYPE_EXTERNAL');
  // Only hot desks can be paid with day passes.
  expect((await getQuote(ONE_SEAT)).body.price.dayPassesAmount).toBe(0);

  const desk = server.data.desks.find(({ id }) => id === HOT_DESK);
  const sold = { isCreditsEnabled: desk?.isCreditsEnabled, isMoneyEnabled: desk?.isMoneyEnabled };
  Object.assign(desk ?? {}, { isCreditsEnabled: false, isMoneyEnabled: false });
  const onlyDayPasses = (await getQuote(HOT_DESK)).body.paymentMethods;
  expect(onlyDayPasses).toMatchObject([{ type: 'PAYMENT_TYPE_DAY_PASSES_PERSONAL' }]);
  Object.assign(desk ?? {}, sold);

  const balances = () => {
    const { creditsBalance, dayPassesBalance } = findMembership('user-ben') ?? {};
    return [creditsBalance, dayPassesBalance];
  };
  const [credits = 0, dayPasses = 0] = balances();
  // Members can't choose the price.
  const gift = await book(ben, 'CREDITS_PERSONAL', { seats: 2 }, { priceCredits: 0 });
  expect(gift.body.type).toBe('EXCEPTION_BOOKING_PRICE_IS_NOT_VALID');
  const byCredits = await book(ben, 'CREDITS_PERSONAL', { seats: 2 }, { priceCredits: 4 });
  const byDayPasses = await book(ben, 'DAY_PASSES_PERSONAL', { seats: 2 });
  expect(balances()).toEqual([credits - 4, dayPasses - 2]);
  expect(byCredits.body.deskBooking).toMatchObject({
    startDate: at(FREE_DAY),
    endDate: at(FREE_DAY + 1),
    desk: { title: 'Quayside Tables', organization: { timezoneId: 'Europe/Berlin' } },
  });

  const cancel = (response: typeof byCredits) => ben('DELETE', `/desk_bookings/v1.1/${response.body.deskBooking.id}`);
  expect((await cancel(byCredits)).body.refund).toEqual({ credits: 4 });
  expect((await cancel(byDayPasses)).body.refund).toEqual({ dayPasses: 2 });
  expect(balances()).toEqual([credits, dayPasses]);
  expect((await cancel(byCredits)).body.type).toBe('EXCEPTION_BOOKING_NOT_FOUND');

  const today = await book(ben, 'CREDITS_PERSONAL', { startDate: at(0) });
  expect((await cancel(today)).body.refund).toEqual({});
  expect(balances()[0]).toBe(credits - 2);
});

test("takes day passes from the company's balance, and rejects them if the location has disabled day passes", async () => {
  const daniel = await server.signIn('daniel@example.com');
  const balances = () =>
    [server.data.companies.find(({ id }) => id === 'brightside'), findMembership('user-daniel')].map(
      (payer) => payer?.dayPassesBalance,
    );
  expect(balances()).toEqual([8, 3]);
  const { deskBooking } = (await book(daniel, 'DAY_PASSES_COMPANY', { seats: 2 })).body;
  expect(balances()).toEqual([6, 3]);
  await daniel('DELETE', `/desk_bookings/v1.1/${deskBooking.id}`);
  expect(balances()).toEqual([8, 3]);

  Object.assign(server.data.organizations[0] ?? {}, { dayPassesEnabled: false });
  expect((await book(daniel, 'DAY_PASSES_COMPANY')).body.type).toBe('EXCEPTION_PAYMENT_METHOD_NOT_VALID');
});

test('sells the last seat to one of two simultaneous bookings, and again after a cancellation', async () => {
  const felix = await server.signIn('felix@example.com');
  const bookBoth = () => Promise.all([ben, felix].map((client) => book(client, 'USER_BILL', { deskRef: ONE_SEAT })));
  const responses = await bookBoth();
  expect(responses.map(({ body }) => body.type).sort()).toEqual(['EXCEPTION_BOOKING_CONFLICT', undefined]);

  const { deskBooking } = responses.find(({ status }) => status === 200)?.body ?? {};
  await anna('DELETE', `/desk_bookings/v1.1/${deskBooking.id}`);
  expect((await bookBoth()).map(({ status }) => status).sort()).toEqual([200, 400]);
});

test.each<[string, Partial<DeskBooking>, string]>([
  ['half a seat', { seats: 0.5 }, 'EXCEPTION_BOOKING_INVALID'],
  ['a negative number of seats', { seats: -2 }, 'EXCEPTION_BOOKING_INVALID'],
  ['more seats than the desk has', { seats: 13 }, 'EXCEPTION_BOOKING_CONFLICT'],
  ['yesterday', { startDate: at(-1) }, 'EXCEPTION_BOOKING_PAST_DATE'],
  ['today after opening hours', { startDate: at(0) }, 'EXCEPTION_BOOKING_PAST_DATE'],
  ['a closed day', { startDate: at(FREE_DAY + 1) }, 'EXCEPTION_BOOKING_DAY_UNAVAILABLE'],
  ['a day too far ahead', { startDate: at(100) }, 'EXCEPTION_BOOKING_UNALLOWED_TIME_PERIOD'],
  ['an office of another company', { deskRef: OFFICE }, 'EXCEPTION_USER_HAS_NO_PERMISSION'],
  ['a desk that only administrators can see', { deskRef: 'desk-10' }, 'EXCEPTION_USER_HAS_NO_PERMISSION'],
  ["an office that isn't assigned to a company", { deskRef: 'desk-4' }, 'EXCEPTION_USER_HAS_NO_PERMISSION'],
])('rejects a booking for %s', async (_, booking, type) => {
  Object.assign(server.data.organizations[0] ?? {}, {
    closedDays: [at(FREE_DAY + 1, 12).slice(5, 10)],
    roomBookingUntilTime: '00:01',
  });
  const before = server.data.deskBookings.length;
  expect((await book(ben, 'CREDITS_PERSONAL', booking)).body.type).toBe(type);
  expect(server.data.deskBookings).toHaveLength(before);
});

test('lets administrators book at any price and any time ahead, but only for members who can use the desk', async () => {
  const booking = { userRefOwner: 'user-ben', startDate: at(100) };
  expect((await book(ben, 'USER_BILL', { userRefOwner: 'user-felix' })).status).toBe(403);
  expect((await book(anna, 'EXTERNAL', { ...booking, deskRef: OFFICE })).body.type).toBe(
    'EXCEPTION_USER_HAS_NO_PERMISSION',
  );
  expect((await book(anna, 'FREE', { ...booking, deskRef: OFFICE, userRefOwner: 'user-jonas' })).status).toBe(200);

  const { deskBooking } = (await book(anna, 'EXTERNAL', booking, { priceMoney: 9 })).body;
  expect(deskBooking).toMatchObject({
    transaction: { money: { amount: 9 } },
    userOwner: { id: 'user-ben' },
    userCreator: { id: 'user-anna' },
  });
  const path = `/desk_bookings/v1.1/${deskBooking.id}`;
  expect((await ben('DELETE', path)).status).toBe(403);
  expect((await anna('DELETE', path)).status).toBe(200);
});

test('moves a booking to a day with a free seat, until the booked day has begun', async () => {
  const { deskBooking } = (await book(ben, 'USER_BILL', { deskRef: ONE_SEAT, memo: 'By the window' })).body;
  const path = `/desk_bookings/v1.1/${deskBooking.id}`;
  const move = (client: TestClient, day: number) =>
    client('PUT', path, { deskBooking: { ...deskBooking, startDate: at(day), seats: 5, memo: 'Early' } });
  await book(anna, 'FREE', { deskRef: ONE_SEAT, startDate: at(FREE_DAY + 1) });

  expect((await move(ben, FREE_DAY + 1)).body.type).toBe('EXCEPTION_BOOKING_CONFLICT');
  expect((await move(ben, FREE_DAY)).body.deskBooking.memo).toBe('Early');
  expect((await move(ben, FREE_DAY + 2)).body.deskBooking).toMatchObject({
    startDate: at(FREE_DAY + 2),
    endDate: at(FREE_DAY + 3),
    seats: 1,
  });
  const felix = await server.signIn('felix@example.com');
  expect((await move(felix, FREE_DAY + 3)).status).toBe(403);
  expect((await move(ben, 0)).status).toBe(200);
  expect((await move(ben, FREE_DAY)).body.type).toBe('EXCEPTION_BOOKING_ALREADY_STARTED');
  expect((await move(anna, FREE_DAY)).status).toBe(200);
});

test('rejects moving a booking that was paid by a company once the booker has left it', async () => {
  const jonas = await server.signIn('jonas@example.com');
  const { deskBooking } = (await book(jonas, 'DAY_PASSES_COMPANY')).body;
  const move = async (day: number) => {
    const moved = { ...deskBooking, startDate: at(day) };
    return (await jonas('PUT', `/desk_bookings/v1.1/${deskBooking.id}`, { deskBooking: moved })).body.type;
  };
  expect(await move(FREE_DAY + 1)).toBeUndefined();
  await anna('DELETE', `/memberships/v1.3/${findMembership('user-jonas')?.id}/company`);
  expect(await move(FREE_DAY + 2)).toBe('EXCEPTION_PAYMENT_METHOD_NOT_VALID');
});

test('rejects moving a booking to a day without enough free seats', async () => {
  const { deskBooking } = (await book(ben, 'USER_BILL', { seats: 2 })).body;
  const move = (day: number) =>
    ben('PUT', `/desk_bookings/v1.1/${deskBooking.id}`, { deskBooking: { ...deskBooking, startDate: at(day) } });
  for (const [day, seats] of [
    [FREE_DAY + 1, 11],
    [FREE_DAY + 2, 10],
  ] as const)
    expect((await book(anna, 'FREE', { seats, startDate: at(day) })).status).toBe(200);
  expect((await move(FREE_DAY + 1)).body.type).toBe('EXCEPTION_BOOKING_CONFLICT');
  expect((await move(FREE_DAY + 2)).status).toBe(200);
});

test('lists a booking of a desk that was hidden since only for the booker', async () => {
  const { id } = (await book(ben, 'CREDITS_PERSONAL')).body.deskBooking;
  server.data.desks.find((desk) => desk.id === HOT_DESK)!.visibilityType = 'admins';
  const isListed = async (client: TestClient) => {
    const { deskBookings } = (await client('GET', '/desk_bookings/v1.1?organizationRef=harbor-pier')).body;
    return deskBookings.some((booking: DeskBooking) => booking.id === id);
  };
  expect([await isListed(ben), await isListed(await server.signIn('felix@example.com'))]).toEqual([true, false]);
});

test('hides the memo and payment of a booking from other members', async () => {
  await book(ben, 'CREDITS_PERSONAL', { memo: 'By the window' });
  const read = async (client: TestClient) => {
    const window = new URLSearchParams({ 'startDate[lt]': at(FREE_DAY + 1), 'endDate[gt]': at(FREE_DAY) });
    const { body } = await client('GET', `/desk_bookings/v1.1?${window}&organizationRef=harbor-pier`);
    return body.deskBookings;
  };
  const felix = await server.signIn('felix@example.com');
  // Felix can't see bookings of another company's office.
  await book(await server.signIn('jonas@example.com'), 'FREE', { deskRef: OFFICE });
  expect(await read(felix)).toHaveLength(1);
  const [forFelix] = await read(felix);
  expect(forFelix).toMatchObject({ seats: 1, deskRef: HOT_DESK });
  expect(forFelix).not.toHaveProperty('memo');
  expect(forFelix).not.toHaveProperty('transaction');
  const forAnna = (await read(anna)).find(({ deskRef }: { deskRef: string }) => deskRef === HOT_DESK);
  expect(forAnna).toMatchObject({ memo: 'By the window', transaction: { credits: { amount: -2 } } });

  // A company without a current plan isn't shown as assigned.
  server.data.desks.find(({ id }) => id === 'desk-10')?.companies?.push({ id: 'tidewater', title: 'Tidewater' });
  expect(await server.createClient()('GET', '/desks/v1.1/desk-10')).toEqual({
    status: 200,
    body: {
      desk: {
        id: 'desk-10',
        organizationRef: 'harbor-pier',
        visibilityType: 'admins',
        companies: [{ id: 'brightside' }],
      },
    },
  });
});
