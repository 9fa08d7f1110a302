/*
 * Operates the app as a screen-reader user does, by accessible names and accessibility actions
 * instead of positions. The tests compare the speech log of the phone with the expected
 * announcements, and read values and the reading position from the simulated views. Many of them
 * first change the sample data, which the server shares, to create the situation they need. Steps
 * that apply to one platform depend on the platform fixture.
 */
import type { Phone } from '../../phoneSimulator/startPhone';
import { getAccessibleName } from '../../phoneSimulator/views/findText';
import type { ViewNode } from '../../phoneSimulator/views/ViewNode';
import { createLocalDateGetter } from '../../server/data/sampleDates';
import { MAX_NAME_LENGTH } from '../../src/data/forms/limits';
import { expect, test } from './phoneJourney';

const at = createLocalDateGetter('Europe/Berlin');
/**
 * The first test fills the day before this one, so that moving on by one day leads from a full day
 * to a free one.
 */
const FREE_DAY = 12;
const PLACE = 'workspace://suite/organizations/harbor-pier';

/** Returns the automatic announcements of the screen reader. */
const getAnnouncements = ({ log }: Phone) => log.flatMap(({ kind, text }) => (kind === 'speech' ? [text] : []));

test('a screen-reader user books the time that was announced, and closes a menu without a choice', async ({
  start,
  data,
  platform,
}) => {
  const [room] = data.rooms.filter(({ title }) => title === 'Lighthouse');
  // Covers day 11 completely, from its start to the start of day 12.
  const fullDay = { dateStart: at(FREE_DAY - 1), dateEnd: at(FREE_DAY) };
  // The booking is added before the phone starts, so the first response already contains it.
  data.roomBookings.push({
    ...fullDay,
    id: 'full',
    organizationRef: room!.organizationRef,
    roomRef: room!.id,
    userRefOwner: 'user-hugo',
  });
  const link = `${PLACE}/rooms?date=${at(FREE_DAY - 1, 12).slice(0, 10)}`;
  const phone = await start({ email: 'ben@example.com', device: { link } });
  // The name of the booking's owner shows that the full day has loaded.
  await phone.find('Hugo Martin');
  await phone.activate('Next');
  const day = new Date(at(FREE_DAY, 12)).toLocaleDateString('en-US', { month: 'short', day: 'numeric' });
  await expect.poll(() => getAnnouncements(phone).at(-1) ?? '').toContain(day);
  // Returns the value that is spoken after the name of an adjustable control, or undefined for a
  // view without one.
  const readValue = ({ props }: ViewNode) => (props.accessibilityValue as { text?: string } | undefined)?.text;
  // Other views can have the same name, such as a heading. The value identifies the column in
  // which a time can be selected.
  const column = [...phone.views.walk()].find((node) => getAccessibleName(node) === 'Lighthouse' && readValue(node))!;
  // The node found above is from an earlier rendering, so its latest state has to be looked up for
  // each reading.
  const readTime = () => readValue(phone.views.getLatest(column));
  const first = readTime();
  await phone.act(column, 'increment');
  const time = readTime();
  expect(time).not.toBe(first);
  await phone.activate(column);
  await phone.find('Title');
  // The form must contain the very time that was announced in the calendar.
  expect(phone.read()).toContain(time);

  if (platform === 'ios') {
    // Leaves the menu once with the escape gesture and once with its button. Neither may change
    // the time.
    await phone.activate('Start');
    expect(phone.views.findControlsWithoutRole()).toEqual([]);
    await phone.escape('Close');
    await phone.activate('Start');
    await phone.activate('Close');
    expect(phone.read()).toContain(time);
  }

  await phone.activate('Book for free');
  await phone.activate('Done');
  // The column first has to offer a time again, which starts with a digit. It must differ from the
  // one just booked, as that slot is now taken.
  await expect.poll(readTime).toMatch(/^\d/);
  expect(readTime()).not.toBe(time);
  expect(phone.errors()).toEqual([]);
});

test('a screen-reader user extends a booking, hears the extra price, and returns to the changed field', async ({
  start,
  data,
  platform,
}) => {
  const booking = data.roomBookings.find(({ title }) => title === 'Client call')!;
  const phone = await start({ email: 'ben@example.com', device: { link: `${PLACE}/rooms/booking/${booking.id}` } });
  await phone.activate('Edit');
  await phone.activate('End');
  // The booking starts at 10:00 AM: an end at 12:00 PM makes 2 hours, and the later choice of
  // 11:30 AM makes 1 hour 30 minutes. Comparing the whole list also ensures that nothing else was
  // announced before.
  await phone.activate('12:00 PM');
  await expect
    .poll(() => getAnnouncements(phone))
    .toEqual(['The selected duration is 2 hours. You will pay 2 ☆ extra.']);
  // Android restores the focus without help from the app.
  if (platform === 'ios') expect(getAccessibleName(phone.views.getReadOut()!)).toBe('End');
  await phone.activate('End');
  await phone.activate('11:30 AM');
  await expect.poll(() => getAnnouncements(phone).at(-1)).toBe('The selected duration is 1 hour 30 minutes.');
  expect(phone.errors()).toEqual([]);
});

test("a screen-reader user opens a post by its date, although the author's name covers the link", async ({
  start,
  data,
}) => {
  // The long surname makes the author's name take up more space, so that it covers the link.
  data.accounts.find(({ userRef }) => userRef === 'user-grace')!.user.surname = 'Hill of Castle Hill';
  const phone = await start({ email: 'ben@example.com', device: { link: `${PLACE}/feed` } });
  await phone.activate('36 minutes ago');
  await expect.poll(() => phone.read()).toContain('Not mine, but I want one now.');
  expect(phone.errors()).toEqual([]);
});

test('a screen-reader user continues at the next record after deleting one', async ({ start, data, platform }) => {
  const [room] = data.rooms.filter(({ title }) => title === 'Atlas');
  // Adds 80 rooms, Booth 10 to Booth 89, so that the list is long enough to scroll a row far out
  // of view.
  for (let number = 10; number < 90; number++)
    data.rooms.push({ ...room!, id: `booth-${number}`, title: `Booth ${number}` });
  const phone = await start({ email: 'anna@example.com', device: { link: `${PLACE}/settings/rooms` } });
  // Returns the name of the element that the screen reader is on, or nothing if there is none.
  const readOut = () => {
    const node = phone.views.getReadOut();
    return node && getAccessibleName(node);
  };

  await phone.activate('More, Atlas');
  await phone.activate('Delete');
  await phone.answer('OK');
  // The deleted row is gone, so the reading position has to move to the same button of the
  // following row.
  await expect.poll(readOut).toBe('More, Booth 10');

  if (platform === 'ios') {
    await phone.activate('More, Booth 10');
    await phone.escape('Edit');
    // Four scrolls of 700 move the list by 2,800. The row must then no longer be found, or the
    // check after it would prove nothing.
    for (let page = 0; page < 4; page++) await phone.scroll('Add', { y: 700 });
    await expect(phone.find('More, Booth 10', 0)).rejects.toThrow();
    // Leave enough time for the focus to move.
    await new Promise((resolve) => setTimeout(resolve, 1000));
    expect(readOut()).toBe('More, Booth 10');
  }
  expect(phone.errors()).toEqual([]);
});

test('a screen-reader user edits a plan, and the character limit of its name is announced', async ({ start, data }) => {
  const phone = await start({ email: 'anna@example.com', device: { link: `${PLACE}/settings/plans` } });
  await phone.activate('More, Flex');
  await phone.activate('Edit');
  const slider = [...phone.views.walk()].find((node) => getAccessibleName(node) === 'Rooms')!;
  // Two steps lead to the discount of 20 that is checked in the data at the end.
  await phone.act(slider, 'increment');
  await phone.act(slider, 'increment');
  // The name has exactly the maximum length, so the announcement has to come on reaching the
  // limit, not only on exceeding it.
  await phone.type('Name*', 'F'.repeat(MAX_NAME_LENGTH));
  expect(getAnnouncements(phone)).toEqual(['You have reached the character limit. Any text beyond it is cut off.']);
  await phone.activate('Save');
  await expect.poll(() => phone.open.map(({ text }) => text)).toEqual([expect.stringContaining('already assigned')]);
  // Finding the plan by its new name shows that the name was saved along with the discount.
  expect(data.plans.find(({ title }) => title.startsWith('FFF'))?.discountRoomBooking).toBe(20);
});

test('a screen-reader user keeps the selected time when a refetch fails, and hears the error', async ({ start }) => {
  const phone = await start({ email: 'ben@example.com', device: { link: `${PLACE}/rooms` } });
  const readValue = ({ props }: ViewNode) => (props.accessibilityValue as { text?: string } | undefined)?.text;
  const column = [...phone.views.walk()].find((node) => getAccessibleName(node) === 'Lighthouse' && readValue(node))!;
  await phone.act(column, 'increment');
  const time = readValue(phone.views.getLatest(column));
  await phone.leave();
  // The connection fails before the app returns, so the refetch on return cannot succeed.
  phone.connection.isOffline = true;
  phone.resume();
  await expect.poll(() => getAnnouncements(phone)).toEqual(["Couldn't check availability."]);
  expect(readValue(phone.views.getLatest(column))).toBe(time);
});

test('a screen-reader user hears the text of each welcome screen', async ({ start, data }) => {
  const account = data.accounts.find(({ email }) => email === 'ben@example.com')!;
  // Without the two consent dates, the account has to go through the welcome screens again.
  delete account.privacyConsentDate;
  delete account.termsConsentDate;
  const phone = await start({ email: 'ben@example.com' });
  // The order is that of the screens. Each text must be part of the latest announcement before the
  // test continues.
  for (const text of ['Welcome to', 'Privacy Policy.', 'Name, Phone Number, About', 'agree to the Terms of Use.']) {
    await expect.poll(() => getAnnouncements(phone).at(-1) ?? '').toContain(text);
    // Each new welcome screen ignores taps at first.
    await new Promise((resolve) => setTimeout(resolve, 1000));
    await phone.activate('Continue');
  }
  await phone.activate('Done');
});

test('a screen-reader user hears that another payment method has replaced the selected one', async ({
  start,
  data,
}) => {
  const phone = await start({ email: 'ben@example.com', device: { link: `${PLACE}/shop` } });
  await phone.activate('Coffee for a Month');
  await phone.activate('Order');
  await phone.activate('Personal Invoice');
  // The location stops accepting payments by invoice while the form is open.
  data.organizations.find(({ id }) => id === 'harbor-pier')!.chargeCardEnabled = false;
  // This change makes the app announce the new quantity and the replaced payment method. Their
  // order doesn't matter, and other announcements may occur.
  await phone.activate('Quantity +');
  await expect.poll(() => getAnnouncements(phone)).toEqual(expect.arrayContaining(['2', 'Payment: Personal Credits']));
  expect(getAnnouncements(phone)).not.toContain('Payment: Personal Invoice');
});

test('a screen-reader user can close a form that waits for an earlier edit', async ({ start, data, platform }) => {
  test.skip(platform === 'android', 'Android draws the back arrow.');
  const event = data.events.find(({ title }) => title === 'Open Doors')!;
  const phone = await start({ email: 'anna@example.com', device: { link: `${PLACE}/events/${event.id}` } });
  const edit = async () => {
    await phone.activate('More');
    await phone.activate('Edit');
  };
  await edit();
  await phone.type('Description', 'Come in.');
  // The request to save gets no response, so the first edit is still pending when the form opens
  // again.
  phone.connection.isHanging = true;
  await phone.activate('Save');
  await phone.activate('Close');
  await edit();
  // The form holds back its fields while it waits, but its close button has to work.
  expect(phone.read()).not.toContain('Description');
  await phone.activate('Close');
  await phone.find('Attendees (2)');
});
