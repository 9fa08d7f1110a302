import { expect, test } from './phoneJourney';

const kiosks = [
  { page: 'rooms/room-1', entry: 'Room Display', text: 'Scan to Book' },
  { page: 'visitors', entry: 'Visitor Display', text: 'Leave Contacts' },
];

/** A small tablet in portrait and landscape mode, and a large tablet. */
const screens = [
  { size: { width: 540, height: 860 }, fontScale: 1.5 },
  { size: { width: 860, height: 540 }, fontScale: 1.5 },
  { size: { width: 1366, height: 1024 } },
];

for (const { page, entry, text } of kiosks)
  test(`an administrator starts the ${entry} on a tablet, where it fits the screen, stays awake and can't be left`, async ({
    start,
    platform,
  }) => {
    for (const screen of screens) {
      const link = `workspace://suite/organizations/harbor-pier/${page}`;
      const phone = await start({ email: 'anna@example.com', device: { link }, screen });
      await phone.tap('More');
      await phone.tap(entry);
      await phone.find(text);
      phone.pressBack();
      phone.follow('workspace://suite/account');
      await phone.leave();
      phone.resume();
      if (platform === 'android') await phone.renewWindow();
      await phone.settle();
      await phone.find(text);
      expect(phone.window.isKeptAwake).toBe(true);
      expect(phone.views.findOverflowingTexts()).toEqual([]);
      expect(phone.errors()).toEqual([]);
    }
  });

test('a visitor sees that their code was rejected', async ({ start }) => {
  const link = 'workspace://suite/organizations/harbor-pier/visitors';
  const phone = await start({ email: 'anna@example.com', device: { link }, screen: screens[0] });
  await phone.tap('More');
  await phone.tap('Visitor Display');
  await phone.tap('Check In');
  await phone.answer('Yes');
  for (let number = 1; number <= 6; number += 1) await phone.type(`Character ${number} of 6`, 'X');
  await phone.find('The code is not valid or expired.');
  expect(phone.views.findOverflowingTexts()).toEqual([]);
});
