import { createLocalTimes } from '../../server/data/localTimes';
import { expect, test } from './phoneJourney';

const EMAIL = 'ben@example.com';

test('somebody signs in by the code, with the keyboard up, on a bad connection', async ({ start, data }) => {
  const phone = await start();
  await phone.tap('Log In');
  await phone.type('Email', EMAIL);
  await phone.tap('Continue');
  await phone.find('Confirmation Code');
  phone.connection.isOffline = true;
  await phone.type('Confirmation Code', data.mails.find(({ to }) => to === EMAIL)?.code ?? '');
  phone.connection.isOffline = false;
  await phone.answer('Retry');
  await phone.find('Membership');
  expect(phone.errors()).toEqual([]);
});

test('the app starts without a connection, with what it knew', async ({ start }) => {
  const { memory, ...phone } = await start({ email: EMAIL });
  await phone.find('Harbor Pier');
  await phone.leave();
  phone.turnOff();
  const later = await start({ memory, connection: { isOffline: true } });
  await later.find('Harbor Pier');
  await later.find('Membership');
});

test('somebody who comes back after an hour, or pulls the page down, sees what is new', async ({ start, data }) => {
  const phone = await start({ email: EMAIL });
  const location = data.organizations.find(({ title }) => title === 'Harbor Pier')!;
  await phone.leave();
  location.title = 'Harbor Quay';
  phone.comeBack(3_600_000);
  await phone.find('Harbor Quay');
  location.title = 'Harbor Gate';
  await phone.pullDown('Harbor Quay');
  await phone.find('Harbor Gate');
  expect(phone.errors()).toEqual([]);
});

test('somebody who travels while the app is open reads all times on their own clock', async ({ start }) => {
  const link = 'workspace://suite/organizations/harbor-pier/events';
  const phone = await start({ email: EMAIL, device: { link } });
  const countZones = () => phone.read().match(/GMT[+-]\d/g)?.length ?? 0;
  await phone.find('Film Club');
  expect(countZones()).toBe(0);
  await phone.leave();
  phone.device.timeZone = 'America/New_York';
  phone.comeBack();
  await phone.settle();
  expect(countZones()).toBeGreaterThan(0);

  // Also where they choose one: beside "PM" the zone needs room.
  const day = new Date(createLocalTimes('Europe/Berlin')(12, 12));
  phone.follow(`workspace://suite/organizations/harbor-pier/rooms/room-1?date=${day.toISOString().slice(0, 10)}`);
  await phone.settle();
  await phone.tap(day.toLocaleDateString('en-US', { weekday: 'long', month: 'long', day: 'numeric' }));
  await phone.find('Start');
  expect(phone.read()).toMatch(/ [AP]M GMT\+2 \| /);
  expect(phone.views.findTruncatedTexts()).toEqual([]);
  expect(phone.errors()).toEqual([]);
});

test('a push opens its page, whether the app runs or not', async ({ start }) => {
  const createPush = (payload: object) => ({ data: { action: JSON.stringify(payload) } });
  const push = createPush({ type: 'DEEP_LINK_PUSH', route: '/suite/organizations/harbor-pier/rooms' });
  const phone = await start({ email: EMAIL, device: { push } });
  await phone.find('Lighthouse');
  await phone.leave();
  phone.tapPush(createPush({ type: 'DEEP_LINK_PUSH', route: '/suite/account' }));
  phone.comeBack();
  await phone.find('Room Bookings');
  expect(phone.errors()).toEqual([]);
});

test('a push about a new comment shows it, also on the page that was left open', async ({ start, data }) => {
  const comment = data.activityReactions.find(({ type }) => type === 'comment')!;
  const post = data.activities.find(({ id }) => id === comment.activityRef)!;
  const link = `workspace://suite/organizations/${post.organizationRef}/feed/activities/${post.id}`;
  const phone = await start({ email: EMAIL, device: { link } });
  await phone.leave();
  data.activityReactions.push({ ...comment, id: 'new', data: { text: 'See you there!' } });
  const payload = { type: 'STREAM_POST_COMMENT_PUSH', organizationId: post.organizationRef, activityId: post.id };
  phone.tapPush({ data: { action: JSON.stringify(payload) } });
  phone.comeBack();
  await phone.settle();
  expect(phone.read()).toContain('See you there!');
  expect(phone.errors()).toEqual([]);
});

test('a push that is tapped during the first steps leaves them open', async ({ start, data }) => {
  delete data.accounts.find(({ email }) => email === EMAIL)?.termsConsentDate;
  const phone = await start({ email: EMAIL });
  await phone.find('Continue');
  phone.tapPush({ data: { action: JSON.stringify({ type: 'CHAT_MESSAGE_PUSH', userId: 'user-grace' }) } });
  await phone.settle();
  await phone.find('Continue');
  expect(phone.errors()).toEqual([]);
});

test('the doors page asks for the position once, and rests when somebody has come back to it', async ({ start }) => {
  const position = { coords: { latitude: 53.54, longitude: 9.99, accuracy: 10 }, timestamp: Date.now() };
  const device = {
    link: 'workspace://suite/organizations/harbor-pier/access',
    position,
    permissions: { position: true },
  };
  const phone = await start({ email: EMAIL, device });
  await phone.find('Main Entrance');
  await phone.leave();
  phone.comeBack();
  await phone.settle();
  expect(phone.log.filter(({ kind }) => kind === 'permission').length).toBeLessThanOrEqual(1);
});
