import type { Phone } from '../../phoneSimulator/startPhone';
import { getAccessibleName } from '../../phoneSimulator/views/findText';
import type { ViewNode } from '../../phoneSimulator/views/ViewNode';
import { createLocalTimes } from '../../server/data/localTimes';
import { MAX_NAME_LENGTH } from '../../src/data/forms/limits';
import { expect, test } from './phoneJourney';

const at = createLocalTimes('Europe/Berlin');
const FREE_DAY = 12;
const PLACE = 'workspace://suite/organizations/harbor-pier';

/** What the phone has said by itself. */
const hear = ({ log }: Phone) => log.flatMap(({ kind, text }) => (kind === 'speech' ? [text] : []));

test('who listens books the time that was read, and leaves a menu without a choice', async ({
  start,
  data,
  system,
}) => {
  const [room] = data.rooms.filter(({ title }) => title === 'Lighthouse');
  const fullDay = { dateStart: at(FREE_DAY - 1), dateEnd: at(FREE_DAY) };
  data.roomBookings.push({
    ...fullDay,
    id: 'full',
    organizationRef: room!.organizationRef,
    roomRef: room!.id,
    userRefOwner: 'user-hugo',
  });
  const link = `${PLACE}/rooms?date=${at(FREE_DAY - 1, 12).slice(0, 10)}`;
  const phone = await start({ email: 'ben@example.com', device: { link } });
  await phone.find('Hugo Martin');
  await phone.activate('Next');
  const day = new Date(at(FREE_DAY, 12)).toLocaleDateString('en-US', { month: 'short', day: 'numeric' });
  await expect.poll(() => hear(phone).at(-1) ?? '').toContain(day);
  const readValue = ({ props }: ViewNode) => (props.accessibilityValue as { text?: string } | undefined)?.text;
  const column = [...phone.views.walk()].find((node) => getAccessibleName(node) === 'Lighthouse' && readValue(node))!;
  const readTime = () => readValue(phone.views.getLatest(column));
  const first = readTime();
  await phone.act(column, 'increment');
  const time = readTime();
  expect(time).not.toBe(first);
  await phone.activate(column);
  await phone.find('Title');
  expect(phone.read()).toContain(time);

  if (system === 'ios') {
    await phone.activate('Start');
    expect(phone.views.findControlsWithoutRole()).toEqual([]);
    await phone.escape('Close');
    await phone.activate('Start');
    await phone.activate('Close');
    expect(phone.read()).toContain(time);
  }

  await phone.activate('Book for free');
  await phone.activate('Done');
  await expect.poll(readTime).toMatch(/^\d/);
  expect(readTime()).not.toBe(time);
  expect(phone.errors()).toEqual([]);
});

test('who listens makes a booking longer, hears what that costs, and is back at the end that they have changed', async ({
  start,
  data,
  system,
}) => {
  const booking = data.roomBookings.find(({ title }) => title === 'Client call')!;
  const phone = await start({ email: 'ben@example.com', device: { link: `${PLACE}/rooms/booking/${booking.id}` } });
  await phone.activate('Edit');
  await phone.activate('End');
  await phone.activate('12:00 PM');
  await expect.poll(() => hear(phone)).toEqual(['The selected duration is 2 hours. You will pay 2 ☆ extra.']);
  // Android sees to that by itself.
  if (system === 'ios') expect(getAccessibleName(phone.views.getReadOut()!)).toBe('End');
  await phone.activate('End');
  await phone.activate('11:30 AM');
  await expect.poll(() => hear(phone).at(-1)).toBe('The selected duration is 1 hour 30 minutes.');
  expect(phone.errors()).toEqual([]);
});

test('who listens opens a post by its date, though the name of its author lies over the link', async ({
  start,
  data,
}) => {
  data.accounts.find(({ userRef }) => userRef === 'user-grace')!.user.surname = 'Hill of Castle Hill';
  const phone = await start({ email: 'ben@example.com', device: { link: `${PLACE}/feed` } });
  await phone.activate('36 minutes ago');
  await expect.poll(() => phone.read()).toContain('Not mine, but I want one now.');
  expect(phone.errors()).toEqual([]);
});

test('who listens goes on to the next record when one is deleted, and is left alone when its row is out of sight', async ({
  start,
  data,
  system,
}) => {
  const [room] = data.rooms.filter(({ title }) => title === 'Atlas');
  for (let number = 10; number < 90; number++)
    data.rooms.push({ ...room!, id: `booth-${number}`, title: `Booth ${number}` });
  const phone = await start({ email: 'anna@example.com', device: { link: `${PLACE}/settings/rooms` } });
  const readOut = () => {
    const node = phone.views.getReadOut();
    return node && getAccessibleName(node);
  };

  await phone.activate('More, Atlas');
  await phone.activate('Delete');
  await phone.answer('OK');
  await expect.poll(readOut).toBe('More, Booth 10');

  if (system === 'ios') {
    await phone.activate('More, Booth 10');
    await phone.escape('Edit');
    for (let page = 0; page < 4; page++) await phone.scroll('Add', { y: 700 });
    await expect(phone.find('More, Booth 10', 0)).rejects.toThrow();
    // The focus would move after a moment.
    await new Promise((resolve) => setTimeout(resolve, 1000));
    expect(readOut()).toBe('More, Booth 10');
  }
  expect(phone.errors()).toEqual([]);
});

test('who listens sets a discount, hears that a name is too long, and that others keep their plan', async ({
  start,
  data,
}) => {
  const phone = await start({ email: 'anna@example.com', device: { link: `${PLACE}/settings/plans` } });
  await phone.activate('More, Flex');
  await phone.activate('Edit');
  const slider = [...phone.views.walk()].find((node) => getAccessibleName(node) === 'Rooms')!;
  await phone.act(slider, 'increment');
  await phone.act(slider, 'increment');
  await phone.type('Name*', 'F'.repeat(MAX_NAME_LENGTH));
  expect(hear(phone)).toEqual(['You have reached the character limit. Any text beyond it is cut off.']);
  await phone.activate('Save');
  await expect.poll(() => phone.open.map(({ text }) => text)).toEqual([expect.stringContaining('already assigned')]);
  expect(data.plans.find(({ title }) => title.startsWith('FFF'))?.discountRoomBooking).toBe(20);
});

test('who listens keeps the time that they have chosen while news fail, and hears that they do', async ({ start }) => {
  const phone = await start({ email: 'ben@example.com', device: { link: `${PLACE}/rooms` } });
  const readValue = ({ props }: ViewNode) => (props.accessibilityValue as { text?: string } | undefined)?.text;
  const column = [...phone.views.walk()].find((node) => getAccessibleName(node) === 'Lighthouse' && readValue(node))!;
  await phone.act(column, 'increment');
  const time = readValue(phone.views.getLatest(column));
  await phone.leave();
  phone.connection.isOffline = true;
  phone.comeBack();
  await expect.poll(() => hear(phone)).toEqual(["Couldn't check availability."]);
  expect(readValue(phone.views.getLatest(column))).toBe(time);
});

test('who listens hears each of the first steps', async ({ start, data }) => {
  const account = data.accounts.find(({ email }) => email === 'ben@example.com')!;
  delete account.privacyConsentDate;
  delete account.termsConsentDate;
  const phone = await start({ email: 'ben@example.com' });
  for (const text of ['Welcome to', 'Privacy Policy.', 'Name, Phone Number, About', 'agree to the Terms of Use.']) {
    await expect.poll(() => hear(phone).at(-1) ?? '').toContain(text);
    // A new step takes no taps at first.
    await new Promise((resolve) => setTimeout(resolve, 1000));
    await phone.activate('Continue');
  }
  await phone.activate('Done');
});

test('who listens hears that another way to pay has taken the place of the one that they chose', async ({
  start,
  data,
}) => {
  const phone = await start({ email: 'ben@example.com', device: { link: `${PLACE}/shop` } });
  await phone.activate('Coffee for a Month');
  await phone.activate('Order');
  await phone.activate('Personal Invoice');
  // The location stops writing invoices meanwhile.
  data.organizations.find(({ id }) => id === 'harbor-pier')!.chargeCardEnabled = false;
  await phone.activate('Quantity +');
  await expect.poll(() => hear(phone)).toEqual(expect.arrayContaining(['2', 'Payment: Personal Credits']));
  expect(hear(phone)).not.toContain('Payment: Personal Invoice');
});
