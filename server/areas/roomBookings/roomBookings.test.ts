/** @jest-environment node */
import type { BillItem } from '@/data/records/billItem';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { Room } from '@/data/records/room';
import { ORGANIZATION_ROOM_BOOK_FOR_FREE_ONE_ACTIVE } from '@/data/records/roomBookForFree';
import { createSampleData } from '../../data/sampleData';
import { freezeDate, send, startTestServer, type TestClient } from '../../testClient';
import { formatDateAtLocation, formatDayAtLocation } from '../../userNotifications';
import { serializeRoomDisplay } from '../roomDisplay/serialize';

const HOUR = 3_600_000;
/** 10:00 in Hamburg on a weekday without other bookings. */
const morning = Date.UTC(2026, 5, 10, 8);

let server: Awaited<ReturnType<typeof startTestServer>>;

beforeEach(async () => {
  freezeDate(Date.UTC(2026, 5, 8, 8));
  server = await startTestServer(createSampleData());
  server.data.roomBookings = [];
  Object.assign(server.data.organizations[0] ?? {}, { closedDays: ['06-14'] });
});
afterEach(() => jest.useRealTimers());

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

test('charges the quoted price, charges the difference when the booking is extended, and refunds both when it is cancelled', async () => {
  const ben = await server.signIn('ben@example.com');
  const before = creditsOf('user-ben') ?? 0;
  const quote = await ben(
    'GET',
    `/rooms/v1.0/room-2/payment_methods?startDate=${new Date(morning).toISOString()}&endDate=${new Date(morning + 1.5 * HOUR).toISOString()}`,
  );
  expect(quote.body.price).toMatchObject({ creditsAmount: 6, moneyGrossAmount: 36, currencyCode: 'EUR' });
  expect(quote.body.paymentMethods.map(({ type }: PaymentMethodOption) => type)).not.toContain('PAYMENT_TYPE_EXTERNAL');

  // Only administrators can set a price.
  const bookFor = (priceCredits: number) =>
    book(ben, 'room-2', 'CREDITS_PERSONAL', morning, 1.5, { priceCredits, priceMoney: 1 });
  expect((await bookFor(0)).body.type).toBe('EXCEPTION_BOOKING_PRICE_IS_NOT_VALID');
  const { body } = await bookFor(6);
  expect(creditsOf('user-ben')).toBe(before - 6);

  const booking = { ...body.roomBooking, dateEnd: morning + 2 * HOUR };
  const changeFor = (creditsAmount: number) =>
    ben('PUT', `/room_bookings/v1.0/${booking.id}`, { roomBooking: booking, price: { creditsAmount } });
  expect((await changeFor(7)).body.type).toBe('EXCEPTION_BOOKING_PRICE_IS_NOT_VALID');
  expect(creditsOf('user-ben')).toBe(before - 6);
  await changeFor(8);
  expect(creditsOf('user-ben')).toBe(before - 8);
  const history = server.data.transactionsCredits.filter(({ itemRef }) => itemRef === booking.id);
  expect(history.map(({ amount }) => amount)).toEqual([-6, -2]);

  const cancelled = await ben('DELETE', `/room_bookings/v1.0/${booking.id}`);
  expect(cancelled.body.refund).toEqual({ credits: 8 });
  expect(creditsOf('user-ben')).toBe(before);
});

test("applies the discount of the booker's plan, and takes credits from the chosen membership", async () => {
  const anna = await server.signIn('anna@example.com');
  const jonas = await server.signIn('jonas@example.com');
  const ben = await server.signIn('ben@example.com');
  const getRoom = async (client: TestClient) => (await client('GET', '/rooms/v1.0/room-2')).body.room;
  expect(await getRoom(jonas)).toMatchObject({ priceMoney: 24, moneyPriceDiscounted: 18, creditsPriceDiscounted: 3 });
  expect(await getRoom(ben)).toMatchObject({ moneyPriceDiscounted: 24 });
  const forJonas = await anna('GET', '/rooms/v1.0/room-2/price?userRef=user-jonas');
  expect(forJonas.body.price).toEqual({ credits: 3, money: 18 });
  expect((await ben('GET', '/rooms/v1.0/room-2/price?userRef=user-jonas')).status).toBe(403);

  // The app preselects the first payment method whose balance isn't empty.
  const { paymentMethods } = (await jonas('GET', '/rooms/v1.0/room-2/payment_methods')).body;
  expect(paymentMethods.map(({ type }: PaymentMethodOption) => type).slice(0, 3)).toEqual([
    'PAYMENT_TYPE_CREDITS_PERSONAL',
    'PAYMENT_TYPE_CREDITS_COMPANY',
    'PAYMENT_TYPE_USER_BILL',
  ]);

  const [here, elsewhere] = server.data.memberships.filter(({ userRef }) => userRef === 'user-ben');
  const pay = (membershipId: unknown, start: number) =>
    book(ben, 'room-2', 'CREDITS_PERSONAL', start, 1, { membershipId });
  const { id, transaction } = (await pay(elsewhere?.id, morning)).body.roomBooking;
  expect(transaction.credits.membership.organization).toEqual({ title: 'Old Town Studios' });
  expect([here?.creditsBalance, elsewhere?.creditsBalance]).toEqual([24, 20]);
  await ben('DELETE', `/room_bookings/v1.0/${id}`);
  expect([here?.creditsBalance, elsewhere?.creditsBalance]).toEqual([24, 24]);

  // Only half of the credits from another location can be spent: 12, but four hours cost 16.
  const tooMuch = await book(ben, 'room-2', 'CREDITS_PERSONAL', morning, 4, { membershipId: elsewhere?.id });
  expect(tooMuch.body.type).toBe('EXCEPTION_BOOKING_POINT_BALANCE_INVALID');

  const [ofAnna] = server.data.memberships;
  expect((await pay(ofAnna?.id, morning)).body.type).toBe('EXCEPTION_PAYMENT_METHOD_NOT_VALID');
});

test('applies a discount from the start of the plan, and to credits only if the location allows it', async () => {
  const jonas = await server.signIn('jonas@example.com');
  const getPrices = async () => {
    const { moneyPriceDiscounted, creditsPriceDiscounted } = (await jonas('GET', '/rooms/v1.0/room-2')).body.room;
    return [moneyPriceDiscounted, creditsPriceDiscounted];
  };
  expect(await getPrices()).toEqual([18, 3]);
  const organization = server.data.organizations.find(({ id }) => id === 'harbor-pier');
  Object.assign(organization ?? {}, { creditsDiscountEnabled: false });
  expect(await getPrices()).toEqual([18, 4]);
  const planDateStart = new Date(morning).toISOString();
  for (const payer of [...server.data.memberships, ...server.data.companies]) Object.assign(payer, { planDateStart });
  expect(await getPrices()).toEqual([24, 4]);
});

test('offers a room for free if one of its prices is 0, but not if credits are merely disabled', async () => {
  const ben = await server.signIn('ben@example.com');
  const getWays = async () =>
    (await ben('GET', '/rooms/v1.0/room-2/payment_methods')).body.paymentMethods.map(
      ({ type }: PaymentMethodOption) => type,
    );
  const [organization, room] = [server.data.organizations[0] ?? {}, server.data.rooms[1] ?? {}];
  const payer = server.data.memberships.find(({ userRef }) => userRef === 'user-ben') ?? {};

  Object.assign(organization, { creditsDiscountEnabled: false });
  Object.assign(payer, { planIntervalTerms: { planDiscountRoomBooking: 100 } });
  expect(await getWays()).toEqual(['PAYMENT_TYPE_FREE']);

  Object.assign(payer, { planIntervalTerms: { planDiscountRoomBooking: 0 } });
  Object.assign(room, { isMoneyEnabled: false });
  expect(await getWays()).toContain('PAYMENT_TYPE_CREDITS_PERSONAL');
  Object.assign(organization, { creditsEnabled: false });
  expect(await getWays()).toEqual([]);
  Object.assign(room, { isCreditsEnabled: false });
  expect(await getWays()).toEqual(['PAYMENT_TYPE_FREE']);
});

test('offers to buy credits only if the location sells them', async () => {
  const ben = await server.signIn('ben@example.com');
  const isOnSale = async () =>
    (await ben('GET', '/rooms/v1.0/room-2/payment_methods')).body.paymentMethods.some(
      (method: PaymentMethodOption) => method.isCreditsPurchaseAvailable,
    );
  expect(await isOnSale()).toBe(true);
  server.data.creditOptions = [];
  expect(await isOnSale()).toBe(false);
});

test('keeps the price in credits of a booking when the room is no longer sold for credits', async () => {
  const ben = await server.signIn('ben@example.com');
  const before = creditsOf('user-ben') ?? 0;
  const { id } = (await book(ben, 'room-2', 'CREDITS_PERSONAL')).body.roomBooking;
  Object.assign(server.data.rooms[1] ?? {}, { isCreditsEnabled: false });

  expect((await ben('GET', '/rooms/v1.0/room-2/price')).body.price).toEqual({ credits: 4, money: 24 });
  await ben('PUT', `/room_bookings/v1.0/${id}`, { roomBooking: { dateStart: morning, dateEnd: morning + 2 * HOUR } });
  expect(creditsOf('user-ben')).toBe(before - 8);
});

test('extends a booking with exactly the remaining credits', async () => {
  const ben = await server.signIn('ben@example.com');
  Object.assign(server.data.rooms[1] ?? {}, { priceCredits: 0.7 });
  const payer = server.data.memberships.find(({ id }) => id === 3) ?? {};
  Object.assign(payer, { creditsBalance: 1.05, creditsBalanceExpiring: 0 });

  const { id } = (await book(ben, 'room-2', 'CREDITS_PERSONAL')).body.roomBooking;
  await ben('PUT', `/room_bookings/v1.0/${id}`, { roomBooking: { dateStart: morning, dateEnd: morning + 1.5 * HOUR } });
  expect(creditsOf('user-ben')).toBeCloseTo(0);
  const history = server.data.transactionsCredits.filter(({ itemRef }) => itemRef === id);
  expect(history.map(({ amount }) => amount)).toEqual([-0.7, -0.35]);
});

test('restarts the check-in window when a booking is moved to the current time', async () => {
  const ben = await server.signIn('ben@example.com');
  const { id } = (await book(ben, 'room-4', 'FREE', Date.now() + 5 * HOUR)).body.roomBooking;
  const dateStart = Date.now();
  const isKept = async (minutes: number) => {
    jest.setSystemTime(dateStart + (minutes * HOUR) / 60);
    return !(await ben('GET', `/room_bookings/v1.0/${id}`)).body.roomBooking.deleteDate;
  };
  expect(await isKept(10)).toBe(true);
  // A check-in before the booking was moved doesn't count.
  const anna = await server.signIn('anna@example.com');
  await anna('POST', `/room_bookings/v1.0/${id}/check_in`);
  await ben('PUT', `/room_bookings/v1.0/${id}`, { roomBooking: { dateStart, dateEnd: dateStart + HOUR } });
  // Bookings aren't cancelled while the room requires no check-in.
  const room = server.data.rooms.find((each) => each.id === 'room-4') ?? {};
  Object.assign(room, { bookingAutoReleaseEnabled: false });
  expect(await isKept(16)).toBe(true);
  Object.assign(room, { bookingAutoReleaseEnabled: true });
  expect([await isKept(14), await isKept(16)]).toEqual([true, false]);
});

test('keeps a booking without check-in if check-in was disabled when the booking started', async () => {
  const ben = await server.signIn('ben@example.com');
  const anna = await server.signIn('anna@example.com');
  const { id } = (await book(ben, 'room-4', 'FREE')).body.roomBooking;
  const turn = async (bookingAutoReleaseEnabled: boolean) => {
    const room = server.data.rooms.find((each) => each.id === 'room-4');
    await anna('PUT', '/rooms/v1.0/room-4', { room: { ...room, bookingAutoReleaseEnabled } });
  };
  jest.setSystemTime(morning);
  await turn(false);
  jest.setSystemTime(morning + HOUR / 2);
  await turn(true);
  expect((await ben('GET', `/room_bookings/v1.0/${id}`)).body.roomBooking).not.toHaveProperty('deleteDate');
});

test('sends a single reminder five minutes before a booking starts', async () => {
  const ben = await server.signIn('ben@example.com');
  await ben('PUT', '/push_notifications/v1.0/device_token', { deviceToken: 'phone' });
  const { id } = (await book(ben, 'room-1', 'FREE')).body.roomBooking;
  const canceled = (await book(ben, 'room-2', 'CREDITS_PERSONAL')).body.roomBooking;
  await ben('DELETE', `/room_bookings/v1.0/${canceled.id}`);
  const countPushesAt = async (minutesBefore: number) => {
    jest.setSystemTime(morning - minutesBefore * 60_000);
    await ben('GET', '/rooms/v1.0/room-1');
    return server.data.pushes.length;
  };
  expect([await countPushesAt(6), await countPushesAt(5), await countPushesAt(1)]).toEqual([0, 1, 1]);
  expect(server.data.pushes[0]?.payload).toMatchObject({ type: 'BOOKING_START_PUSH', roomBookingId: id });
});

test('notifies users when another user moves their booking, or deletes the room or desk', async () => {
  const [anna, ben] = [await server.signIn('anna@example.com'), await server.signIn('ben@example.com')];
  const { roomBooking } = (await book(ben, 'room-1', 'FREE')).body;
  const sent = { deskRef: 'desk-2', seats: 1, startDate: morning, paymentType: 'PAYMENT_TYPE_FREE' };
  const { deskBooking } = (await ben('POST', '/desk_bookings/v1.1', { deskBooking: sent })).body;
  const [room, desk] = [`/room_bookings/v1.0/${roomBooking.id}`, `/desk_bookings/v1.1/${deskBooking.id}`];
  const canceled = (await book(ben, 'room-1', 'FREE', morning + 8 * HOUR)).body.roomBooking;
  await ben('DELETE', `/room_bookings/v1.0/${canceled.id}`);

  server.data.mails.length = 0;
  for (const client of [ben, anna]) {
    const hours = client === ben ? 1 : 2;
    const dateEnd = morning + (hours + 1) * HOUR;
    await client('PUT', room, { roomBooking: { ...roomBooking, dateStart: morning + hours * HOUR, dateEnd } });
    await client('PUT', desk, { deskBooking: { ...deskBooking, startDate: morning + hours * 24 * HOUR } });
  }
  await anna('PUT', room, { roomBooking: { ...(await anna('GET', room)).body.roomBooking, memo: 'Tea' } });
  await anna('DELETE', '/rooms/v1.0/room-1');
  await anna('DELETE', '/desks/v1.1/desk-2');
  const time = formatDateAtLocation(server.data, 'harbor-pier', new Date(morning + 2 * HOUR).toISOString());
  const day = formatDayAtLocation(server.data, 'harbor-pier', morning + 48 * HOUR);
  expect(server.data.mails.map(({ subject, text }) => `${subject}: ${text}`).reverse()).toEqual([
    `Lighthouse: Your booking was moved to ${time}.`,
    `Window Row: Your booking was moved to ${day}.`,
    `Lighthouse: Your booking on ${time} was canceled.`,
    `Window Row: Your booking on ${day} was canceled.`,
  ]);
});

test.each([
  ['is still a draft', '', 0],
  ['was paid', 'EXTERNAL', 39],
])('charges nothing more for bookings of a deleted room and desk when their invoice %s', async (_, payment, kept) => {
  const [anna, ben] = [await server.signIn('anna@example.com'), await server.signIn('ben@example.com')];
  const sumInvoices = () => server.data.bills.reduce((sum, { amount }) => sum + amount, 0);
  const before = sumInvoices();
  const { billItem, ...booking } = (await book(ben, 'room-2', 'USER_BILL')).body.roomBooking;
  const deskBooking = { deskRef: 'desk-1', seats: 1, startDate: morning, paymentType: 'PAYMENT_TYPE_USER_BILL' };
  await ben('POST', '/desk_bookings/v1.1', { deskBooking });
  const bill = server.data.bills.find(({ id }) => id === billItem.billRef)!;
  if (payment) {
    Object.assign(bill, { finalizeDate: '2026-06-08T08:00:00Z', isActive: false });
    await anna('POST', `/bills/v1.0/${bill.id}/pay`, { paymentType: `PAYMENT_TYPE_${payment}` });
    const dateEnd = Date.parse(booking.dateEnd) + HOUR;
    await anna('PUT', `/room_bookings/v1.0/${booking.id}`, { roomBooking: { ...booking, dateEnd } });
    expect(server.data.bills.at(-1)?.amount).toBe(24);
  }
  await anna('DELETE', '/rooms/v1.0/room-2');
  await anna('DELETE', '/desks/v1.1/desk-1');
  expect(sumInvoices()).toBeCloseTo(before + kept);
});

test('releases rooms without check-in only once for requests within the same second', async () => {
  const ben = await server.signIn('ben@example.com');
  await book(ben, 'room-1', 'FREE');
  const readStart = jest.fn(() => new Date(morning).toISOString());
  Object.defineProperty(server.data.roomBookings[0], 'dateStart', { get: readStart });
  const askAt = async (date: number) => {
    jest.setSystemTime(date);
    for (let index = 0; index < 5; index += 1) await send(`${server.address}/picture`, 'GET', {});
    return readStart.mock.calls.length;
  };
  const once = await askAt(morning - 2 * HOUR);
  expect([once, await askAt(morning - HOUR)]).toEqual([1, 2]);
});

test('adds a booking to the draft invoice of its payer, and updates the line when the booking changes', async () => {
  const ben = await server.signIn('ben@example.com');
  const { id } = (await book(ben, 'room-2', 'USER_BILL')).body.roomBooking;
  const getOpenInvoice = () =>
    server.data.bills.find(({ isActive, membershipRef }) => isActive && membershipRef === '3');
  expect(getOpenInvoice()).toMatchObject({ membershipRef: '3', amount: 24 });
  await ben('PUT', `/room_bookings/v1.0/${id}`, {
    roomBooking: { dateStart: morning, dateEnd: morning + 2 * HOUR },
  });
  expect(getOpenInvoice()).toMatchObject({ amount: 48 });
  expect((await ben('DELETE', `/room_bookings/v1.0/${id}`)).body.refund).toEqual({});
  expect(getOpenInvoice()).toMatchObject({ amount: 0 });
  // The history still shows what the cancelled booking would have cost.
  expect((await ben('GET', `/room_bookings/v1.0/${id}`)).body.roomBooking.billItem.grossAmount).toBe(48);

  const anna = await server.signIn('anna@example.com');
  const roomBooking = { roomRef: 'room-2', dateStart: morning, dateEnd: morning + HOUR, userRefOwner: 'user-ben' };
  const byAnna = await anna('POST', '/room_bookings/v1.0', {
    roomBooking: { ...roomBooking, paymentType: 'PAYMENT_TYPE_USER_BILL' },
  });
  expect(byAnna.body.roomBooking.billItem.userCreatedBy).toEqual({ id: 'user-anna' });
  await anna('DELETE', `/room_bookings/v1.0/${byAnna.body.roomBooking.id}`);

  // Managers can choose between their own invoice and the company's.
  const daniel = await server.signIn('daniel@example.com');
  for (const [index, { paymentType, payer }] of [
    { paymentType: 'USER_BILL', payer: { membershipRef: '5' } },
    { paymentType: 'CHARGE_CARD', payer: { companyRef: 'brightside' } },
  ].entries()) {
    const { billItem } = (await book(daniel, 'room-2', paymentType, morning + index * HOUR)).body.roomBooking;
    expect(server.data.bills.find((bill) => bill.id === billItem.billRef)).toMatchObject(payer);
  }
});

test('charges a longer booking on the next invoice, and refunds only what was paid', async () => {
  const ben = await server.signIn('ben@example.com');
  const { id, billItem } = (await book(ben, 'room-2', 'USER_BILL')).body.roomBooking;
  const listInvoices = async () => {
    const { bills } = (await ben('GET', '/bills/v1.1?membershipRef=3')).body;
    const lines = async (bill: { id: string }) =>
      (await ben('GET', `/bills/v1.1/${bill.id}/items`)).body.billItems.map(
        ({ grossAmount, roomBooking }: BillItem) => [grossAmount, roomBooking?.id],
      );
    return Promise.all(bills.slice(-2).map(lines));
  };
  const issue = (billRef: string) =>
    Object.assign(server.data.bills.find((bill) => bill.id === billRef) ?? {}, {
      finalizeDate: '2026-06-08T08:00:00Z',
      isActive: false,
      transaction: { money: { amount: 24, currencyCode: 'EUR', status: 'APPROVED' } },
    });
  issue(billItem.billRef);

  const change = async (hours: number) =>
    (
      await ben('PUT', `/room_bookings/v1.0/${id}`, {
        roomBooking: { dateStart: morning, dateEnd: morning + hours * HOUR },
      })
    ).body;
  expect((await change(2)).roomBooking.billItem.grossAmount).toBe(48);
  await change(3);
  expect(await listInvoices()).toEqual([[[24, id]], [[48, id]]]);
  // The third hour wasn't paid yet.
  const { refund, roomBooking: shorter } = await change(2);
  expect([refund, shorter.billItem.grossAmount]).toEqual([{}, 48]);
  expect(await listInvoices()).toEqual([[[24, id]], [[24, id]]]);

  // If an administrator deletes the line for the difference, the original line stays.
  const anna = await server.signIn('anna@example.com');
  await anna('DELETE', `/bill_items/v1.0/${server.data.billItems.at(-1)?.id}`);
  expect(server.data.roomBookings.at(-1)?.billItem?.grossAmount).toBe(24);
  await change(4);
  expect((await ben('DELETE', `/room_bookings/v1.0/${id}`)).body.refund).toEqual({ money: 24, moneyDue: 24 });
  expect(server.data.bills.findLast(({ finalizeDate }) => finalizeDate)?.amount).toBe(-24);

  // After an administrator has deleted its line, a booking can't be extended, and nothing is refunded.
  const waived = (await book(ben, 'room-2', 'USER_BILL')).body.roomBooking;
  await anna('DELETE', `/bill_items/v1.0/${waived.billItem.id}`);
  const longer = { roomBooking: { dateStart: morning, dateEnd: morning + 2 * HOUR } };
  expect((await ben('PUT', `/room_bookings/v1.0/${waived.id}`, longer)).body.type).toBe(
    'EXCEPTION_BOOKING_INVOICE_PRICE_CHANGE_NOT_ALLOWED',
  );
  expect((await ben('DELETE', `/room_bookings/v1.0/${waived.id}`)).body.refund).toEqual({});

  // A booking can't be extended if its price is in another currency.
  const old = (await book(ben, 'room-2', 'USER_BILL')).body.roomBooking;
  Object.assign(server.data.organizations[0]!, { currencyCode: 'GBP' });
  expect((await ben('PUT', `/room_bookings/v1.0/${old.id}`, longer)).body.type).toBe(
    'EXCEPTION_BOOKING_INVOICE_PRICE_CHANGE_NOT_ALLOWED',
  );
});

test('refunds both parts of a booking that was shortened twice while its invoice was being paid', async () => {
  const felix = await server.signIn('felix@example.com');
  const { billItem, id } = (await book(felix, 'room-2', 'USER_BILL', morning, 3)).body.roomBooking;
  const money = { amount: 72, currencyCode: 'EUR', status: 'PROCESSING' as const };
  const bill = Object.assign(server.data.bills.find((each) => each.id === billItem.billRef)!, {
    finalizeDate: '2026-06-08T08:00:00Z',
    transaction: { money },
  });
  for (const hours of [2, 1])
    await felix('PUT', `/room_bookings/v1.0/${id}`, {
      roomBooking: { dateStart: morning, dateEnd: morning + hours * HOUR },
    });
  expect(server.data.bills.at(-1)).toBe(bill);
  Object.assign(money, { status: 'APPROVED' });
  await felix('GET', '/settings/v1.0');
  expect(server.data.bills.at(-1)?.amount).toBe(-48);
});

test('charges only the added hour when a booking is extended after it was paid in another currency and shortened', async () => {
  const [anna, felix] = [await server.signIn('anna@example.com'), await server.signIn('felix@example.com')];
  const payer = server.data.memberships.find(({ id }) => id === 9)!;
  payer.altCurrencyRef = 'harbor-pier-usd';
  const { billItem, id } = (await book(felix, 'room-2', 'USER_BILL', morning, 2)).body.roomBooking;
  const issue = async (billRef: string) => {
    server.data.bills.find((each) => each.id === billRef)!.isActive = false;
    return (await anna('POST', `/bills/v1.0/${billRef}/finalize`)).body.bill;
  };
  expect(await issue(billItem.billRef)).toMatchObject({ amount: 48, altCurrencyCode: 'USD' });
  await anna('POST', `/bills/v1.0/${billItem.billRef}/pay`, { paymentType: 'PAYMENT_TYPE_EXTERNAL' });
  payer.altCurrencyRef = null;

  const change = async (hours: number) => {
    const roomBooking = { dateStart: morning, dateEnd: morning + hours * HOUR };
    return (await felix('PUT', `/room_bookings/v1.0/${id}`, { roomBooking })).body.roomBooking.billItem;
  };
  expect((await change(1)).grossAmount).toBe(24);
  const extended = await change(2);
  expect(extended.grossAmount).toBe(48);
  const next = await issue(extended.billRef);
  expect([next.amount, next.altCurrencyCode]).toEqual([24, undefined]);
});

test.each([
  ['a draft instead of an issued invoice', undefined, ['voided 48', 'unpaid 24'], 3],
  ['an unpaid invoice instead of a paid one', 'APPROVED', ['voided 48', 'paid 24', 'voided 24'], 4],
] as const)('subtracts the price of a shortened booking from %s', async (_, status, invoices, lines) => {
  const felix = await server.signIn('felix@example.com');
  const known = new Set(server.data.bills);
  const issueLast = (more = {}) =>
    Object.assign(server.data.bills.at(-1)!, { finalizeDate: '2026-06-08T08:00:00Z', isActive: false, ...more });
  const change = (id: string, hours: number) =>
    felix('PUT', `/room_bookings/v1.0/${id}`, {
      roomBooking: { dateStart: morning, dateEnd: morning + hours * HOUR },
    });
  const [{ id }, other] = [
    (await book(felix, 'room-2', 'USER_BILL')).body.roomBooking,
    (await book(felix, 'room-2', 'USER_BILL', morning + 4 * HOUR)).body.roomBooking,
  ];
  issueLast();
  await change(id, 2);
  if (status) issueLast({ transaction: { money: { amount: 24, currencyCode: 'EUR', status } } });
  // The invoice that replaces the first one is newer than the second one.
  await felix('DELETE', `/room_bookings/v1.0/${other.id}`);
  await change(id, 1);
  const bills = server.data.bills.filter((bill) => !known.has(bill));
  expect(
    bills.map(
      ({ amount, finalizeDate, transaction, voidDate }) =>
        `${(voidDate && 'voided') || (transaction && 'paid') || (finalizeDate ? 'unpaid' : 'draft')} ${amount}`,
    ),
  ).toEqual(invoices);
  expect(server.data.billItems.filter(({ billRef }) => bills.some((bill) => bill.id === billRef))).toHaveLength(lines);
});

test.each([
  ['has left the company', 'DELETE', '/memberships/v1.3/6/company', undefined],
  [
    "may no longer use the company's invoice",
    'PUT',
    '/companies/v1.0/brightside',
    { company: { billMembersRoomBooking: false } },
  ],
])("doesn't charge a company for changes by a member who %s", async (_, method, path, body) => {
  const [daniel, jonas] = [await server.signIn('daniel@example.com'), await server.signIn('jonas@example.com')];
  await daniel('PUT', '/companies/v1.0/brightside', { company: { billMembersRoomBooking: true } });
  const paymentTypes = ['CHARGE_CARD', ...(method === 'DELETE' ? ['CREDITS_COMPANY'] : [])];
  const ids: string[] = [];
  for (const [index, paymentType] of paymentTypes.entries()) {
    const start = morning + index * 4 * HOUR;
    const { id } = (await book(jonas, 'room-2', paymentType, start)).body.roomBooking;
    const longer = { dateStart: start, dateEnd: start + 2 * HOUR };
    expect((await jonas('PUT', `/room_bookings/v1.0/${id}`, { roomBooking: longer })).status).toBe(200);
    ids.push(id);
  }
  expect((await daniel(method, path, body)).status).toBe(200);

  for (const [index, id] of ids.entries()) {
    const start = morning + index * 4 * HOUR;
    const move = async (from: number, to: number) => {
      const roomBooking = { dateStart: start + from * HOUR, dateEnd: start + to * HOUR };
      return (await jonas('PUT', `/room_bookings/v1.0/${id}`, { roomBooking })).body.type;
    };
    const moves = [await move(0, 3), await move(1, 3), await move(-1, 1)];
    expect(moves).toEqual(Array(3).fill('EXCEPTION_PAYMENT_METHOD_NOT_VALID'));
    expect(await move(0, 1)).toBeUndefined();
  }
});

test('lets only the booker extend a booking that was paid with credits from another location', async () => {
  const [anna, ben] = [await server.signIn('anna@example.com'), await server.signIn('ben@example.com')];
  const elsewhere = server.data.memberships.find(
    ({ organizationRef, userRef }) => userRef === 'user-ben' && organizationRef === 'old-town-studios',
  );
  const { body } = await book(ben, 'room-2', 'CREDITS_PERSONAL', morning, 2, { membershipId: elsewhere?.id });
  const change = async (client: TestClient, hours: number) => {
    const roomBooking = { dateStart: morning, dateEnd: morning + hours * HOUR };
    const { status } = await client('PUT', `/room_bookings/v1.0/${body.roomBooking.id}`, { roomBooking });
    return [status, elsewhere?.creditsBalance];
  };
  expect(await change(anna, 3)).toEqual([403, 16]);
  expect(await change(ben, 3)).toEqual([200, 12]);
  expect(await change(anna, 1)).toEqual([200, 20]);
});

test.each([
  ['is on an issued invoice', 'USER_BILL'],
  ['was paid outside the app', 'EXTERNAL'],
])('keeps the price of a booking that %s until an administrator changes it', async (_, paymentType) => {
  const [anna, ben] = [await server.signIn('anna@example.com'), await server.signIn('ben@example.com')];
  const { roomBooking } = (
    await book(paymentType === 'EXTERNAL' ? anna : ben, 'room-2', paymentType, morning, 1, { priceMoney: 24 })
  ).body;
  const billRef = roomBooking.billItem?.billRef;
  Object.assign(server.data.bills.find(({ id }) => id === billRef) ?? {}, { finalizeDate: '2026-06-08T08:00:00Z' });
  // The taxes of the location have changed since the booking.
  Object.assign(server.data.organizations[0] ?? {}, { taxIsInclusive: false });

  const change = async (title: string, priceMoney: number) =>
    (await anna('PUT', `/room_bookings/v1.0/${roomBooking.id}`, { roomBooking: { ...roomBooking, title }, priceMoney }))
      .body;
  const getAmount = () => {
    const booking = server.data.roomBookings.find(({ id }) => id === roomBooking.id);
    return booking?.billItem?.grossAmount ?? booking?.transaction?.money?.amount;
  };
  expect((await change('Renamed', 24)).roomBooking.title).toBe('Renamed');
  expect(getAmount()).toBe(24);

  await change('Cheaper', 20);
  expect(getAmount()).toBe(20);
  const payment = server.data.transactionsMoney.find(({ itemRef }) => itemRef === roomBooking.id);
  expect(payment?.money.amount).toBe(paymentType === 'EXTERNAL' ? 20 : undefined);
});

test('lets administrators charge again for a booking that they had made free, and removes it from the draft when cancelled', async () => {
  const [anna, ben] = [await server.signIn('anna@example.com'), await server.signIn('ben@example.com')];
  const { roomBooking } = (await book(ben, 'room-2', 'USER_BILL')).body;
  const price = async (priceMoney: number) =>
    (await anna('PUT', `/room_bookings/v1.0/${roomBooking.id}`, { roomBooking, priceMoney })).body.roomBooking.billItem;
  const listLines = () =>
    server.data.billItems
      .filter(({ itemRef }) => itemRef === roomBooking.id)
      .map((line) => [line.amount, line.taxAmount]);
  expect(await price(0)).toMatchObject({ amount: 0, grossAmount: 0, billRef: roomBooking.billItem.billRef });
  expect(await price(50)).toMatchObject({ amount: 50, grossAmount: 50 });
  expect(listLines()).toEqual([[50, 7.98]]);
  await price(0);
  await ben('DELETE', `/room_bookings/v1.0/${roomBooking.id}`);
  expect(listLines()).toEqual([]);
});

test('refunds exactly the tax that was paid when a booking is shortened several times', async () => {
  const [anna, ben] = [await server.signIn('anna@example.com'), await server.signIn('ben@example.com')];
  const { billItem, id } = (await book(ben, 'room-2', 'USER_BILL', morning, 4)).body.roomBooking;
  Object.assign(server.data.bills.find((bill) => bill.id === billItem.billRef) ?? {}, {
    finalizeDate: '2026-06-08T08:00:00Z',
    isActive: false,
  });
  await anna('POST', `/bills/v1.0/${billItem.billRef}/pay`, { paymentType: 'PAYMENT_TYPE_EXTERNAL' });
  for (const hours of [3, 2, 1])
    await ben('PUT', `/room_bookings/v1.0/${id}`, {
      roomBooking: { dateStart: morning, dateEnd: morning + hours * HOUR },
    });
  await ben('DELETE', `/room_bookings/v1.0/${id}`);
  const taxes = server.data.billItems.filter(({ itemRef }) => itemRef === id).map(({ taxAmount = 0 }) => taxAmount);
  expect(taxes).toHaveLength(5);
  expect(taxes.reduce((sum, tax) => sum + tax, 0)).toBeCloseTo(0, 6);
});

test('lets attendees, the booker and administrators remove an attendee, and ignores repeated requests', async () => {
  const sent = { roomRef: 'room-1', dateStart: morning, dateEnd: morning + HOUR, paymentType: 'PAYMENT_TYPE_FREE' };
  const attendees = ['anna', 'elif', 'felix', 'grace'].map((name) => ({ user: { id: `user-${name}` } }));
  const ben = await server.signIn('ben@example.com');
  const { id } = (await ben('POST', '/room_bookings/v1.0', { roomBooking: { ...sent, attendees } })).body.roomBooking;
  const findInvited = () => server.data.roomBookings.find((booking) => booking.id === id)?.attendees ?? [];
  const takeOff = async (client: TestClient, name: string) => {
    const attendee = findInvited().find(({ user }) => user?.id === `user-${name}`);
    return (await client('DELETE', `/room_bookings/v1.0/attendees/${attendee?.id ?? 'gone'}`)).status;
  };
  const felix = await server.signIn('felix@example.com');
  expect(await takeOff(felix, 'grace')).toBe(403);
  expect([await takeOff(felix, 'felix'), await takeOff(felix, 'felix')]).toEqual([200, 200]);
  expect(await takeOff(ben, 'elif')).toBe(200);
  expect(await takeOff(await server.signIn('anna@example.com'), 'grace')).toBe(200);
  expect(findInvited()).toMatchObject([{ user: { id: 'user-anna' } }]);
});

test('offers a room for 0 credits for free only while the location accepts credits', async () => {
  const ben = await server.signIn('ben@example.com');
  Object.assign(server.data.rooms.find(({ id }) => id === 'room-2')!, { priceCredits: 0 });
  const isFree = async () =>
    (await ben('GET', '/rooms/v1.0/room-2/payment_methods')).body.paymentMethods[0].type === 'PAYMENT_TYPE_FREE';
  expect(await isFree()).toBe(true);
  server.data.organizations[0]!.creditsEnabled = false;
  expect(await isFree()).toBe(false);
});

test('allows one free booking at a time if the location limits them, and the next one after it has ended or was cancelled', async () => {
  Object.assign(server.data.organizations[0] ?? {}, { roomBookForFree: ORGANIZATION_ROOM_BOOK_FOR_FREE_ONE_ACTIVE });
  const ben = await server.signIn('ben@example.com');
  const tryToBook = async (hours: number, client = ben) => {
    const { body } = await book(client, 'room-1', 'FREE', morning + hours * HOUR);
    return body.type ?? body.roomBooking.id;
  };
  const paid = await book(ben, 'room-2', 'CREDITS_PERSONAL');
  expect(paid.status).toBe(200);
  const first = await tryToBook(0);
  expect(await tryToBook(2)).toBe('EXCEPTION_ROOM_BOOK_FOR_FREE_LIMIT_EXCEEDED');
  expect(await tryToBook(2, await server.signIn('felix@example.com'))).toMatch(/^[\da-f-]{36}$/);
  await ben('DELETE', `/room_bookings/v1.0/${first}`);
  expect(await tryToBook(0)).toMatch(/^[\da-f-]{36}$/);
  jest.setSystemTime(morning + HOUR);
  expect(await tryToBook(4)).toMatch(/^[\da-f-]{36}$/);
});

test.each([
  ['taken', 'room-1', morning + 0.5 * HOUR, 1, 'EXCEPTION_BOOKING_CONFLICT'],
  ['too close to another booking to prepare the room', 'room-1', morning - HOUR, 1, 'EXCEPTION_BOOKING_CONFLICT'],
  ['in the past', 'room-1', Date.UTC(2026, 5, 8, 6), 1, 'EXCEPTION_BOOKING_PAST_DATE'],
  ['too short', 'room-1', morning + 2 * HOUR, 0.25, 'EXCEPTION_BOOKING_PROPERTY_MIN_TIME_INVALID'],
  ['too long', 'room-1', morning + 2 * HOUR, 9, 'EXCEPTION_BOOKING_UNALLOWED_TIME_PERIOD'],
  ['too far ahead', 'room-1', Date.UTC(2027, 5, 9, 8), 1, 'EXCEPTION_BOOKING_UNALLOWED_TIME_PERIOD'],
  ['on a closed day', 'room-1', Date.UTC(2026, 5, 14, 8), 1, 'EXCEPTION_BOOKING_DAY_UNAVAILABLE'],
])("rejects a member's booking at a time that is %s", async (_, room, start, hours, type) => {
  const preparationMinutes = 'ROOM_PREPARATION_MINUTES_FIVE_MINUTES';
  Object.assign(server.data.rooms.find(({ id }) => id === 'room-1') ?? {}, { preparationMinutes });
  const ben = await server.signIn('ben@example.com');
  await book(ben, 'room-1', 'FREE');
  expect((await book(ben, room, 'FREE', start, hours)).body.type).toBe(type);
});

describe('gateway payment', () => {
  const open = async (client: TestClient, roomRef = 'room-2') => {
    const { body } = await book(client, roomRef, 'STRIPE');
    const { id, transaction } = body.roomBooking;
    return { id, requestId: body.paymentRequest.id as string, url: transaction.money.payment.url as string };
  };
  const pay = async (requestId: string, outcome: string, redirectUrl = 'workspace://') => {
    const query = new URLSearchParams({ paymentsRequestId: requestId, redirectUrl });
    const response = await send(`${server.address}/payments/stripe/${outcome}?${query}`, 'GET', {});
    return response.headers.location;
  };
  const later = (minutes: number) => jest.setSystemTime(Date.now() + minutes * 60_000);

  test('keeps the booking if the payment succeeds, immediately or later, and deletes it if the payment fails', async () => {
    const ben = await server.signIn('ben@example.com');
    const getMoney = async (id: string) =>
      (await ben('GET', `/room_bookings/v1.0/${id}`)).body.roomBooking?.transaction.money;

    const failed = await open(ben);
    expect(await pay(failed.requestId, 'failure')).toMatch(/^workspace:\/\/\?status=failure&errorMessage=./);
    expect(await getMoney(failed.id)).toBeUndefined();

    const paid = await open(ben);
    expect(paid.url).toContain(`/payments/stripe?paymentsRequestId=${paid.requestId}`);
    expect(await pay(paid.requestId, 'success')).toBe('workspace://?status=success');
    // A second window may still show the payment page.
    expect(await pay(paid.requestId, 'failure')).toBe('workspace://?status=success');
    const money = await getMoney(paid.id);
    expect(money).toMatchObject({ status: 'APPROVED', amount: 24 });
    expect(money.payment).toBeUndefined();

    const transferred = await open(ben, 'room-3');
    await pay(transferred.requestId, 'pending');
    expect(await getMoney(transferred.id)).toMatchObject({ status: 'PROCESSING' });
    later(20);
    expect(await getMoney(transferred.id)).toMatchObject({ status: 'APPROVED' });
  });

  test('reserves the room for 15 minutes while the payment is pending', async () => {
    const ben = await server.signIn('ben@example.com');
    const { requestId } = await open(ben, 'room-3');
    later(14);
    expect((await book(ben, 'room-3', 'CREDITS_PERSONAL')).body.type).toBe('EXCEPTION_BOOKING_CONFLICT');
    later(2);
    expect((await book(ben, 'room-3', 'CREDITS_PERSONAL')).status).toBe(200);
    expect(await pay(requestId, 'success')).toContain('status=failure');
  });

  test('redirects from the payment page only to URLs of the app', async () => {
    const { requestId } = await open(await server.signIn('ben@example.com'));
    expect(await pay(requestId, 'success', 'https://elsewhere.example.com')).toBeUndefined();
  });

  test('rejects the payment of a cancelled booking', async () => {
    const ben = await server.signIn('ben@example.com');
    const { id, requestId } = await open(ben);
    expect((await ben('DELETE', `/room_bookings/v1.0/${id}`)).body.refund).toEqual({});
    expect(await pay(requestId, 'success')).toContain('status=failure');
  });

  test.each([
    ['in time for a refund', undefined, [24, -24]],
    ['too late for a refund', 'noRefund', [24]],
  ])('accepts a transfer that arrives after the booking was cancelled %s', async (_, refundThreshold, payments) => {
    const ben = await server.signIn('ben@example.com');
    const { id, requestId } = await open(ben);
    Object.assign(server.data.roomBookings.at(-1) ?? {}, { refundThreshold });
    await pay(requestId, 'pending');
    await ben('DELETE', `/room_bookings/v1.0/${id}`);
    later(5);
    await ben('GET', '/settings/v1.0');
    const history = server.data.transactionsMoney.filter(({ itemRef }) => itemRef === id);
    expect(history.map(({ money }) => [money.status, money.amount])).toEqual(
      payments.map((amount) => ['APPROVED', amount]),
    );
  });
});

const bookForBen = (client: TestClient, paymentType: string, priceCredits?: number) =>
  client('POST', '/room_bookings/v1.0', {
    priceCredits,
    roomBooking: {
      roomRef: 'room-2',
      dateStart: morning,
      dateEnd: morning + HOUR,
      paymentType,
      userRefOwner: 'user-ben',
    },
  });

test('refunds credits only once, and only until the deadline', async () => {
  const ben = await server.signIn('ben@example.com');
  const before = creditsOf('user-ben') ?? 0;

  const { id } = (await book(ben, 'room-2', 'CREDITS_PERSONAL')).body.roomBooking;
  expect((await ben('DELETE', `/room_bookings/v1.0/${id}`)).body.refund).toEqual({ credits: 4 });
  expect((await ben('DELETE', `/room_bookings/v1.0/${id}`)).body.type).toBe('EXCEPTION_BOOKING_NOT_FOUND');
  expect(creditsOf('user-ben')).toBe(before);

  const soon = await book(ben, 'room-2', 'CREDITS_PERSONAL', Date.now() + HOUR);
  expect((await ben('DELETE', `/room_bookings/v1.0/${soon.body.roomBooking.id}`)).body.refund).toEqual({});
  expect(creditsOf('user-ben')).toBe(before - 4);
});

test('rejects a custom price that is negative or exceeds the balance of the booker', async () => {
  const anna = await server.signIn('anna@example.com');
  const gift = await bookForBen(anna, 'PAYMENT_TYPE_CREDITS_PERSONAL', -100);
  expect(gift.body.type).toBe('EXCEPTION_BOOKING_PRICE_IS_NOT_VALID');
  expect((await bookForBen(anna, 'PAYMENT_TYPE_CREDITS_PERSONAL', 100)).body.type).toBe(
    'EXCEPTION_BOOKING_POINT_BALANCE_INVALID',
  );
});

test('lets only administrators cancel a booking with an external payment', async () => {
  const [anna, ben] = [await server.signIn('anna@example.com'), await server.signIn('ben@example.com')];
  const external = await bookForBen(anna, 'PAYMENT_TYPE_EXTERNAL');
  const path = `/room_bookings/v1.0/${external.body.roomBooking.id}`;
  expect((await ben('DELETE', path)).status).toBe(403);
  expect((await anna('DELETE', path)).body.refund).toEqual({});
});

test('lets members extend a booking after the refund deadline, but not move or shorten it', async () => {
  const ben = await server.signIn('ben@example.com');
  const start = Date.now() + HOUR;
  const { id } = (await book(ben, 'room-1', 'FREE', start, 2)).body.roomBooking;
  const move = async (client: TestClient, dateStart: number, dateEnd: number) =>
    (await client('PUT', `/room_bookings/v1.0/${id}`, { roomBooking: { dateStart, dateEnd } })).body.type;

  expect(await move(ben, morning, morning + 2 * HOUR)).toBe('EXCEPTION_BOOKING_ALREADY_STARTED');
  expect(await move(ben, start, start + HOUR)).toBe('EXCEPTION_BOOKING_ALREADY_STARTED');
  await book(await server.signIn('felix@example.com'), 'room-1', 'FREE', start + 3 * HOUR);
  expect(await move(ben, start, start + 4 * HOUR)).toBe('EXCEPTION_BOOKING_CONFLICT');
  expect(await move(ben, start, start + 3 * HOUR)).toBeUndefined();
  expect(await move(await server.signIn('anna@example.com'), morning, morning + HOUR)).toBeUndefined();
});

test.each([
  ['free', 'FREE'],
  ['paid by card', 'STRIPE_CARD'],
])('lets only administrators extend a booking that was %s', async (_, paymentType) => {
  const [anna, ben] = [await server.signIn('anna@example.com'), await server.signIn('ben@example.com')];
  const times = (start: number, hours: number) => ({ dateStart: start, dateEnd: start + hours * HOUR });
  const booked = await anna('POST', '/room_bookings/v1.0', {
    paymentMethodId: 'card-1',
    roomBooking: {
      ...times(morning, 1),
      roomRef: 'room-2',
      userRefOwner: 'user-ben',
      paymentType: `PAYMENT_TYPE_${paymentType}`,
    },
  });
  const { id, transaction } = booked.body.roomBooking;
  const change = async (client: TestClient, start: number, hours: number, priceMoney?: number) =>
    (await client('PUT', `/room_bookings/v1.0/${id}`, { roomBooking: times(start, hours), priceMoney })).body.type;
  const refusal = 'EXCEPTION_BOOKING_INVOICE_PRICE_CHANGE_NOT_ALLOWED';
  expect(await change(ben, morning, 8)).toBe(refusal);
  expect(await change(ben, morning + 2 * HOUR, 1)).toBeUndefined();
  expect(await change(anna, morning, 2)).toBeUndefined();
  // The card can't be charged again.
  if (transaction) expect(await change(anna, morning, 2, 30)).toBe(refusal);
  expect(server.data.roomBookings.at(-1)?.transaction).toEqual(transaction);
});

test('shows other members the title and attendees of a booking, but not its payment, and rejects their changes', async () => {
  const ben = await server.signIn('ben@example.com');
  const anna = await server.signIn('anna@example.com');
  const felix = await server.signIn('felix@example.com');
  const { body } = await anna('POST', '/room_bookings/v1.0', {
    roomBooking: {
      roomRef: 'room-2',
      dateStart: morning,
      dateEnd: morning + HOUR,
      paymentType: 'PAYMENT_TYPE_CREDITS_PERSONAL',
      userRefOwner: 'user-ben',
      title: 'Cake',
      memo: 'Surprise party',
      attendees: [{ user: { id: 'user-grace' } }],
    },
  });
  const path = `/room_bookings/v1.0/${body.roomBooking.id}`;

  const seenByOwner = (await ben('GET', path)).body.roomBooking;
  expect(seenByOwner).toMatchObject({ memo: 'Surprise party', userCreator: { name: 'Anna' } });
  expect(seenByOwner.userCreator.phoneNumber).toBeUndefined();

  const seen = (await felix('GET', path)).body.roomBooking;
  expect(seen).toMatchObject({ title: 'Cake', userOwner: { name: 'Ben' }, attendees: [{ user: { name: 'Grace' } }] });
  for (const secret of ['memo', 'transaction', 'paymentType', 'userCreator']) expect(seen).not.toHaveProperty(secret);
  expect((await felix('DELETE', path)).status).toBe(403);
  expect((await felix('PUT', path, { roomBooking: seen })).status).toBe(403);

  // The room display shows what every member can see.
  jest.setSystemTime(morning);
  const [organization, room] = [server.data.organizations[0]!, server.data.rooms[1]!];
  const readDoor = () => serializeRoomDisplay(server.data, organization, room).roomBookings[0];
  expect(readDoor()).toMatchObject({ title: 'Cake', userName: 'Ben Carter' });
  for (const { user } of server.data.accounts)
    Object.assign(user, {
      bookingTitleVisibilityType: 'admins',
      profileInBookingsVisibility: 'USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH_MANAGERS',
    });
  const hidden = (await felix('GET', path)).body.roomBooking;
  expect(hidden).toMatchObject({ title: '', attendees: [] });
  for (const name of ['userOwner', 'userRefOwner', 'membershipRefOwner']) expect(hidden).not.toHaveProperty(name);
  for (const name of ['title', 'userName']) expect(readDoor()).not.toHaveProperty(name);
  expect((await anna('GET', path)).body.roomBooking).toMatchObject({ title: 'Cake', userOwner: { name: 'Ben' } });
});

test('shows administrators who has booked, even if it was a nonmember', async () => {
  const clara = await server.signIn('clara@example.com');
  const anna = await server.signIn('anna@example.com');
  const { id } = (await book(clara, 'room-1', 'FREE')).body.roomBooking;
  Object.assign(server.data.roomBookings.at(-1) ?? {}, { title: 'Tasting' });
  const seen = (await anna('GET', `/room_bookings/v1.0/${id}`)).body.roomBooking;
  expect(seen).toMatchObject({ title: 'Tasting', userOwner: { name: 'Clara', email: 'clara@example.com' } });

  const { memberships } = (await anna('GET', '/memberships/v1.3/nonmembers?organizationRef=harbor-pier')).body;
  expect(memberships).toContainEqual(expect.objectContaining({ userRef: 'user-clara', type: 'nonmember' }));
  const felix = await server.signIn('felix@example.com');
  expect((await felix('GET', '/users/v1.0/user-clara')).body.user).not.toHaveProperty('email');
});

test("hides a company's room and its bookings from other members", async () => {
  const room = server.data.rooms.find(({ id }) => id === 'room-1');
  Object.assign(room ?? {}, { companies: [{ id: 'brightside', title: 'Brightside Design' }] });
  const getTitles = async (client: TestClient) =>
    (await client('GET', '/rooms/v1.0?organizationRef=harbor-pier')).body.rooms.map(({ title }: Room) => title);

  const felix = await server.signIn('felix@example.com');
  expect(await getTitles(felix)).not.toContain('Lighthouse');
  expect((await book(felix, 'room-1', 'FREE')).body.type).toBe('EXCEPTION_BOOKING_BOOKER_INVALID');
  const jonas = await server.signIn('jonas@example.com');
  expect(await getTitles(jonas)).toContain('Lighthouse');
  const { id } = (await book(jonas, 'room-1', 'FREE')).body.roomBooking;
  const listBookings = async (client: TestClient) =>
    (await client('GET', '/room_bookings/v1.0?organizationRef=harbor-pier')).body.roomBookings;
  expect([await listBookings(jonas), await listBookings(felix)]).toMatchObject([[{ id }], []]);
  expect((await felix('GET', `/room_bookings/v1.0/${id}`)).status).toBe(403);
  // Attendees can see the booking.
  const attendees = [{ id: 'invitation', user: { id: 'user-felix' } }];
  Object.assign(server.data.roomBookings.at(-1) ?? {}, { attendees });
  expect((await felix('GET', `/room_bookings/v1.0/${id}`)).status).toBe(200);

  const countInCalendar = async () => (await jonas('GET', '/rooms/v1.0/room-1/bookings')).body.roomBookings.length;
  expect(await countInCalendar()).toBe(1);
  await jonas('DELETE', `/room_bookings/v1.0/${id}`);
  expect(await countInCalendar()).toBe(0);
});
