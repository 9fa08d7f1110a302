import type { Push } from '../../phone/Device';
import { expect, test } from './phoneJourney';

const email = 'ben@example.com';
const PLACE = 'workspace://suite/organizations/harbor-pier';

const createPush = (payload: object): Push => ({
  messageId: 'news',
  data: { action: JSON.stringify(payload) },
  notification: { title: 'News' },
});
const chatPush = createPush({ type: 'CHAT_MESSAGE_PUSH', userId: 'user-grace' });

test('a question that comes while the app is away waits until it is back', async ({ start, data }) => {
  const phone = await start();
  await phone.tap('Log In');
  await phone.type('Email', email);
  await phone.tap('Continue');
  await phone.find('Confirmation Code');
  phone.connection.isOffline = true;
  await phone.leave();
  await phone.type('Confirmation Code', data.mails.find(({ to }) => to === email)?.code ?? '');
  phone.connection.isOffline = false;
  phone.comeBack();
  await phone.settle();
  await phone.answer('Retry');
  await phone.find('Membership');
  expect(phone.errors()).toEqual([]);
});

test('a push that was followed does not come back with a new window', async ({ start, system }) => {
  test.skip(system === 'ios', 'Only Android makes windows anew.');
  const phone = await start({ email });
  phone.tapPush(chatPush);
  await phone.find('Message');
  await phone.renewWindow();
  await phone.find('Harbor Pier');
  expect(phone.errors()).toEqual([]);
});

test('a push that came while the app was open leads to its page, also once the app has ended', async ({
  start,
  system,
}) => {
  test.skip(system === 'ios', 'iPhones show such a push themselves.');
  const { memory, ...phone } = await start({ email });
  phone.receivePush(chatPush);
  await expect.poll(() => memory.notifications).toHaveLength(1);
  phone.turnOff();

  const later = await start({ memory, device: { notification: memory.notifications[0] } });
  await later.find('Message');
  await later.renewWindow();
  await later.find('Harbor Pier');
  later.tapNotification(memory.notifications[0]!);
  await later.find('Message');
  expect(later.errors()).toEqual([]);
});

test('who follows a push while writing finds the text again, until they put it away', async ({ start, system }) => {
  const phone = await start({ email, device: { link: `${PLACE}/feed` } });
  const close = () => (system === 'ios' ? phone.tap('Close') : phone.pressBack());
  await phone.tap('Create Post');
  await phone.type("What's on your mind?", 'Who wants tea?');
  phone.tapPush(chatPush);
  await phone.find('Message');
  await phone.type('Message', 'Hello Grace');
  phone.tapPush(createPush({ type: 'CHAT_MESSAGE_PUSH', userId: 'user-anna' }));
  await phone.find('Anna Keller');
  phone.tapPush(chatPush);
  await phone.settle();
  expect(phone.read()).toContain('[Hello Grace]');

  phone.follow(`${PLACE}/feed`);
  await phone.settle();
  await phone.tap('Create Post');
  expect(phone.read()).toContain('[Who wants tea?]');
  await close();
  await phone.settle();
  await phone.tap('Create Post');
  expect(phone.read()).not.toContain('Who wants tea?');
  expect(phone.errors()).toEqual([]);
});

test('an administrator finds what they were writing, whatever it was', async ({ start }) => {
  const phone = await start({ email: 'anna@example.com' });
  for (const [page, button, field] of [
    ['information', 'Create', 'Description'],
    ['events', 'Create Event', 'Description'],
    ['settings/plans', 'Create', 'Description'],
    ['visitors', 'Register Visit', 'Comment'],
    ['rooms/room-1', 'Friday, June 18', 'Memo'],
    ['desks/desk-1', 'Book', 'Memo'],
  ] as const) {
    const open = async () => {
      phone.follow(`${PLACE}/${page}`);
      await phone.settle();
      await phone.tap(button);
    };
    await open();
    await phone.type(field, `Written in ${page}`);
    phone.tapPush(chatPush);
    await phone.find('Message');
    await open();
    expect(phone.read()).toContain(`[Written in ${page}]`);
  }
  expect(phone.errors()).toEqual([]);
});

test('a guide that somebody was writing has its pictures again', async ({ start, data }) => {
  const phone = await start({ email: 'anna@example.com' });
  const open = async () => {
    phone.follow(`${PLACE}/information`);
    await phone.settle();
    await phone.tap('Create');
  };
  await open();
  await phone.type('Title', 'Coffee');
  await phone.type('Description', 'Turn it on first.');
  const files = data.files.size;
  await phone.tap('Choose Photo');
  await expect.poll(() => data.files.size).toBe(files + 1);
  phone.tapPush(chatPush);
  await phone.find('Message');
  await open();
  await phone.tap('Create');
  await expect.poll(() => data.guides.at(-1)?.media).toHaveLength(1);
  expect(phone.errors()).toEqual([]);
});

test('nothing lies over the page that a push opens', async ({ start }) => {
  const phone = await start({ email });
  const isCovered = () => phone.open.length + phone.views.findDialogs().length > 0 || phone.read().includes('Report');
  for (const [place, name] of [
    ['information', 'Photo'],
    ['information', 'Web'],
    ['feed', 'More, Anna Keller'],
  ] as const) {
    phone.follow(`${PLACE}/${place}`);
    await phone.settle();
    await phone.tap(name);
    expect(isCovered(), name).toBe(true);
    phone.tapPush(chatPush);
    await phone.find('Message');
    await phone.settle();
    expect(isCovered(), name).toBe(false);
  }
});

test('a PDF opens as often as somebody wants to read it', async ({ start, data, system }) => {
  const bill = data.bills.find(({ finalizeDate, membershipRef }) => finalizeDate && membershipRef === '3');
  const phone = await start({ email, device: { link: `${PLACE}/membership/bills/${bill?.id}` } });
  const read = async () => {
    await phone.tap('View PDF');
    await expect.poll(() => phone.open).toHaveLength(1);
    const [{ kind } = {}] = phone.open;
    await phone.answer();
    return kind;
  };
  expect([await read(), await read()]).toEqual(system === 'ios' ? ['share', 'share'] : ['open', 'open']);

  // Android opens nothing more after a viewer whose answer nobody has heard.
  phone.device.isViewerApart = true;
  await read();
  expect(await read()).toBe('share');
  expect(phone.errors()).toEqual([]);
});

test('pictures of a location are sent in a format that all browsers show', async ({ start, data }) => {
  const phone = await start({ email: 'anna@example.com', device: { link: `${PLACE}/information` } });
  await phone.tap('Edit');
  await phone.tap('Upload New Photo or Video');
  const files = data.files.size;
  await phone.answer('Choose Photo or Video');
  await expect.poll(() => data.files.size).toBe(files + 1);
  expect([...data.files.values()].at(-1)?.type).toBe('image/jpeg');
  expect(phone.errors()).toEqual([]);
});
