/*
 * Tests what a member keeps and sees when the session is interrupted: by a lost connection, a
 * restart, an hour away, a journey or a push notification. A typical test opens a page, sends the
 * app to the background, changes the server's data or the device, and returns. Restarts pass the
 * memory of the first phone on to a second one. As the data is shared with the server, a change
 * shows up as soon as the app fetches again.
 */
import { createLocalDateGetter } from '../../server/data/sampleDates';
import { expect, test } from './phoneJourney';

const EMAIL = 'ben@example.com';

test('a guest enters the sign-in code during a connection failure, retries, and is signed in', async ({
  start,
  data,
}) => {
  // Without an email, the phone starts signed out.
  const phone = await start();
  await phone.tap('Log In');
  await phone.type('Email', EMAIL);
  await phone.tap('Continue');
  await phone.find('Confirmation Code');
  phone.connection.isOffline = true;
  // The code comes from the mail that the server has recorded. It exists by now, because the form
  // for the code is already open.
  await phone.type('Confirmation Code', data.mails.find(({ to }) => to === EMAIL)?.code ?? '');
  // The connection has to work again before the retry, or the retry would fail too.
  phone.connection.isOffline = false;
  await phone.answer('Retry');
  await phone.find('Membership');
  expect(phone.errors()).toEqual([]);
});

test('a member starts the app without a connection, and sees the stored data', async ({ start }) => {
  const { memory, ...phone } = await start({ email: EMAIL });
  await phone.find('Harbor Pier');
  await phone.leave();
  phone.turnOff();
  // This phone is offline from the start, so what it shows can only come from the memory of the
  // first one.
  const later = await start({ memory, connection: { isOffline: true } });
  await later.find('Harbor Pier');
  await later.find('Membership');
});

test('a member sees new data when they return after an hour or pull to refresh', async ({ start, data }) => {
  const phone = await start({ email: EMAIL });
  const location = data.organizations.find(({ title }) => title === 'Harbor Pier')!;
  await phone.leave();
  location.title = 'Harbor Quay';
  // Returning after an hour (3,600,000 ms) has to load the new title without any action. The
  // second change below is fetched by pulling down instead.
  phone.resume(3_600_000);
  await phone.find('Harbor Quay');
  location.title = 'Harbor Gate';
  await phone.pullDown('Harbor Quay');
  await phone.find('Harbor Gate');
  expect(phone.errors()).toEqual([]);
});

test('a member returns to the shop after an hour, and sees the prices in the new currency of the location', async ({
  start,
  data,
}) => {
  const phone = await start({
    email: EMAIL,
    device: { link: 'workspace://suite/organizations/harbor-pier/shop/product/product-6' },
  });
  await phone.find('Order');
  expect(phone.read()).toContain('€9.00');
  await phone.leave();
  // Only the currency changes, not the amount: €9.00 becomes $9.00.
  Object.assign(data.organizations.find(({ id }) => id === 'harbor-pier')!, { currencyCode: 'USD' });
  phone.resume(3_600_000);
  await phone.settle();
  expect(phone.read()).toContain('$9.00');
});

test('a member travels to another time zone, and all times show their time zone', async ({ start }) => {
  const link = 'workspace://suite/organizations/harbor-pier/events';
  const phone = await start({ email: EMAIL, device: { link } });
  // Counts the times that are labeled with a zone. Without a match, the result of match is null,
  // which counts as 0.
  const countZones = () => phone.read().match(/GMT[+-]\d/g)?.length ?? 0;
  await phone.find('Film Club');
  expect(countZones()).toBe(0);
  await phone.leave();
  // The zone changes while the app is in the background, so the app has to notice it on return.
  phone.device.timeZone = 'America/New_York';
  phone.resume();
  await phone.settle();
  expect(countZones()).toBeGreaterThan(0);

  // Select options also contain the time zone, and must have enough space for it.
  const day = new Date(createLocalDateGetter('Europe/Berlin')(12, 12));
  phone.follow(`workspace://suite/organizations/harbor-pier/rooms/room-1?date=${day.toISOString().slice(0, 10)}`);
  await phone.settle();
  await phone.tap(day.toLocaleDateString('en-US', { weekday: 'long', month: 'long', day: 'numeric' }));
  await phone.find('Start');
  // GMT+2 is the summer time of Berlin. The options therefore keep the time of the location and
  // don't convert it to New York time.
  expect(phone.read()).toMatch(/ [AP]M GMT\+2 \| /);
  expect(phone.views.findTruncatedTexts()).toEqual([]);
  expect(phone.errors()).toEqual([]);
});

test('a member opens a page from a push notification, whether the app is running or not', async ({ start }) => {
  // The action is JSON text inside the data of the notification, not an object.
  const createPush = (payload: object) => ({ data: { action: JSON.stringify(payload) } });
  const push = createPush({ type: 'DEEP_LINK_PUSH', route: '/suite/organizations/harbor-pier/rooms' });
  // Here the notification itself starts the app. The second one arrives while the app is in the
  // background.
  const phone = await start({ email: EMAIL, device: { push } });
  await phone.find('Lighthouse');
  await phone.leave();
  phone.tapPush(createPush({ type: 'DEEP_LINK_PUSH', route: '/suite/account' }));
  phone.resume();
  await phone.find('Room Bookings');
  expect(phone.errors()).toEqual([]);
});

test('a member opens a push notification about a comment, and sees the comment on the page that was already open', async ({
  start,
  data,
}) => {
  const comment = data.activityReactions.find(({ type }) => type === 'comment')!;
  const post = data.activities.find(({ id }) => id === comment.activityRef)!;
  const link = `workspace://suite/organizations/${post.organizationRef}/feed/activities/${post.id}`;
  const phone = await start({ email: EMAIL, device: { link } });
  await phone.leave();
  // The comment is added while the app is away, so the page in memory doesn't contain it. Opening
  // the same page again has to fetch it.
  data.activityReactions.push({ ...comment, id: 'new', data: { text: 'See you there!' } });
  const payload = { type: 'STREAM_POST_COMMENT_PUSH', organizationId: post.organizationRef, activityId: post.id };
  phone.tapPush({ data: { action: JSON.stringify(payload) } });
  phone.resume();
  await phone.settle();
  expect(phone.read()).toContain('See you there!');
  expect(phone.errors()).toEqual([]);
});

test('a new user taps a push notification on a welcome screen, and the screen stays open', async ({ start, data }) => {
  // Removing one of the consent dates is enough to bring back a welcome screen.
  delete data.accounts.find(({ email }) => email === EMAIL)?.termsConsentDate;
  const phone = await start({ email: EMAIL });
  await phone.find('Continue');
  phone.tapPush({ data: { action: JSON.stringify({ type: 'CHAT_MESSAGE_PUSH', userId: 'user-grace' }) } });
  await phone.settle();
  // The same button must still be there, since a chat may not open before the member has agreed to
  // the terms.
  await phone.find('Continue');
  expect(phone.errors()).toEqual([]);
});

test("a member returns to the doors page, and isn't asked for the location permission again", async ({ start }) => {
  const position = { coords: { latitude: 53.54, longitude: 9.99, accuracy: 10 }, timestamp: Date.now() };
  const device = {
    link: 'workspace://suite/organizations/harbor-pier/access',
    position,
    permissions: { position: true },
  };
  const phone = await start({ email: EMAIL, device });
  await phone.find('Main Entrance');
  await phone.leave();
  phone.resume();
  await phone.settle();
  // Counts the requests of both visits together. None at all is also fine, as the permission is
  // already granted.
  expect(phone.log.filter(({ kind }) => kind === 'permission').length).toBeLessThanOrEqual(1);
});
