import type { Page } from '@playwright/test';
import { getBookingRowHeight } from '@/features/rooms/calendar/geometry';
import { BUTTON_3_LINES_HEIGHT } from '@/ui/rows/rowHeights';
import type { Data } from '../server/data/data';
import { createLocalTimes } from '../server/data/localTimes';
import { setPaymentStatus } from '../server/money/gatewayPayments';
import { expect, tapButton, test } from './journey';

const location = '/suite/organizations/harbor-pier';
const at = createLocalTimes('Europe/Berlin');
const getDay = () => at(12, 12).slice(0, 10);

test('credits are bought, spent on a room and come back, and all of it is in the history', { tag: '@plain' }, async ({
  page,
  signIn,
}) => {
  await signIn('ben@example.com');
  await page.goto(`${location}/membership/member/credits`);
  await expect(page.getByText('24 ☆', { exact: true })).toBeVisible();
  await tapButton(page, /^10 ☆/);
  await page.getByText('Visa •••• 4242').tap();
  await tapButton(page, 'Get for €45.00');
  await expect(page.getByText("You've successfully purchased credits.")).toBeVisible();
  await tapButton(page, 'Done');
  await expect(page.getByText('34 ☆', { exact: true })).toBeVisible();

  await page.goto(`${location}/rooms?date=${getDay()}`);
  const position = { x: 80, y: getBookingRowHeight(8 * 60) + 5 };
  await page.getByRole('slider', { name: 'Compass' }).tap({ position });
  await page.getByLabel('Title').fill('Sketches');
  await page.getByText('Personal Credits').first().tap();
  await tapButton(page, /^Book for \d+ ☆$/);
  await tapButton(page, 'Done');
  await expect(page.getByRole('button', { name: /Sketches/ })).toBeVisible();

  await page.goto(`${location}/membership/member/credits`);
  await expect(page.getByText('33 ☆', { exact: true })).toBeVisible();
  await tapButton(page, 'Transactions');
  // It leads to the booking. Whoever cancels that comes back to all that there is now.
  await page
    .getByRole('button', { name: /Booking Compass/ })
    .first()
    .tap();
  await tapButton(page, 'Room Compass');
  await tapButton(page, 'More');
  await page.getByRole('menuitem', { name: 'Cancel' }).tap();
  await tapButton(page, 'OK');
  await expect(page.getByText('1 ☆ successfully refunded.')).toBeVisible();
  const rows = page.getByRole('button', { name: /☆/ });
  await expect(rows.nth(0)).toHaveText(/Canceled Booking/);
  await expect(rows.nth(1)).toHaveText(/Booking Compass/);
  await expect(rows.nth(2)).toHaveText(/Purchased.*10 ☆/);
  await rows.nth(1).tap();
  await expect(page.getByText('This booking was created by Ben Carter.')).toBeVisible();
  await page.goto(`${location}/membership/member/credits`);
  await expect(page.getByText('34 ☆', { exact: true })).toBeVisible();

  await page.goto(`${location}/membership/member/payments`);
  await tapButton(page, 'Transactions');
  await page
    .getByRole('button', { name: /Credits \(10 ☆\).*€45\.00/ })
    .first()
    .tap();
  const download = page.waitForEvent('download');
  await tapButton(page, 'View Receipt');
  expect((await download).suggestedFilename()).toMatch(/-en.*\.pdf$/);
});

const findByTitle = <Item extends { title: string }>(items: Item[], title: string) =>
  items.find((item) => item.title.startsWith(title));

/** What somebody is about to buy while an administrator changes its price, and then what is sold for it. */
for (const {
  what,
  who = 'ben',
  path,
  open,
  method,
  seen,
  change,
  asked,
  worsen,
  shown,
  isClosed,
  text = 'Good job!',
} of [
  {
    what: 'room',
    path: () => `rooms?date=${getDay()}`,
    open: (page: Page) =>
      page.getByRole('slider', { name: 'Compass' }).tap({ position: { x: 80, y: getBookingRowHeight(8 * 60) + 5 } }),
    method: 'Personal Credits',
    seen: 'Book for 1 ☆',
    change: ({ rooms }: Data) => Object.assign(findByTitle(rooms, 'Compass') ?? {}, { priceCredits: 20 }),
    asked: 'Book for 10 ☆',
    worsen: ({ rooms }: Data) =>
      Object.assign(findByTitle(rooms, 'Compass') ?? {}, { bookingRefundThreshold: 'oneDay' }),
    shown: /1 day before a starting time/,
  },
  {
    what: 'desk',
    path: () => `desks?date=${getDay()}`,
    open: async (page: Page) => {
      await tapButton(page, /^Desk 21 \d/);
      await tapButton(page, 'Book');
    },
    method: 'Personal Credits',
    seen: 'Book for 3 ☆',
    change: ({ desks }: Data) => Object.assign(findByTitle(desks, 'Desk 21') ?? {}, { creditsPrice: 11 }),
    asked: 'Book for 11 ☆',
    worsen: ({ desks }: Data) => Object.assign(findByTitle(desks, 'Desk 21') ?? {}, { title: 'Stool' }),
    shown: /Stool/,
  },
  {
    what: 'ticket',
    path: ({ events }: Data) => `events/${findByTitle(events, 'Repair Café')?.id}`,
    open: (page: Page) => tapButton(page, 'Join'),
    method: 'Personal Credits',
    seen: 'Join for 1 ☆',
    change: ({ events }: Data) => Object.assign(findByTitle(events, 'Repair Café') ?? {}, { creditsPrice: 7 }),
    asked: 'Join for 7 ☆',
    worsen: ({ events }: Data) => Object.assign(findByTitle(events, 'Repair Café') ?? {}, { location: 'Cellar' }),
    shown: 'Cellar',
  },
  {
    what: 'product',
    path: () => 'shop/product/product-6',
    open: (page: Page) => tapButton(page, 'Order'),
    method: 'Personal Credits',
    seen: 'Get for 2 ☆',
    change: ({ products }: Data) =>
      Object.assign(products.find(({ id }) => id === 'product-6')?.options[0] ?? {}, { priceCredits: 5 }),
    asked: 'Get for 5 ☆',
    worsen: ({ products }: Data) =>
      Object.assign(products.find(({ id }) => id === 'product-6')?.options[0] ?? {}, { title: '5 pages' }),
    shown: /5 pages/,
  },
  {
    what: 'package of credits',
    path: () => 'membership/member/credits',
    open: (page: Page) => tapButton(page, /^10 ☆/),
    method: 'Visa •••• 4242',
    seen: 'Get for €45.00',
    change: ({ creditOptions }: Data) => Object.assign(creditOptions[0] ?? {}, { price: 50 }),
    asked: 'Get for €50.00',
    worsen: ({ creditOptions }: Data) => Object.assign(creditOptions[0] ?? {}, { amount: 5 }),
    shown: '5 ☆',
  },
  {
    what: 'plan',
    who: 'anna',
    path: () => 'membership/plans/plan-flex',
    open: (page: Page) => tapButton(page, 'Subscribe'),
    method: 'American Express •••• 0005',
    seen: 'Subscribe for €120.00',
    change: ({ plans }: Data) => Object.assign(plans.find(({ id }) => id === 'plan-flex') ?? {}, { price: 130 }),
    asked: 'Subscribe for €130.00',
    worsen: ({ plans }: Data) => Object.assign(plans.find(({ id }) => id === 'plan-flex') ?? {}, { credits: 4 }),
    shown: '4 ☆',
    // What a plan grants stands on its page.
    isClosed: true,
    text: 'Thank you!',
  },
])
  test(`a ${what} is sold for the price that its buyer saw, and as they saw it`, async ({
    page,
    data,
    signIn,
    expectedErrors,
  }) => {
    expectedErrors.push(/status of 400/);
    await signIn(`${who}@example.com`);
    await page.goto(`${location}/${path(data)}`);
    await open(page);
    await page.getByText(method).first().tap();
    await expect(page.getByRole('button', { name: seen, exact: true })).toBeVisible();

    change(data);
    await tapButton(page, seen);
    await expect(page.getByText('The price has changed. Check it and try again.')).toBeVisible();
    await tapButton(page, 'OK');

    worsen(data);
    await tapButton(page, asked);
    await expect(
      page.getByText('This was changed in the meantime. Check the latest version and try again.'),
    ).toBeVisible();
    await tapButton(page, 'OK');
    await expect(page.getByText(shown).filter({ visible: true }).first()).toBeVisible();
    if (isClosed) await open(page);
    // In the way that was chosen.
    await tapButton(page, asked);
    await expect(page.getByText(text)).toBeVisible();
  });

test('an administrator gives credits and takes them, and the member sees why', async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/status of 400 .*\/transactions/);
  await signIn('anna@example.com');
  await page.goto(`${location}/community/users/3/credits`);
  await tapButton(page, 'Permanent +');
  await page.getByLabel('Amount').fill('2,5');
  await page.getByLabel('Description').fill('For the flowers');
  await tapButton(page, 'Give');
  await expect(page.getByText('26.5 ☆', { exact: true })).toBeVisible();

  await tapButton(page, 'Expiring −');
  await page.getByLabel('Amount').fill('11');
  await tapButton(page, 'Charge');
  await expect(page.getByText("You can't charge more that the member has.")).toBeVisible();
  await tapButton(page, 'OK');
  await page.getByLabel('Amount').fill('0');
  await tapButton(page, 'Charge');
  await expect(page.getByText('Type a valid credit amount.')).toBeVisible();
  expect(data.memberships.find(({ id }) => id === 3)?.creditsBalance).toBe(26.5);

  await page.goto(`${location}/community/users/3/transactions/credits`);
  await expect(page.getByText('For the flowers ∙ Anna Keller')).toBeVisible();
});

test('a guest finds the card that they have paid with, and deletes it', async ({ page, data, signIn }) => {
  await signIn('clara@example.com');
  const tomorrow = Math.floor(Date.now() / 86_400_000 + 1) * 86_400_000;
  const [dateStart, dateEnd] = [tomorrow + 13 * 3_600_000, tomorrow + 14 * 3_600_000];
  const answer = await page.request.post('/api/room_bookings/v1.0', {
    data: { roomBooking: { roomRef: 'room-2', dateStart, dateEnd, paymentType: 'PAYMENT_TYPE_STRIPE' } },
  });
  setPaymentStatus(data, (await answer.json()).paymentRequest.id, 'APPROVED');

  await page.goto('/');
  await tapButton(page, 'Membership');
  await expect(page.getByRole('button', { name: 'Payments' })).toBeVisible();
  await expect(page.getByText('Subscription')).toHaveCount(0);
  await tapButton(page, 'Payments');
  await expect(page.getByText('Visa •••• 1111')).toBeVisible();
  await page.getByRole('button', { name: 'More' }).last().tap();
  await page.getByRole('menuitem', { name: 'Delete' }).tap();
  await tapButton(page, 'OK');
  await expect(page.getByText('Visa •••• 1111')).toHaveCount(0);
});

test('a manager adds a card for the company, and makes it the default one', async ({ page, data, signIn }) => {
  data.paymentMethods.length = 0;
  await signIn('daniel@example.com');
  await page.goto(`${location}/membership/company/payments`);
  const add = async (outcome: string) => {
    const opening = page.waitForEvent('popup');
    await tapButton(page, 'Add');
    await (await opening).getByRole('link', { name: outcome, exact: true }).tap();
  };
  await add('Decline Payment Method');
  await expect(page.getByText('Something went wrong. Try again.')).toBeVisible();
  await tapButton(page, 'OK');
  await add('Add Payment Method');
  await expect(page.getByText('Would you like to set Visa •••• 7001 as a default payment method')).toBeVisible();
  await tapButton(page, 'OK');
  await expect(page.getByText('Default', { exact: true })).toBeVisible();
  expect(data.paymentMethods).toMatchObject([{ companyRef: 'brightside', isDefault: true }]);
});

test('a manager verifies an account and lets members pay with the card, and administrators look on', async ({
  page,
  data,
  signIn,
}) => {
  await signIn('daniel@example.com');
  await page.goto(`${location}/membership`);
  await tapButton(page, /^Payments.*4444$/);
  const opening = page.waitForEvent('popup');
  await tapButton(page, 'Verify');
  await (await opening).getByRole('link', { name: 'Add Payment Method', exact: true }).tap();
  await expect(page.getByText('Requires Verification')).toHaveCount(0);
  await expect(page.getByText('BACS Direct Debit •••• 2345')).toBeVisible();

  const openMenu = (index: number) => page.getByRole('button', { name: 'More' }).nth(index).tap();
  await openMenu(0);
  await page.getByRole('menuitem', { name: 'Edit' }).tap();
  await page.getByRole('combobox', { name: 'Shop' }).selectOption('Company Members');
  await tapButton(page, 'Save');
  await expect(page.getByText('Edit Payment Method')).toHaveCount(0);
  expect(data.paymentMethods.find(({ id }) => id === 'card-2')?.permissions).toMatchObject({
    service: 'everyone',
    event: 'companyManagers',
  });
  await openMenu(1);
  await page.getByRole('menuitem', { name: 'Set as Default' }).tap();
  await page
    .getByRole('link', { name: /, back$/ })
    .last()
    .tap();
  await expect(page.getByRole('button', { name: /^Payments.*2345$/ })).toBeVisible();

  await signIn('anna@example.com');
  await page.goto(`${location}/community/companies/brightside/payments`);
  await expect(page.getByText('Mastercard •••• 4444')).toBeVisible();
  await expect(page.getByRole('button', { name: 'More' })).toHaveCount(0);
  await page.context().route('https://dashboard.stripe.com/**', (route) => route.fulfill({ body: 'Brightside' }));
  const customer = page.waitForEvent('popup');
  await tapButton(page, 'Stripe Customer');
  await expect((await customer).getByText('Brightside')).toBeVisible();
});

test('2,000 movements follow each other without a gap on a bad connection', async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  test.slow();
  expectedErrors.push(/ERR_CONNECTION_RESET/);
  const [sample] = data.transactionsCredits;
  if (!sample) throw new Error('The sample data has no transactions.');
  // Many in the same moment, as when a plan is renewed for everybody.
  data.transactionsCredits = Array.from({ length: 2000 }, (_, index) => ({
    ...sample,
    id: `movement-${index}`,
    date: new Date(Date.now() - Math.floor(index / 40) * 3_600_000).toISOString(),
    description: `Movement ${index}`,
  }));
  let requests = 0;
  await page.route('**/api/transactions/**', (route) => {
    requests += 1;
    return requests % 3 === 0 ? route.abort('connectionreset') : route.continue();
  });
  await signIn('ben@example.com');
  await page.goto(`${location}/membership/member/transactions/credits`);

  const list = await page
    .getByRole('button', { name: /Purchased/ })
    .first()
    .evaluateHandle((row) => {
      let element: Element | null = row;
      while (element && element.scrollHeight <= element.clientHeight) element = element.parentElement;
      return element as Element;
    });
  let height = 0;
  let waits = 0;
  /** Goes to the end. Where nothing follows, whoever leaves it and comes back asks again. */
  const scroll = async () => {
    const isLeaving = waits === 5;
    const latest = await list.evaluate((element, isUp) => {
      element.scrollTop = isUp ? element.scrollHeight - 2 * element.clientHeight : element.scrollHeight;
      return element.scrollHeight;
    }, isLeaving);
    waits = isLeaving || latest !== height ? 0 : waits + 1;
    height = latest;
    return height;
  };
  const length = 2000 * BUTTON_3_LINES_HEIGHT;
  await expect.poll(scroll, { timeout: 120_000, intervals: [50] }).toBeGreaterThanOrEqual(length);
  expect(await scroll()).toBeLessThan(length + BUTTON_3_LINES_HEIGHT);
});
