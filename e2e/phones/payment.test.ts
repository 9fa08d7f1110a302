/*
 * Tests how a member pays for a room booking, from the tap in the calendar to the outcome that the
 * app shows. The helpers build on each other: a link opens a room on a free day, a tap selects the
 * time, and the form leads to a payment page, which plain HTTP requests then complete in place of
 * a browser. The tests differ in how the member gets back to the app and in what goes wrong on the
 * way. Phone and test share the server's data, so a test can confirm a payment or change a balance
 * directly.
 */
import { getBookingRowHeight } from '@/features/rooms/calendar/geometry';
import type { Phone, PhoneOptions } from '../../phoneSimulator/startPhone';
import type { Data } from '../../server/data/data';
import { createLocalDateGetter } from '../../server/data/sampleDates';
import { setPaymentStatus } from '../../server/money/gatewayPayments';
import { expect, test } from './phoneJourney';

const at = createLocalDateGetter('Europe/Berlin');

/**
 * The email is mandatory here, because a guest could not book.
 */
type Start = (options: Partial<PhoneOptions> & { email: string }) => Promise<Phone>;

// A day without bookings in the sample data.
const getFreeDay = () => new Date(at(12, 12));

/**
 * The ISO date is in UTC. The free day is taken at noon in Berlin, which is 10:00 or 11:00 UTC, so
 * the date in the link is still the same day.
 */
function getRoomLink({ rooms }: Data) {
  const room = rooms.find(({ title }) => title === 'Compass');
  return `workspace://suite/organizations/harbor-pier/rooms/${room?.id}?date=${getFreeDay().toISOString().slice(0, 10)}`;
}

/** Selects a time in the calendar of the open room, and enters a title in the booking form. */
async function chooseTime(phone: Phone, title: string, hour = 8) {
  // The column is found by its full date, so the format has to equal the one that the app uses for
  // its label.
  const column = await phone.find(
    getFreeDay().toLocaleDateString('en-US', { weekday: 'long', month: 'long', day: 'numeric' }),
  );
  // The position is a fraction of the column. For 8 o'clock, the row height of 480 minutes plus 5
  // is divided by the height of the column. The extra 5 puts the tap inside the slot instead of on
  // its upper edge.
  await phone.tap(column, { x: 0.5, y: (getBookingRowHeight(hour * 60) + 5) / (column.box?.height ?? 1) });
  await phone.type('Title', title);
}

/** Books the open room, up to the payment page. */
async function bookHere(phone: Phone, title: string, hour?: number) {
  await chooseTime(phone, title, hour);
  await phone.tap('New Payment Method');
  await phone.tap('Book for €6.00');
  // Exactly one page may be open, so a caller that books a second time must first make sure that
  // the earlier payment page is gone.
  expect(phone.open).toHaveLength(1);
}

/**
 * The tests later search the server's data and the screen for this title, so it has to stay the
 * same in both places.
 */
async function book(start: Start, data: Data): Promise<Phone> {
  const phone = await start({ email: 'ben@example.com', device: { link: getRoomLink(data) } });
  await bookHere(phone, 'Sketches');
  return phone;
}

/** Completes a payment on the page that the app has opened. Returns the link that redirects to the app. */
async function payInBrowser(phone: Phone, outcome = 'success'): Promise<string> {
  const page = await fetch(phone.open.at(-1)?.text ?? '');
  // The outcome is the class of a button on the payment page. Its link is still escaped HTML,
  // hence the replacement of &#38; below.
  const [, path = ''] = new RegExp(`class="button ${outcome}" href="([^"]+)"`).exec(await page.text()) ?? [];
  // The redirect is not followed, because its target is the result: the link that leads back to
  // the app.
  const response = await fetch(new URL(path.replaceAll('&#38;', '&'), page.url), { redirect: 'manual' });
  return response.headers.get('location') ?? '';
}

/**
 * Only the first way hands the link to the app. With the other two, the app has to find out the
 * outcome without it.
 */
const waysBack: Record<string, (phone: Phone, link: string) => void | Promise<void>> = {
  'through a redirect': (phone, link) => {
    phone.follow(link);
    phone.resume();
  },
  'by closing the browser': (phone) => phone.answer(),
  'with the app icon': async (phone) => {
    // The member switches back while the payment page is still open, and closes it afterwards.
    await phone.leave();
    phone.resume();
    await phone.answer();
  },
};

for (const [way, resume] of Object.entries(waysBack))
  test(`a member pays for a booking and returns to the app ${way}`, async ({ start, data }) => {
    const phone = await book(start, data);
    // The payment is complete before the phone returns, since the argument is awaited first.
    await resume(phone, await payInBrowser(phone));
    await phone.find('Good job!');
    expect(data.roomBookings.find(({ title }) => title === 'Sketches')).toBeDefined();
    await phone.tap('Add to calendar');
    await expect.poll(() => phone.log.find(({ kind }) => kind === 'calendar')?.text).toContain('"title":"Sketches"');
    expect(phone.errors()).toEqual([]);
  });

test('a member returns to the app after a payment, and the screen reader announces the outcome', async ({
  start,
  data,
}) => {
  // The keys are the button classes on the payment page, and the values are the titles that the
  // app shows for them.
  const ends = { success: 'Good job!', pending: 'Payment Pending', failure: 'Booking Failed' };
  for (const [outcome, title] of Object.entries(ends)) {
    const phone = await book(start, data);
    // This way back is synchronous, so there is nothing to await.
    waysBack['through a redirect']?.(phone, await payInBrowser(phone, outcome));
    await phone.find(title);
    await expect.poll(() => phone.log.findLast(({ kind }) => kind === 'speech')?.text ?? '').toContain(title);
    // Each round books the same slot on the same day, so the booking has to go before the next
    // round.
    data.roomBookings = data.roomBookings.filter((booking) => booking.title !== 'Sketches');
  }
});

test('a booking shows that it is paid if the system closed the app during the payment', async ({ start, data }) => {
  const { memory, turnOff } = await book(start, data);
  turnOff();
  // The memory carries the session over, so the restarted phone needs no email.
  const phone = await start({ memory, device: { link: getRoomLink(data) } });
  await phone.tap('Sketches');
  await phone.find('Complete Payment');
  // The server confirms the payment while the booking is open. The page has to change without any
  // action by the member.
  setPaymentStatus(data, data.transactionsMoney.at(-1)?.money.id ?? '', 'APPROVED');
  await expect.poll(() => phone.read()).not.toContain('Complete Payment');
  await phone.find('€6.00');
  expect(phone.errors()).toEqual([]);
});

test('the home page shows that a booking is paid once the payment is confirmed', async ({ start, data }) => {
  const { memory, turnOff } = await book(start, data);
  turnOff();
  const phone = await start({ memory });
  await phone.find('Pending Payment');
  setPaymentStatus(data, data.transactionsMoney.at(-1)?.money.id ?? '', 'APPROVED');
  // Nothing on the phone triggers the update, so the app gets up to 30 seconds to notice the
  // confirmation by itself.
  await expect.poll(() => phone.read(), { timeout: 30_000 }).not.toContain('Pending Payment');
});

test('a member opens a push notification while paying, and can then pay for another booking', async ({
  start,
  data,
}) => {
  const phone = await book(start, data);
  phone.tapPush({ data: { action: JSON.stringify({ type: 'CHAT_MESSAGE_PUSH', userId: 'user-grace' }) } });
  await phone.find('Message');
  // The push notification must also close the payment page, or the second booking would find two
  // pages open.
  expect(phone.open).toEqual([]);

  phone.follow(getRoomLink(data));
  // The first booking was for 8 o'clock, so this one uses another slot.
  await bookHere(phone, 'Drawings', 10);
  phone.follow(await payInBrowser(phone));
  phone.resume();
  await phone.find('Good job!');
  expect(phone.errors()).toEqual([]);
});

test.describe('with a server that is limited to the documented API', () => {
  test.use({ isPlain: true });

  test('a member sees in the calendar that a booking was successful although the response was lost', async ({
    start,
    data,
    platform,
  }) => {
    const phone = await start({ email: 'ben@example.com', device: { link: getRoomLink(data) } });
    await chooseTime(phone, 'Sketches');
    await phone.find('Book for 1 ☆');
    // The server still processes the booking, and only its response gets lost. The check for
    // exactly one booking at the end covers both a lost and a repeated request.
    phone.connection.isBreaking = true;
    await phone.tap('Book for 1 ☆');
    await phone.answer('OK');
    await (platform === 'ios' ? phone.tap('Close') : phone.pressBack());
    phone.connection.isOffline = false;
    await expect.poll(() => phone.open.at(-1)?.text).toMatch(/This already went through: Compass, .*, 1 ☆\.$/);
    await phone.answer('OK');
    await phone.find('Sketches');
    expect(data.roomBookings.filter(({ title }) => title === 'Sketches')).toHaveLength(1);
    expect(phone.errors()).toEqual([]);
  });
});

test('a member without credits buys some on another device, and then books the room in the form that was open', async ({
  start,
  data,
}) => {
  // Changes the records in place, so the server returns the new balance with its next response.
  const setCredits = (creditsBalance: number) => {
    for (const membership of data.memberships)
      if (membership.userRef === 'user-ben') Object.assign(membership, { creditsBalance });
  };
  setCredits(0);
  const phone = await start({ email: 'ben@example.com', device: { link: getRoomLink(data) } });
  await chooseTime(phone, 'Sketches');
  await phone.tap('Personal Credits');
  expect(phone.read()).toContain('Not enough credits');
  await phone.leave();
  setCredits(10);
  // The member returns after 3,600,000 ms, which is one hour. The form stayed open, and has to
  // replace the old balance of 0 by itself.
  phone.resume(3_600_000);
  await phone.find('10 ☆');
  await phone.tap('Book for 1 ☆');
  await phone.find('Good job!');
});
