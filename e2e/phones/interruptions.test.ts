import type { Push } from '../../phoneSimulator/Device';
import type { Phone } from '../../phoneSimulator/startPhone';
import type { Data } from '../../server/data/data';
import { expect, type PhoneFixtures, test } from './phoneJourney';

const email = 'ben@example.com';
const PLACE = 'workspace://suite/organizations/harbor-pier';

const createPush = (payload: object): Push => ({
  messageId: 'news',
  data: { action: JSON.stringify(payload) },
  notification: { title: 'News' },
});
const chatPush = createPush({ type: 'CHAT_MESSAGE_PUSH', userId: 'user-grace' });

test('a guest leaves the app during a request, and sees the error dialog when they return', async ({ start, data }) => {
  const phone = await start();
  await phone.tap('Log In');
  await phone.type('Email', email);
  await phone.tap('Continue');
  await phone.find('Confirmation Code');
  phone.connection.isOffline = true;
  await phone.leave();
  await phone.type('Confirmation Code', data.mails.find(({ to }) => to === email)?.code ?? '');
  phone.connection.isOffline = false;
  phone.resume();
  await phone.settle();
  await phone.answer('Retry');
  await phone.find('Membership');
  expect(phone.errors()).toEqual([]);
});

test("a member opens a push notification, and its page doesn't open again when Android recreates the activity", async ({
  start,
  platform,
}) => {
  test.skip(platform === 'ios', 'Only Android recreates activities.');
  const phone = await start({ email });
  phone.tapPush(chatPush);
  await phone.find('Message');
  await phone.renewWindow();
  await phone.find('Harbor Pier');
  expect(phone.errors()).toEqual([]);
});

test('a member opens a notification that arrived while the app was open, even after the app was closed', async ({
  start,
  platform,
}) => {
  test.skip(platform === 'ios', 'iOS shows these notifications itself.');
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

test('a member finds the text of a form that a push notification or the back gesture has closed, until they discard it', async ({
  start,
  platform,
}) => {
  const phone = await start({ email, device: { link: `${PLACE}/feed` } });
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
  if (platform === 'android') {
    phone.pressBack();
    await phone.settle();
    await phone.tap('Create Post');
    expect(phone.read()).toContain('[Who wants tea?]');
    // The simulator doesn't render the back arrow in Android's header.
    await phone.tap('Discard Text');
    phone.pressBack();
    await phone.settle();
  } else await phone.tap('Close');
  await phone.tap('Create Post');
  expect(phone.read()).not.toContain('Who wants tea?');
  expect(phone.errors()).toEqual([]);
});

/** Events that close an open form. Each function returns the phone on which the user continues. */
const interruptions: Record<string, (phone: Phone, start: PhoneFixtures['start'], data: Data) => Promise<Phone>> = {
  'a push notification': async (phone) => {
    phone.tapPush(chatPush);
    await phone.find('Message');
    return phone;
  },
  'a restart of the app': async (phone, start) => {
    await phone.leave();
    await phone.settle();
    phone.turnOff();
    return start({ memory: phone.memory });
  },
  'the end of the session': async (phone, start, data) => {
    data.sessions.length = 0;
    await phone.leave();
    phone.resume();
    await phone.settle();
    phone.turnOff();
    return start({ memory: phone.memory, email: 'anna@example.com' });
  },
};

for (const [what, interrupt] of Object.entries(interruptions))
  test(`only the long texts of an administrator's form are restored after ${what}`, async ({ start, data }) => {
    const member = data.memberships.find(({ userRef }) => userRef === 'user-felix');
    const room = data.rooms.find(({ id }) => id === 'room-1');
    const { roleType } = member ?? {};
    const { numberOfSeats } = room ?? {};
    let phone = await start({ email: 'anna@example.com' });
    const open = async (page: string, ...buttons: string[]) => {
      phone.follow(`workspace://suite/${page}`);
      await phone.settle();
      for (const button of buttons) await phone.tap(button);
    };
    /** Fills in a form, and returns the text on the screen when the form is open again. */
    const reopenAfterInterruption = async (change: () => Promise<void>, page: string, ...buttons: string[]) => {
      await open(page, ...buttons);
      await change();
      phone = await interrupt(phone, start, data);
      await open(page, ...buttons);
      return phone.read();
    };
    const isBack = 'The text you were writing has been restored. It is not saved yet.';

    const rightsAndText = async () => {
      await phone.tap('Administrator');
      await phone.type('Billing Details', 'Braun Sensors');
    };
    const ofMember = `organizations/harbor-pier/community/users/${member?.id}`;
    expect(await reopenAfterInterruption(rightsAndText, ofMember, 'More', 'Edit')).toContain(isBack);
    await phone.tap('Save');
    await expect.poll(() => member).toMatchObject({ billingAddress: 'Braun Sensors', roleType });

    const seatsAndText = async () => {
      await phone.type('Seating Capacity', '99');
      await phone.type('Description', 'With a view.');
    };
    expect(
      await reopenAfterInterruption(
        seatsAndText,
        'organizations/harbor-pier/settings/rooms',
        'More, Lighthouse',
        'Edit',
      ),
    ).toContain(isBack);
    await phone.tap('Save');
    await expect.poll(() => room).toMatchObject({ description: 'With a view.', numberOfSeats });

    const invitation = async () => {
      await phone.type('First Name', 'Olga');
      await phone.tap('Administrator');
    };
    expect(
      await reopenAfterInterruption(invitation, 'organizations/harbor-pier/community', 'Add', 'Invite User'),
    ).not.toContain('Olga');

    const privacy = async () => {
      await phone.tap('Email Visibility');
      await phone.tap('Administrators');
    };
    const unchanged = 'Location Members | Email Visibility';
    expect(await reopenAfterInterruption(privacy, 'account/security', 'Privacy')).toContain(unchanged);

    const booking = async () => {
      await phone.type('Title', 'Interview');
      await phone.type('Memo', 'With Olga');
    };
    const day = 'Friday, June 18';
    expect(await reopenAfterInterruption(booking, 'organizations/harbor-pier/rooms/room-1', day)).not.toMatch(
      /Interview|Olga/,
    );
    expect(phone.errors()).toEqual([]);
  });

test("a member doesn't see the draft of a post again if the post was saved despite an error", async ({
  start,
  data,
}) => {
  const phone = await start({ email, device: { link: `${PLACE}/feed` } });
  await phone.tap('Create Post');
  await phone.type("What's on your mind?", 'Who wants tea?');
  phone.connection.isOffline = true;
  await phone.tap('Post');
  await phone.answer('OK');
  const [post] = data.activities;
  const createDate = new Date(Date.now()).toISOString();
  data.activities.push({
    ...post!,
    id: 'arrived',
    text: 'Who wants tea?',
    attachments: {},
    userRef: 'user-ben',
    createDate,
  });
  await phone.leave();
  await phone.settle();
  phone.turnOff();

  const later = await start({ memory: phone.memory, device: { link: `${PLACE}/feed` } });
  await later.find('Who wants tea?');
  await later.tap('Create Post');
  expect(later.read()).not.toContain('[Who wants tea?]');
});

test('an administrator closes a form that is waiting until its earlier edit is saved', async ({ start, platform }) => {
  test.skip(platform === 'android', 'Android shows its own back arrow.');
  const phone = await start({
    email: 'anna@example.com',
    device: { link: `${PLACE}/community/companies/brightside` },
  });
  await phone.tap('Edit');
  await phone.type('Name*', 'Brightside Studio');
  phone.connection.isHanging = true;
  await phone.tap('Save');
  await phone.tap('Close');
  await phone.tap('Edit');
  await phone.tap('Close');
  await phone.find('Subscription');
});

test('a member leaves the app right after typing billing details, and they are saved', async ({ start, data }) => {
  const member = data.memberships.find(({ userRef }) => userRef === 'user-ben');
  const phone = await start({ email, device: { link: `${PLACE}/membership/member/settings` } });
  await phone.type('Billing Details', 'Quay 7');
  await phone.leave();
  await expect.poll(() => member?.billingAddress).toBe('Quay 7');
  phone.resume();

  phone.connection.isOffline = true;
  await phone.type('Billing Details', 'Quay 8');
  await phone.leave();
  await phone.settle();
  phone.turnOff();
  await start({ memory: phone.memory });
  await expect.poll(() => member?.billingAddress).toBe('Quay 8');
});

test('a member opens a push notification, which closes photos, web pages and menus above the page', async ({
  start,
}) => {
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

test('a member opens a PDF several times', async ({ start, data, platform }) => {
  const bill = data.bills.find(({ finalizeDate, membershipRef }) => finalizeDate && membershipRef === '3');
  const phone = await start({ email, device: { link: `${PLACE}/membership/bills/${bill?.id}` } });
  const read = async () => {
    await phone.tap('View PDF');
    await expect.poll(() => phone.open).toHaveLength(1);
    const [{ kind } = {}] = phone.open;
    await phone.answer();
    return kind;
  };
  expect([await read(), await read()]).toEqual(platform === 'ios' ? ['share', 'share'] : ['open', 'open']);

  // If the result of a viewer gets lost, Android can't open another viewer, so the app shares the next file.
  phone.device.isViewerApart = true;
  await read();
  expect(await read()).toBe('share');
  expect(phone.errors()).toEqual([]);
});

test('an administrator uploads a photo in a format that all browsers support', async ({ start, data }) => {
  const phone = await start({ email: 'anna@example.com', device: { link: `${PLACE}/information` } });
  await phone.tap('Edit');
  await phone.tap('Upload New Photo or Video');
  const files = data.files.size;
  await phone.answer('Choose Photo or Video');
  await expect.poll(() => data.files.size).toBe(files + 1);
  expect([...data.files.values()].at(-1)?.type).toBe('image/jpeg');
  expect(phone.errors()).toEqual([]);
});

test('opens one web page on a double tap, even if iOS could not present an earlier one', async ({ start }) => {
  const phone = await start({ email, device: { link: `${PLACE}/information` } });
  await Promise.all([phone.tap('Web'), phone.tap('Web')]);
  expect(phone.open).toMatchObject([{ kind: 'browser' }]);
  expect(phone.errors()).toEqual([]);
});
