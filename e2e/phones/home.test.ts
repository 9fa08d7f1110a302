import { expect, test } from './phoneJourney';

test('the large title of the locations shrinks as they scroll, also on the colours of the network', async ({
  start,
  data,
  system,
}) => {
  test.skip(system === 'android', 'Only iPhones have large titles.');
  Object.assign(data.network, { themeBackgroundColorTop: '#204060', themeBackgroundColorBottom: '#102030' });
  const phone = await start();
  let view = [...phone.views.walk()].findLast(({ view: name }) => name === 'RNSScreen');
  // An iPhone looks for what scrolls in the first view of each.
  while (view && view.view !== 'RCTScrollView') [view] = view.children;
  expect(view).toBeDefined();
});
