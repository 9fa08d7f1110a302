import { setTimeout as wait } from 'node:timers/promises';
import type { Locator } from '@playwright/test';
import { getBookingRowHeight } from '@/features/rooms/calendar/geometry';
import { createLocalTimes } from '../server/data/localTimes';
import { dropResponse, expect, tapButton, test } from './journey';

const at = createLocalTimes('Europe/Berlin');
const getCalendar = () => `/suite/organizations/harbor-pier/rooms?date=${at(12, 12).slice(0, 10)}`;
const position = { x: 80, y: getBookingRowHeight(8 * 60) + 5 };

test('on a slow connection somebody signs in and books a room', async ({ page, data, expectedErrors }) => {
  test.slow();
  // Until they have signed in.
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

test('a first start goes on by itself once the connection is back, until somebody has all that is theirs', async ({
  page,
  signIn,
  connection,
}) => {
  await signIn('ben@example.com');
  await connection.lose();
  await page.goto('/');
  await expect(page.getByText('Could not start the app. Check your internet connection and try again.')).toBeVisible();
  // Once more, when everything else is answered.
  await page.route('**/api/memberships/v1.3/my', (route) => route.abort('internetdisconnected'), { times: 1 });
  await connection.restore();
  await expect(page.getByRole('button', { name: 'Membership' }).first()).toBeVisible({ timeout: 60_000 });
});

test('an order that went through unheard is not taken for the one that its buyer wants by now', async ({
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
  await expect(page.getByText('Something went wrong. Try again.')).toBeVisible();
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

const place = '/suite/organizations/harbor-pier';

/** The page of what is sold, the buttons that lead on and pay, and what its buyer hears there. */
const sold = {
  'a desk': [`${place}/desks/desk-3?date=DAY`, 'Book', 'Book for 3 ☆', 'Desk 21, 1 seat, .*, 3 ☆'],
  'an event': [`${place}/events/EVENT`, 'Join', 'Join for free', 'Open Doors'],
  'a product': [`${place}/shop/product/product-6`, 'Order', 'Get for 2 ☆', 'Printer Credits .* × 1, 2 ☆'],
  'a plan': [`${place}/membership/plans/plan-flex`, 'Subscribe', 'Subscribe for €120.00', 'Flex'],
} as const;

for (const [name, [address, open, pay, item]] of Object.entries(sold))
  test(`whoever comes back to the page of ${name} hears there that they have it`, { tag: '@plain' }, async ({
    page,
    data,
    signIn,
    connection,
  }) => {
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
    const news = page.getByText(new RegExp(`This already went through: ${item}\\.`));
    await expect(news).toBeVisible();
    await tapButton(page, 'OK');
    await expect(news).toBeHidden();
    if (name === 'a desk') await expect(page.getByText('Fully booked.')).toBeVisible();
  });

for (const [name, address, send] of [
  ['post', `${place}/feed/activities/activity-1`, '**/api/reactions/v1.0'],
  ['ticket', `${place}/support/ticket-6`, '**/api/support/v1.0/tickets/comment'],
] as const)
  test(`a comment on a ${name} that was sent unheard is in the list, and in the field no longer`, {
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

    // One that arrives while the connection holds is not even noticed.
    await page.route(send, dropResponse, { times: 1 });
    await field.fill('Found it.');
    await tapButton(page, 'Send');
    await expect(field).toHaveValue('');
    await expect(page.getByText(/Found it\./).filter({ visible: true })).toHaveCount(1);
  });

test('what was made unheard is changed by the form that stays open, and by no other', { tag: '@plain' }, async ({
  page,
  data,
  signIn,
  connection,
}) => {
  const title = page.getByLabel('Title');
  const description = page.getByLabel('Description');
  const open = async () => {
    await page.goto('/suite/organizations/harbor-pier/information');
    await tapButton(page, 'Create');
  };
  const createUnheard = async () => {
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
  await createUnheard();
  await title.fill('Good Coffee');
  await tapButton(page, 'Create');
  await expect(page.getByRole('heading', { name: 'Good Coffee' })).toBeVisible();
  expect(data.guides.slice(count)).toMatchObject([{ title: 'Good Coffee', description: 'Turn it on first.' }]);

  await open();
  await title.fill('Tea');
  await description.fill('Boil the water.');
  await createUnheard();
  await open();
  await expect(title).toHaveValue('');
  await expect(description).toHaveValue('');
  await title.fill('Milk');
  await tapButton(page, 'Create');
  await expect(page.getByRole('heading', { name: 'Milk' })).toBeVisible();
  expect(data.guides.slice(count).map((guide) => guide.title)).toEqual(['Good Coffee', 'Tea', 'Milk']);
});

for (const [server, isForgotten] of [
  ['a server that tells of it', false],
  ['one that has forgotten it', true],
] as const)
  test(`a booking is gone that was cancelled unheard, on ${server}`, async ({ page, data, signIn, expectedErrors }) => {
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

test('the like of a comment shows though its answer got lost', async ({ page, signIn, expectedErrors }) => {
  expectedErrors.push(/ERR_INTERNET_DISCONNECTED/);
  await signIn('ben@example.com');
  await page.goto('/suite/organizations/harbor-pier/feed/activities/activity-1');
  await page.route('**/api/reactions/v1.0', async (route) => {
    await route.fetch();
    await route.abort('internetdisconnected');
  });
  // The first one is for the post.
  await page.getByRole('button', { name: 'Like', exact: true }).nth(1).tap();
  await expect(page.getByRole('button', { name: '1 like', exact: true })).toBeVisible();
});

test('what was changed unheard shows as it is once the connection is back', async ({
  page,
  data,
  signIn,
  connection,
}) => {
  const sendUnheard = async (method: string, button: string) => {
    await page.route('**/api/**', async (route) => {
      if (route.request().method() !== method) return route.fallback();
      await connection.lose();
      await dropResponse(route);
    });
    await tapButton(page, button);
    await expect(page.getByText('Something went wrong. Try again.')).toBeVisible();
    await tapButton(page, 'OK');
  };
  await signIn('ben@example.com');

  await test.step('a booking that was moved, which can be changed again', async () => {
    const booking = data.roomBookings.find(({ title }) => title === 'Client call');
    await page.goto(`/suite/organizations/harbor-pier/rooms/booking/${booking?.id}`);
    await tapButton(page, 'Edit');
    await page.getByLabel('End').selectOption({ label: '12:00 PM' });
    await sendUnheard('PUT', 'Save');
    await page.getByRole('link', { name: 'Go Back', exact: true }).last().tap();
    await connection.restore();
    await expect(page.getByText(/10:00 AM – 12:00 PM/)).toBeVisible();
    await tapButton(page, 'Edit');
    await page.getByLabel('End').selectOption({ label: '11:00 AM' });
    await tapButton(page, 'Save');
    await expect(page.getByText(/10:00 AM – 11:00 AM/)).toBeVisible();
  });

  await test.step('a ticket that was cancelled', async () => {
    const [event] = data.events.filter(({ title }) => title === 'Open Doors');
    const ticket = { eventRef: event!.id, organizationRef: event!.organizationRef, userRef: 'user-ben' };
    data.eventUsers.push({ ...ticket, id: 'ticket', role: 'attendee', createDate: new Date().toISOString() });
    await page.goto('/suite/account/event_passes');
    await page.getByRole('button', { name: /Open Doors/ }).tap();
    await tapButton(page, 'Cancel Ticket');
    await sendUnheard('DELETE', 'OK');
    await connection.restore();
    await expect(page.getByText(/^This ticket was canceled/)).toBeVisible();
  });

  await test.step('a bank account that was deleted', async () => {
    await page.goto('/suite/organizations/harbor-pier/membership/member/payments');
    await page.getByRole('button', { name: /^More, SEPA/ }).tap();
    await page.getByRole('menuitem', { name: 'Delete' }).tap();
    const isAskedInVain = page.waitForEvent('requestfailed', (request) => request.method() === 'GET');
    await sendUnheard('DELETE', 'OK');
    await isAskedInVain;
    await expect(page.getByText('Visa •••• 4242')).toBeVisible();
    await connection.restore();
    await expect(page.getByText('SEPA Direct Debit •••• 3201')).toHaveCount(0);
  });
});

test('whoever has seen the copy of an event that was made unheard gets another one', async ({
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

test('a calendar says when it cannot know what is booked', async ({ page, signIn, expectedErrors }) => {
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
  // All would look free.
  const room = page.getByRole('button', { name: 'Lighthouse', exact: true }).last();
  await expect(room).toBeDisabled();
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  loseConnection();
  await expect(page.getByText("Couldn't check availability.")).toBeVisible();
  await expect(room).toBeDisabled();
  // The calendar asks again by itself, too: nothing is answered before somebody has tapped.
  let answer = () => {};
  const tapped = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.unroute('**/api/room_bookings/**');
  await page.route('**/api/room_bookings/**', async (route) => {
    await tapped;
    await route.continue();
  });
  await page.getByRole('button', { name: 'Retry' }).tap();
  answer();
  await expect(page.getByText("Couldn't check availability.")).toBeHidden();
  await expect(page.getByRole('slider', { name: 'Lighthouse' })).toBeEnabled();
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeHidden();
});

test('pictures that could not be fetched follow', async ({ page, signIn, expectedErrors }) => {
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

test('a page that cannot be drawn says so, and leaves the rest of the app alone', async ({
  page,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/Invalid time zone/);
  await signIn('ben@example.com');
  await page.route('**/api/organizations/**', async (route) => {
    const answer = await (await route.fetch()).text();
    await route.fulfill({ contentType: 'application/json', body: answer.replaceAll('Europe/Berlin', 'Nowhere') });
  });
  await page.goto(getCalendar());
  await expect(page.getByText("Couldn't show this page.")).toBeVisible();
  await page.getByRole('button', { name: 'Retry' }).tap();
  await expect(page.getByText('Try updating the app.')).toBeVisible();
  await page.getByRole('link', { name: 'Locations, back' }).tap();
  await expect(page.getByText('Harbor Pier').first()).toBeVisible();

  // What is stored of it stays broken, until somebody asks for what the server says by now.
  await page.goto(getCalendar());
  await expect(page.getByText("Couldn't show this page.")).toBeVisible();
  await page.unrouteAll({ behavior: 'wait' });
  await page.getByRole('button', { name: 'Retry' }).tap();
  await expect(page.getByRole('slider', { name: 'Lighthouse' })).toBeVisible();
});

test('what one reaches for keeps its place while the rest of the page arrives', async ({ page, signIn }) => {
  /** Where something is before an answer has come, and after. */
  const compare = async (
    answer: RegExp,
    path: string,
    find: () => Promise<Locator>,
    isThere: () => Promise<unknown>,
  ) => {
    let release: () => void = () => undefined;
    const released = new Promise<void>((resolve) => {
      release = resolve;
    });
    await page.route(answer, (route) => released.then(() => route.continue()));
    await page.goto(path);
    const target = await find();
    const getTop = async () => (await target.boundingBox())?.y;
    const top = await getTop();
    release();
    await isThere();
    expect(await getTop()).toBe(top);
  };

  await signIn('ben@example.com');
  await compare(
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
  await compare(
    /\/analytics\/overview/,
    '/suite/organizations/harbor-pier/analytics',
    async () => page.getByRole('button', { name: /^Shop/ }),
    () => expect(page.getByRole('button', { name: /^Shop.*\d/ })).toBeVisible(),
  );
});
