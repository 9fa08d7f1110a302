import { setTimeout as wait } from 'node:timers/promises';
import type { Locator } from '@playwright/test';
import { getBookingRowHeight } from '@/features/rooms/calendar/geometry';
import { createLocalDateGetter } from '../server/data/sampleDates';
import { dropResponse, expect, holdRequests, tapButton, test } from './journey';

const at = createLocalDateGetter('Europe/Berlin');
const getCalendar = () => `/suite/organizations/harbor-pier/rooms?date=${at(12, 12).slice(0, 10)}`;
const position = { x: 80, y: getBookingRowHeight(8 * 60) + 5 };

test('a member signs in and books a room on a slow connection', async ({ page, data, expectedErrors }) => {
  test.slow();
  // The server rejects some requests until the user has signed in.
  expectedErrors.push(/status of 40[13] /);
  await page.route('**/api/**', async (route) => {
    await wait(1500);
    await route.continue();
  });

  await page.goto('/suite/account');
  await tapButton(page, 'Log In');
  await page.getByLabel('Email').fill('ben@example.com');
  await tapButton(page, 'Continue');
  await expect(page.getByLabel('Confirmation Code')).toBeVisible();
  await page.getByLabel('Confirmation Code').fill(data.mails.at(-1)?.code ?? '');
  await expect(page.getByLabel('Confirmation Code')).toBeHidden();

  await page.goto(getCalendar());
  await page.getByRole('slider', { name: 'Lighthouse' }).tap({ position });
  await page.getByLabel('Title').fill('Sketches');
  await tapButton(page, 'Book for free');
  await tapButton(page, 'Done');
  await expect(page.getByRole('button', { name: /Sketches/ })).toBeVisible();
  expect(data.roomBookings.filter(({ title }) => title === 'Sketches')).toHaveLength(1);
});

test('a member starts the app offline for the first time, and it loads once the connection is back', async ({
  page,
  signIn,
  connection,
}) => {
  await signIn('ben@example.com');
  await connection.lose();
  await page.goto('/');
  await expect(page.getByText('Could not start the app. Check your internet connection and try again.')).toBeVisible();
  // The request for the memberships fails once more, while all others succeed.
  await page.route('**/api/memberships/v1.3/my', (route) => route.abort('internetdisconnected'), { times: 1 });
  await connection.restore();
  await expect(page.getByRole('button', { name: 'Membership' }).first()).toBeVisible({ timeout: 60_000 });
});

test('a member sees their locations while the cards on the home page are not available', async ({ page, signIn }) => {
  await page.route('**/api/widgets/**', () => undefined);
  await signIn('ben@example.com');
  await page.goto('/');
  const box = page.getByRole('button', { name: 'Events' }).first();
  // The home page waits for 5 seconds, but only once.
  await expect(box).toBeVisible({ timeout: 20_000 });
  await box.tap();
  const refetch = page.waitForRequest('**/api/widgets/**');
  await page.getByRole('link', { name: 'Locations, back' }).last().tap();
  await refetch;
  await expect(box).toBeVisible({ timeout: 3000 });
});

test('a member without a connection sees on their ticket that the event has moved', async ({
  page,
  data,
  signIn,
  connection,
}) => {
  const event = data.events.find(({ title }) => title === 'Yoga on the Roof');
  data.eventUsers = data.eventUsers.filter(({ eventRef }) => eventRef === event?.id);
  await signIn('ben@example.com');
  const expectFetched = () => page.waitForResponse('**/event_users/**');
  await Promise.all([expectFetched(), page.goto('/')]);
  Object.assign(event ?? {}, { location: 'Gym' });
  await page.getByRole('tab', { name: 'Chats' }).tap();
  await Promise.all([expectFetched(), page.getByRole('tab', { name: 'Locations' }).tap()]);

  await connection.lose();
  await page.getByText('Gym').tap();
  await expect(page.getByText('Cancel Ticket')).toBeVisible();
  // On the ticket, and on the card below it.
  await expect(page.getByText('Gym')).toHaveCount(2);
});

test('a buyer sees that an order went through despite a lost response before they place a different one', async ({
  page,
  data,
  signIn,
  connection,
}) => {
  await signIn('ben@example.com');
  await page.goto('/suite/organizations/harbor-pier/shop/product/product-6');
  await tapButton(page, 'Order');
  await expect(page.getByRole('button', { name: 'Get for 2 ☆' })).toBeVisible();
  const count = data.orders.length;

  await page.route('**/api/service_applications/v1.0', async (route) => {
    await connection.lose();
    await dropResponse(route);
  });
  await tapButton(page, 'Get for 2 ☆');
  await expect(page.getByRole('dialog').getByText('Something went wrong. Try again.')).toBeVisible();
  await tapButton(page, 'OK');
  await page.unroute('**/api/service_applications/v1.0');
  await connection.restore();

  await tapButton(page, 'Quantity +');
  await tapButton(page, 'Get for 4 ☆');
  await expect(page.getByText(/went through: Printer Credits .* × 1, 2 ☆\. /)).toBeVisible();
  expect(data.orders).toHaveLength(count + 1);
  await tapButton(page, 'OK');
  await tapButton(page, 'Get for 4 ☆');
  await expect(page.getByText('The order is successful.')).toBeVisible();
  expect(data.orders).toHaveLength(count + 2);
});

test('a buyer without credits left can retry the order that has spent them after a lost response', async ({
  page,
  data,
  signIn,
  connection,
}) => {
  const ben = data.memberships.find(({ userRef }) => userRef === 'user-ben');
  Object.assign(ben ?? {}, { creditsBalance: 2, creditsBalanceExpiring: 0, creditsBalancePermanent: 2 });
  await signIn('ben@example.com');
  await page.goto('/suite/organizations/harbor-pier/shop/product/product-6');
  await tapButton(page, 'Order');
  const count = data.orders.length;
  await page.route('**/api/service_applications/v1.0', async (route) => {
    await connection.lose();
    await dropResponse(route);
  });
  await tapButton(page, 'Get for 2 ☆');
  await tapButton(page, 'OK');
  expect(ben).toMatchObject({ creditsBalance: 0 });
  await page.unroute('**/api/service_applications/v1.0');
  const refetch = page.waitForResponse('**/api/organizations/**');
  await connection.restore();
  await refetch;

  await tapButton(page, 'Get for 2 ☆');
  await expect(page.getByText('The order is successful.')).toBeVisible();
  expect(data.orders).toHaveLength(count + 1);
});

const place = '/suite/organizations/harbor-pier';

/** For each item: its page, the buttons that open and submit the purchase form, and its description in the message. */
const purchases = {
  'a desk': [`${place}/desks/desk-3?date=DAY`, 'Book', 'Book for 3 ☆', 'Desk 21, 1 seat, .*, 3 ☆'],
  'an event': [`${place}/events/EVENT`, 'Join', 'Join for free', 'Open Doors'],
  'a product': [`${place}/shop/product/product-6`, 'Order', 'Get for 2 ☆', 'Printer Credits .* × 1, 2 ☆'],
  'a plan': [`${place}/membership/plans/plan-flex`, 'Subscribe', 'Subscribe for €120.00', 'Flex'],
} as const;

for (const [name, [address, open, pay, item]] of Object.entries(purchases))
  test(`a buyer sees on the page of ${name} that a purchase went through despite a lost response`, {
    tag: '@plain',
  }, async ({ page, data, signIn, connection }) => {
    const event = data.events.find(({ title }) => title === 'Open Doors')!;
    const card = data.paymentMethods.find(({ id }) => id === 'card-1')!;
    data.paymentMethods.push({ ...card, id: 'card-grace', userRef: 'user-grace' });
    await signIn('grace@example.com');
    await page.goto(address.replace('EVENT', event.id).replace('DAY', at(12, 12).slice(0, 10)));
    await tapButton(page, open);
    await expect(page.getByRole('button', { name: pay })).toBeEnabled();
    await page.route('**/api/**', async (route) => {
      if (route.request().method() !== 'POST') return route.fallback();
      await connection.lose();
      await dropResponse(route);
    });
    await tapButton(page, pay);
    await tapButton(page, 'OK');
    await page.getByRole('link', { name: /back$/i }).last().tap();
    await page.unroute('**/api/**');
    const message = page.getByText(new RegExp(`This already went through: ${item}\\.`));
    await expect(message).toBeVisible();
    await tapButton(page, 'OK');
    await expect(message).toBeHidden();
    if (name === 'a desk') await expect(page.getByText('Fully booked.')).toBeVisible();
  });

for (const [name, address, send] of [
  ['post', `${place}/feed/activities/activity-1`, '**/api/reactions/v1.0'],
  ['ticket', `${place}/support/ticket-6`, '**/api/support/v1.0/tickets/comment'],
] as const)
  test(`a member comments on a ${name} once when the response is lost, and the input is cleared`, {
    tag: '@plain',
  }, async ({ page, signIn, connection }) => {
    const field = page.getByLabel(/^Add a comment/);
    const sent = page.getByText(/Who has the key\?/).filter({ visible: true });
    await signIn('ben@example.com');
    await page.goto(address);
    await page.route(send, async (route) => {
      await connection.lose();
      await dropResponse(route);
    });
    await field.fill('Who has the key?');
    await tapButton(page, 'Send');
    await expect(page.getByRole('button', { name: 'Send', exact: true })).toBeEnabled();
    await expect(field).toHaveValue('Who has the key?');
    await page.unroute(send);
    await connection.restore();
    await expect(field).toHaveValue('');
    await expect(sent).toHaveCount(1);

    // While the device is online, the app resolves a lost response without showing an error.
    await page.route(send, dropResponse, { times: 1 });
    await field.fill('Found it.');
    await tapButton(page, 'Send');
    await expect(field).toHaveValue('');
    await expect(page.getByText(/Found it\./).filter({ visible: true })).toHaveCount(1);
  });

test('an administrator corrects a new guide after a lost response, without creating a second one', {
  tag: '@plain',
}, async ({ page, data, signIn, connection }) => {
  const title = page.getByLabel('Title');
  const description = page.getByLabel('Description');
  const open = async () => {
    await page.goto('/suite/organizations/harbor-pier/information');
    // The form restores a draft until a response shows that it was saved.
    await page.waitForLoadState('networkidle');
    await tapButton(page, 'Create');
  };
  const createWithLostResponse = async () => {
    await page.route('**/api/guides/v1.0', async (route) => {
      if (route.request().method() !== 'POST') return route.fallback();
      await connection.lose();
      await dropResponse(route);
    });
    await tapButton(page, 'Create');
    await tapButton(page, 'OK');
    await page.unroute('**/api/guides/v1.0');
    await connection.restore();
  };
  await signIn('anna@example.com');
  await open();
  await title.fill('Coffee');
  await description.fill('Turn it on first.');
  const count = data.guides.length;
  await createWithLostResponse();
  await title.fill('Good Coffee');
  await tapButton(page, 'Create');
  await expect(page.getByRole('heading', { name: 'Good Coffee' })).toBeVisible();
  expect(data.guides.slice(count)).toMatchObject([{ title: 'Good Coffee', description: 'Turn it on first.' }]);

  await open();
  await title.fill('Tea');
  await description.fill('Boil the water.');
  await createWithLostResponse();
  await open();
  await expect(title).toHaveValue('');
  await expect(description).toHaveValue('');
  await title.fill('Milk');
  await tapButton(page, 'Create');
  await expect(page.getByRole('heading', { name: 'Milk' })).toBeVisible();
  expect(data.guides.slice(count).map((guide) => guide.title)).toEqual(['Good Coffee', 'Tea', 'Milk']);
});

for (const [server, isForgotten] of [
  ['still returns the booking', false],
  ['no longer returns the booking', true],
] as const)
  test(`a member cancels a booking when the response is lost and the server ${server}`, async ({
    page,
    data,
    signIn,
    expectedErrors,
  }) => {
    expectedErrors.push(/ERR_INTERNET_DISCONNECTED/, /status of 404/);
    const booking = data.roomBookings.find(
      ({ dateStart, deleteDate, userRefOwner }) =>
        userRefOwner === 'user-ben' && !deleteDate && Date.parse(String(dateStart)) > Date.parse(at(1, 0)),
    );
    await signIn('ben@example.com');
    await page.goto(`/suite/organizations/harbor-pier/rooms/booking/${booking?.id}`);
    await page.route('**/api/room_bookings/v1.0/*', async (route) => {
      if (route.request().method() !== 'DELETE') return route.fallback();
      await route.fetch();
      if (isForgotten) data.roomBookings.splice(data.roomBookings.indexOf(booking!), 1);
      await route.abort('internetdisconnected');
    });
    await page.getByRole('button', { name: 'More' }).last().tap();
    await page.getByRole('menuitem', { name: 'Cancel' }).tap();
    await page.getByRole('button', { name: 'OK', exact: true }).tap();
    await expect(page.getByRole('heading', { name: 'Booking', exact: true })).toBeHidden();
    await expect(page.getByText('Something went wrong. Try again.')).toHaveCount(0);
    expect(booking).toHaveProperty('deleteDate');
  });

test('a member likes a comment, and it stays liked when the response is lost', {
  tag: '@plain',
}, async ({ page, signIn, expectedErrors }) => {
  expectedErrors.push(/ERR_INTERNET_DISCONNECTED/);
  await signIn('ben@example.com');
  await page.goto('/suite/organizations/harbor-pier/feed/activities/activity-1');
  await page.route('**/api/reactions/v1.0', async (route) => {
    await route.fetch();
    await route.abort('internetdisconnected');
  });
  // The first button likes the post.
  await page.getByRole('button', { name: 'Like', exact: true }).nth(1).tap();
  await expect(page.getByRole('button', { name: '1 like', exact: true })).toBeVisible();
});

test('after a reconnect, a member sees the changes whose responses were lost', async ({
  page,
  data,
  signIn,
  connection,
}) => {
  const sendWithLostResponse = async (method: string, button: string) => {
    await page.route('**/api/**', async (route) => {
      if (route.request().method() !== method) return route.fallback();
      await connection.lose();
      await dropResponse(route);
    });
    await tapButton(page, button);
    await expect(page.getByRole('dialog').getByText('Something went wrong. Try again.')).toBeVisible();
    await tapButton(page, 'OK');
  };
  await signIn('ben@example.com');

  await test.step('a rescheduled booking, which can be changed again', async () => {
    const booking = data.roomBookings.find(({ title }) => title === 'Client call');
    await page.goto(`/suite/organizations/harbor-pier/rooms/booking/${booking?.id}`);
    await tapButton(page, 'Edit');
    await page.getByLabel('End').selectOption({ label: '12:00 PM' });
    await sendWithLostResponse('PUT', 'Save');
    await page.getByRole('link', { name: 'Go Back', exact: true }).last().tap();
    await connection.restore();
    await expect(page.getByText(/10:00 AM – 12:00 PM/)).toBeVisible();
    await tapButton(page, 'Edit');
    await page.getByLabel('End').selectOption({ label: '11:00 AM' });
    await tapButton(page, 'Save');
    await expect(page.getByText(/10:00 AM – 11:00 AM/)).toBeVisible();
  });

  await test.step('a cancelled ticket', async () => {
    const [event] = data.events.filter(({ title }) => title === 'Open Doors');
    const ticket = { eventRef: event!.id, organizationRef: event!.organizationRef, userRef: 'user-ben' };
    data.eventUsers.push({ ...ticket, id: 'ticket', role: 'attendee', createDate: new Date().toISOString() });
    await page.goto('/suite/account/event_passes');
    await page.getByRole('button', { name: /Open Doors/ }).tap();
    await tapButton(page, 'Cancel Ticket');
    await sendWithLostResponse('DELETE', 'OK');
    await connection.restore();
    await expect(page.getByText(/^This ticket was canceled/)).toBeVisible();
  });

  await test.step('a deleted bank account', async () => {
    await page.goto('/suite/organizations/harbor-pier/membership/member/payments');
    await page.getByRole('button', { name: /^More, SEPA/ }).tap();
    await page.getByRole('menuitem', { name: 'Delete' }).tap();
    const failedRefetch = page.waitForEvent('requestfailed', (request) => request.method() === 'GET');
    await sendWithLostResponse('DELETE', 'OK');
    await failedRefetch;
    await expect(page.getByText('Visa •••• 4242')).toBeVisible();
    await connection.restore();
    await expect(page.getByText('SEPA Direct Debit •••• 3201')).toHaveCount(0);
  });
});

test('an administrator can copy an event again after a lost response once the first copy is visible', async ({
  page,
  data,
  signIn,
  connection,
}) => {
  const count = () => data.events.filter(({ title }) => title.includes('Open Doors')).length;
  const before = count();
  const duplicate = async () => {
    await page
      .getByRole('button', { name: /Open Doors/ })
      .first()
      .tap();
    await tapButton(page, 'More');
    await page.getByRole('menuitem', { name: 'Duplicate' }).tap();
  };
  await signIn('anna@example.com');
  await page.goto('/suite/organizations/harbor-pier/events');
  await page.route('**/copy', async (route) => {
    await connection.lose();
    await dropResponse(route);
  });
  await duplicate();
  await page.getByRole('button', { name: 'OK', exact: true }).tap();
  await page.unroute('**/copy');
  await connection.restore();
  expect(count()).toBe(before + 1);

  await page.goBack();
  await expect(page.getByRole('button', { name: /Open Doors/ })).toHaveCount(2);
  await duplicate();
  await expect.poll(count).toBe(before + 2);
});

test("a member sees an error instead of free rooms when the bookings can't be loaded", async ({
  page,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/ERR_FAILED/);
  await signIn('ben@example.com');
  let loseConnection = () => {};
  const lost = new Promise<void>((resolve) => {
    loseConnection = resolve;
  });
  await page.route('**/api/room_bookings/**', async (route) => {
    await lost;
    await route.abort();
  });
  await page.goto(getCalendar());
  // Without the bookings, all rooms would look free.
  const room = page.getByRole('button', { name: 'Lighthouse', exact: true }).last();
  await expect(room).toBeDisabled();
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  loseConnection();
  await expect(page.getByText("Couldn't check availability.")).toBeVisible();
  await expect(room).toBeDisabled();
  // The calendar also refetches automatically, so hold back all responses until "Retry" was tapped.
  const respond = await holdRequests(page, '**/api/room_bookings/**');
  await page.getByRole('button', { name: 'Retry' }).tap();
  respond();
  await expect(page.getByText("Couldn't check availability.")).toBeHidden();
  await expect(page.getByRole('slider', { name: 'Lighthouse' })).toBeEnabled();
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeHidden();
});

test('a member sees images that failed to load once the connection is back', async ({
  page,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/ERR_INTERNET_DISCONNECTED/);
  const pictures = '**/files/*';
  const missed = new Set<string>();
  await page.route(pictures, (route) => {
    missed.add(route.request().url());
    return route.abort('internetdisconnected');
  });
  await signIn('ben@example.com');
  await page.goto(getCalendar());
  await expect.poll(() => missed.size).toBeGreaterThan(2);
  await page.unroute(pictures);
  const countDrawn = () =>
    page.evaluate(
      () => [...document.images].filter((image) => image.src.includes('/files/') && image.naturalWidth).length,
    );
  await expect.poll(countDrawn).toBeGreaterThan(2);
});

test("a member sees an error when a page can't be rendered, and can use all other pages", async ({
  page,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/Invalid time zone/);
  await signIn('ben@example.com');
  await page.route('**/api/organizations/**', async (route) => {
    const body = await (await route.fetch()).text();
    await route.fulfill({ contentType: 'application/json', body: body.replaceAll('Europe/Berlin', 'Nowhere') });
  });
  await page.goto(getCalendar());
  await expect(page.getByText("Couldn't show this page.")).toBeVisible();
  await page.getByRole('button', { name: 'Retry' }).tap();
  await expect(page.getByText('Try updating the app.')).toBeVisible();
  await page.getByRole('link', { name: 'Locations, back' }).tap();
  await expect(page.getByText('Harbor Pier').first()).toBeVisible();

  // The stored data stays invalid until "Retry" refetches it.
  await page.goto(getCalendar());
  await expect(page.getByText("Couldn't show this page.")).toBeVisible();
  await page.unrouteAll({ behavior: 'wait' });
  await page.getByRole('button', { name: 'Retry' }).tap();
  await expect(page.getByRole('slider', { name: 'Lighthouse' })).toBeVisible();
});

test('buttons keep their position while the rest of the page loads', async ({ page, signIn }) => {
  /** Checks that an element keeps its position when a delayed response arrives. */
  const expectSamePosition = async (
    delayedUrl: RegExp,
    path: string,
    find: () => Promise<Locator>,
    waitForChange: () => Promise<unknown>,
  ) => {
    const release = await holdRequests(page, delayedUrl);
    await page.goto(path);
    const target = await find();
    const getTop = async () => (await target.boundingBox())?.y;
    const top = await getTop();
    release();
    await waitForChange();
    expect(await getTop()).toBe(top);
  };

  await signIn('ben@example.com');
  await expectSamePosition(
    /\/memberships\/v[\d.]+\?/,
    getCalendar(),
    async () => {
      await page.getByRole('slider', { name: 'Compass' }).tap({ position });
      const card = page.getByRole('radio', { name: 'New Payment Method' });
      await expect(card).toBeVisible();
      return card;
    },
    () => expect(page.getByRole('button', { name: 'Select', exact: true })).toBeEnabled(),
  );

  await signIn('anna@example.com');
  await expectSamePosition(
    /\/analytics\/overview/,
    '/suite/organizations/harbor-pier/analytics',
    async () => page.getByRole('button', { name: /^Shop/ }),
    () => expect(page.getByRole('button', { name: /^Shop.*\d/ })).toBeVisible(),
  );
});
