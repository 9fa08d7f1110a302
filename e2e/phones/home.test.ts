import { expect, test } from './phoneJourney';

test('the large title of the locations page shrinks while scrolling, also on a custom background', async ({
  start,
  data,
  platform,
}) => {
  test.skip(platform === 'android', 'Only iPhones have large titles.');
  Object.assign(data.network, { themeBackgroundColorTop: '#204060', themeBackgroundColorBottom: '#102030' });
  const phone = await start();
  let view = [...phone.views.walk()].findLast(({ view: name }) => name === 'RNSScreen');
  // iOS looks for the scroll view in the first child of each view.
  while (view && view.view !== 'RCTScrollView') [view] = view.children;
  expect(view).toBeDefined();
});

test('a member starts the app at the door of an event, and shows their ticket without a connection', async ({
  start,
}) => {
  const { memory, ...phone } = await start({ email: 'ben@example.com' });
  await phone.leave();
  phone.turnOff();

  const later = await start({ memory, connection: { isOffline: true } });
  await later.tap('Talk: What a Price Says');
  await later.find('QR Code');
});
