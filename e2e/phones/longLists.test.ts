import type { Phone } from '../../phoneSimulator/startPhone';
import { getBox, getText, isText } from '../../phoneSimulator/views/ViewNode';
import { addComments, addDesks, addLongPost } from '../longLists';
import { expect, test } from './phoneJourney';

const email = 'anna@example.com';

/** Returns the vertical position of each rendered row by its number. */
const findRows = (phone: Phone) =>
  new Map(
    [...phone.views.walk()].filter(isText).flatMap((node) => {
      const [, number] = /\b(?:No\.|Desk) (\d+)/.exec(getText(node)) ?? [];
      return number ? [[Number(number), Math.round(getBox(node).y)] as const] : [];
    }),
  );

test('an administrator scrolls to the end of 400 comments at once, and back up without jumps', async ({
  start,
  data,
}) => {
  const phone = await start({ email, device: { link: `workspace:/${addComments(data)}` } });
  await phone.scroll('Comment', { y: 1_000_000 });
  expect(findRows(phone).get(399)).toBeLessThan(phone.views.screen.size.height - 150);

  for (let index = 395; index > 300; index -= 2) {
    const top = findRows(phone).get(index) ?? 0;
    await phone.scroll('Comment', { y: top - 300 });
    expect(findRows(phone).get(index)).toBe(300);
  }

  // Some comments above the viewport become longer.
  for (const { data: comment } of data.activityReactions)
    if (/No\. 28\d/.test(comment.text ?? '')) comment.text = comment.text?.repeat(3);
  const lengthBefore = phone.views.getRoots().map(getText).join('').length;
  await phone.leave();
  phone.resume(3_600_000);
  await expect.poll(() => phone.views.getRoots().map(getText).join('').length).toBeGreaterThan(lengthBefore);
  await phone.settle();
  expect(findRows(phone).get(301)).toBe(300);
});

test('an administrator scrolls through search results, and the search field returns when they type again', async ({
  start,
  data,
}) => {
  addDesks(data);
  const device = { link: 'workspace://suite/organizations/harbor-pier/settings/desks' };
  const phone = await start({ email, device, screen: { size: { width: 360, height: 640 } } });
  await phone.type('Search', 'Desk 3');
  for (let step = 0; step < 10; step += 1) {
    const [[row, top] = [0, 0]] = [...findRows(phone)].filter(([, y]) => y > 150);
    await phone.scroll('Add', { y: 400 });
    expect(findRows(phone).get(row)).toBe(top - 400);
  }
  const [[row, top] = [0, 0]] = findRows(phone);
  phone.keyboard.close();
  await phone.settle();
  expect(findRows(phone).get(row)).toBe(top);

  const field = await phone.find('Search');
  phone.views.enterText(field, 'Desk 31');
  await phone.settle();
  expect(getBox(await phone.find('Search')).y).toBeGreaterThan(0);
});

for (const count of [5, 25, 60])
  test(`the end of a long post doesn't move when ${count} comments load or a translation opens`, async ({
    start,
    data,
  }) => {
    const link = `workspace:/${addLongPost(data)}`;
    const phone = await start({ email, device: { link } });
    const readTop = () => {
      const text = [...phone.views.walk()].find((node) => isText(node) && getText(node).includes('Zeile 60.'));
      return text && Math.round(getBox(text).y);
    };
    await phone.scroll('Comment', { y: 1_000_000 });
    const top = readTop();
    expect(top).toBeLessThan(0);

    addComments(data, count);
    await phone.leave();
    phone.resume(3_600_000);
    await expect.poll(() => phone.views.getRoots().map(getText).join('')).toContain('No. 0.');
    await phone.settle();
    expect(readTop()).toBe(top);

    await phone.tap('See Translation');
    expect(readTop()).toBe(top);
    expect(phone.views.getRoots().map(getText).join('')).toContain('(en');

    phone.follow('workspace://suite/organizations/harbor-pier/feed');
    await phone.settle();
    await phone.tap(`${count + 1} comments`);
    expect(findRows(phone).get(0)).toBeGreaterThan(0);
    expect(phone.errors()).toEqual([]);
  });
