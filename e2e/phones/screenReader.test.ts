import { getName } from '../../phone/views/findText';
import type { ViewNode } from '../../phone/views/ViewNode';
import { createClock } from '../../server/data/clock';
import { expect, test } from './phoneJourney';

const at = createClock('Europe/Berlin');
const FREE_DAY = 12;
const PLACE = 'workspace://suite/organizations/harbor-pier';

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
  await expect.poll(() => phone.log.findLast(({ kind }) => kind === 'speech')?.text ?? '').toContain(day);
  const readValue = ({ props }: ViewNode) => (props.accessibilityValue as { text?: string } | undefined)?.text;
  const column = [...phone.views.walk()].find((node) => getName(node) === 'Lighthouse' && readValue(node))!;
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
    expect(phone.views.findSilentControls()).toEqual([]);
    await phone.escape('Cancel');
    await phone.activate('Start');
    await phone.activate('Cancel');
    expect(phone.read()).toContain(time);
  }

  await phone.activate('Book for free');
  await phone.activate('Done');
  await expect.poll(readTime).toMatch(/^\d/);
  expect(readTime()).not.toBe(time);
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
    return node && getName(node);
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
