import type { Page } from '@playwright/test';
import { getBookingRowHeight } from '@/features/rooms/calendar/geometry';
import type { Data } from '../server/data/data';
import { createLocalDateGetter } from '../server/data/sampleDates';
import { expect, tapButton, test } from './journey';

/** Returns a time at Harbor Pier. Example: `at(2, 12)` is noon in two days. */
const at = createLocalDateGetter('Europe/Berlin');

/** Number of days from today to one without bookings in the sample data. */
const FREE_DAY = 12;

const findRoom = ({ rooms }: Data, name: string) => rooms.find(({ title }) => title === name);
const findBooking = ({ roomBookings }: Data, name: string) => roomBookings.find(({ title }) => title === name);

const openDay = (page: Page, day = FREE_DAY) =>
  page.goto(`/suite/organizations/harbor-pier/rooms?date=${at(day, 12).slice(0, 10)}`);

async function openBooking(page: Page, { room = 'Compass', day = FREE_DAY } = {}) {
  await openDay(page, day);
  await tapFreeTime(page, room);
}

/** Taps a free slot in the calendar, eight hours after opening time, and enters a title. */
async function tapFreeTime(page: Page, room: string) {
  const position = { x: 80, y: getBookingRowHeight(8 * 60) + 5 };
  await page.getByRole('slider', { name: room }).tap({ position });
  await page.getByLabel('Title').fill('Sketches');
}

test('a member shortens a booking that overlaps with a newer one, and then books the room', async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  await page.clock.install();
  await signIn('ben@example.com');
  await openBooking(page, { room: 'Lighthouse' });
  await page.getByLabel('End').selectOption({ label: '3:30 PM' });
  await expect(page.getByText('The selected duration is 1 hour 30 minutes.')).toBeVisible();

  expectedErrors.push(/status of 400 .*\/room_bookings/);
  const organizationRef = 'harbor-pier';
  const times = { dateStart: at(FREE_DAY, 15), dateEnd: at(FREE_DAY, 16) };
  data.roomBookings.push({ ...times, id: 'faster', organizationRef, roomRef: 'room-1', userRefOwner: 'user-grace' });
  await tapButton(page, 'Book for free');
  await expect(page.getByRole('dialog').getByText('Another booking already exists at the same time.')).toBeVisible();
  await tapButton(page, 'OK');

  await page.getByLabel('End').selectOption({ label: '3:00 PM' });
  await tapButton(page, 'Book for free');
  await expect(page.getByText('Good job!')).toBeVisible();
  await expect(page.getByText('Harbor Pier, Lighthouse')).toBeVisible();
  await page.getByRole('button', { name: 'Done' }).dblclick();
  await expect(page.getByRole('button', { name: /Sketches/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /Grace Hill/ })).toBeVisible();

  // Bookings of other members appear automatically.
  const later = { dateStart: at(FREE_DAY, 16), dateEnd: at(FREE_DAY, 17) };
  data.roomBookings.push({ ...later, id: 'later', organizationRef, roomRef: 'room-1', userRefOwner: 'user-felix' });
  await page.clock.fastForward(30_000);
  await expect(page.getByRole('button', { name: /Felix Braun/ })).toBeVisible();
  // The second tap on "Done" hasn't opened the form of another booking.
  await expect(page.getByLabel('Title')).toHaveCount(0);
});

test('a member books a room, and the booking stays in the calendar when a stale response arrives', async ({
  page,
  data,
  signIn,
}) => {
  const [dateStart, dateEnd] = [at(FREE_DAY, 16), at(FREE_DAY, 17)];
  const ofGrace = { organizationRef: 'harbor-pier', roomRef: 'room-1', userRefOwner: 'user-grace' };
  data.roomBookings.push({ ...ofGrace, id: 'rehearsal', title: 'Rehearsal', dateStart, dateEnd });
  await page.clock.install();
  await signIn('ben@example.com');
  await openDay(page);
  await expect(page.getByRole('button', { name: /Rehearsal/ })).toBeVisible();

  const responses: (() => Promise<void>)[] = [];
  await page.route('**/api/room_bookings/v1.0?*', async (route) => {
    const response = await route.fetch();
    responses.push(() => route.fulfill({ response }));
  });
  await page.clock.fastForward(30_000);
  await expect.poll(() => responses.length).toBeGreaterThan(0);
  await tapFreeTime(page, 'Lighthouse');
  await tapButton(page, 'Book for free');
  await tapButton(page, 'Done');
  await Promise.all(responses.map((respond) => respond()));
  await expect(page.getByRole('button', { name: /Rehearsal/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /Sketches/ })).toBeVisible();
});

test('a member pays for a booking with the credits of the location that they choose', { tag: '@slow' }, async ({
  page,
  data,
  signIn,
}) => {
  const [here, elsewhere] = data.memberships.filter(({ userRef }) => userRef === 'user-ben');
  await signIn('ben@example.com');
  await openBooking(page);
  await page.getByLabel('End').selectOption({ label: '4:00 PM' });
  await page.getByText('24 ☆ • Old Town Studios').tap();
  await tapButton(page, 'Book for 4 ☆');
  await expect(page.getByText('Good job!')).toBeVisible();
  // The browser app has no push notifications.
  await expect(page.getByText("We'll notify you 5 minutes before it starts.")).toBeHidden();
  expect(findBooking(data, 'Sketches')?.transaction?.credits?.amount).toBe(-4);
  expect([here?.creditsBalance, elsewhere?.creditsBalance]).toEqual([24, 20]);
  expect(data.transactionsCredits.at(-1)).toMatchObject({ organizationRef: 'old-town-studios', amount: -4 });
});

for (const { end, text, isBooked = true } of [
  { end: 'Pay', text: 'Good job!' },
  { end: 'Pay by Bank Transfer', text: 'Payment Pending' },
  { end: 'Make the Payment Fail', text: 'The payment was declined. Try a different payment method.', isBooked: false },
  { end: 'closing the window', text: 'Payment is processing...' },
])
  test(`a member ends a payment with "${end}" and sees "${text}"`, async ({
    page,
    data,
    signIn,
    connection,
    expectedErrors,
  }) => {
    // The server deletes unpaid bookings, so refetching one returns 404.
    if (!isBooked) expectedErrors.push(/status of 404 .*room_bookings/);
    await signIn('ben@example.com');
    await openBooking(page);
    await page.getByText('New Payment Method').tap();

    const opening = page.waitForEvent('popup');
    await tapButton(page, 'Book for €6.00');
    const paymentPage = await opening;
    await expect(paymentPage.getByRole('heading', { name: 'Pay €6.00' })).toBeVisible();
    await expect(page.getByText('Payment is processing...')).toBeVisible();
    if (end === 'closing the window') await paymentPage.close();
    else await paymentPage.getByRole('link', { name: end, exact: true }).tap();

    await expect(page.getByText(text)).toBeVisible();
    await expect.poll(() => paymentPage.isClosed()).toBe(true);
    expect(Boolean(findBooking(data, 'Sketches'))).toBe(isBooked);

    // The calendar shows the outcome without a refetch.
    await connection.lose();
    await page.getByRole('link', { name: 'Go Back', exact: true }).last().tap();
    await expect(page.getByText(text)).toHaveCount(0);
    await expect(page.getByRole('button', { name: /Sketches/ })).toHaveCount(isBooked ? 1 : 0);
  });

test('a member books the same room again while its payment is open in another tab, and continues that payment', async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/status of 400 .*\/room_bookings/);
  await signIn('ben@example.com');
  const otherTab = await page.context().newPage();
  for (const tab of [otherTab, page]) {
    await openBooking(tab);
    await tab.getByText('New Payment Method').tap();
  }
  const opening = otherTab.waitForEvent('popup');
  await tapButton(otherTab, 'Book for €6.00');
  await (await opening).close();

  const reopening = page.waitForEvent('popup');
  await tapButton(page, 'Book for €6.00');
  await (await reopening).getByRole('link', { name: 'Pay', exact: true }).tap();
  await expect(page.getByText('Good job!')).toBeVisible();
  expect(data.roomBookings.filter(({ title }) => title === 'Sketches')).toHaveLength(1);
});

test('a member whose browser blocks pop-ups opens the payment page from a dialog', async ({ page, signIn }) => {
  await page.addInitScript(() => {
    const open = window.open.bind(window);
    window.open = () => {
      window.open = open;
      return null;
    };
  });
  await signIn('ben@example.com');
  await openBooking(page);
  await page.getByText('PayPal').tap();
  await tapButton(page, 'Book for €6.00');
  const opening = page.waitForEvent('popup');
  await tapButton(page, 'OK');
  await (await opening).getByRole('link', { name: 'Pay', exact: true }).tap();
  await expect(page.getByText('Good job!')).toBeVisible();
});

test('an administrator books a room for a member at a custom price', async ({ page, data, signIn }) => {
  Object.assign(data.memberships.find(({ userRef }) => userRef === 'user-ben') ?? {}, { creditsBalance: 7 });
  await signIn('anna@example.com');
  await openBooking(page);
  await page.getByRole('button', { name: /^Booker/ }).tap();
  await page.getByRole('radio', { name: 'Ben Carter' }).tap();
  await expect(page.getByText('7 ☆', { exact: true })).toBeVisible();
  await page.getByLabel('Price, ☆').fill('8');
  await expect(page.getByRole('button', { name: 'Book for 8 ☆' })).toBeDisabled();
  await page.getByText('Personal Invoice').tap();

  const price = page.getByLabel('Price, EUR');
  await expect(price).toHaveValue('6');
  await price.fill('a lot');
  await tapButton(page, 'Book');
  await expect(page.getByText('Type a valid amount.')).toBeVisible();
  await page.getByText('PayPal').tap();
  await expect(page.getByRole('button', { name: 'Book for €6.00' })).toBeEnabled();
  await page.getByText('Personal Invoice').tap();
  await price.fill('12.555');
  await price.blur();
  await tapButton(page, 'Book for €12.56');
  await expect(page.getByText('Good job!')).toBeVisible();
  expect(findBooking(data, 'Sketches')).toMatchObject({
    userRefOwner: 'user-ben',
    userCreator: { id: 'user-anna' },
    billItem: { grossAmount: 12.56 },
  });
});

test.describe('with the device in another time zone, on the day when daylight saving time starts at the location', () => {
  test.use({ timezoneId: 'America/Los_Angeles' });

  const hoursOf = (day: number) => (Date.parse(at(day + 1)) - Date.parse(at(day))) / 3_600_000;

  test('a member books a whole day, which has only 23 hours at the location', async ({ page, data, signIn }) => {
    Object.assign(data.organizations[0] ?? {}, {
      roomBookingPeriod: 'BOOKING_PERIOD_ONE_YEAR',
      roomBookingFromTime: '0:0:00',
      roomBookingUntilTime: '24:0:00',
    });
    Object.assign(findRoom(data, 'Compass') ?? {}, { minimumTime: 1440, maximumTime: 1440 });
    let day = 1;
    while (hoursOf(day) !== 23) day += 1;

    await signIn('felix@example.com');
    await openBooking(page, { day });
    await expect(page.getByText('The selected duration is 23 hours.')).toBeVisible();
    await expect(page.getByLabel('Start')).toBeDisabled();
    await page.getByText('Personal Invoice').tap();
    await tapButton(page, 'Book for €276.00');
    await expect(page.getByText('Good job!')).toBeVisible();
    expect(findBooking(data, 'Sketches')).toMatchObject({ dateStart: at(day), dateEnd: at(day + 1) });
    await tapButton(page, 'Done');
    await expect(page.getByRole('button', { name: /Sketches.*All day/ })).toBeVisible();
  });
});
