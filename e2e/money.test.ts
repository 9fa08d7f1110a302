import type { Page } from '@playwright/test';
import { getBookingRowHeight } from '@/features/rooms/calendar/geometry';
import { BUTTON_3_LINES_HEIGHT } from '@/ui/rows/rowHeights';
import type { Data } from '../server/data/data';
import { createLocalDateGetter } from '../server/data/sampleDates';
import { setPaymentStatus } from '../server/money/gatewayPayments';
import { expect, tapButton, tapMenuItem, test } from './journey';

const location = '/suite/organizations/harbor-pier';
const at = createLocalDateGetter('Europe/Berlin');
const getDay = () => at(12, 12).slice(0, 10);

test('a member buys credits, pays for a room with them, gets a refund, and sees all transactions', {
  tag: '@plain',
}, async ({ page, signIn }) => {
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
  await page.getByRole('button', { name: /Sketches/ }).tap();
  await tapButton(page, 'More');
  await page.getByRole('menuitem', { name: 'Cancel' }).tap();
  await tapButton(page, 'OK');
  await expect(page.getByText('1 ☆ successfully refunded.')).toBeVisible();

  await page.goto(`${location}/membership/member/transactions/credits`);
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

test('a member cancels a booking from its transaction, and returns to the refund', async ({ page, signIn }) => {
  await signIn('ben@example.com');
  await page.goto(`${location}/membership/member/transactions/credits`);
  await page
    .getByRole('button', { name: /Booking Atlas/ })
    .first()
    .tap();
  await tapButton(page, 'Room Atlas');
  await tapMenuItem(page, 'Cancel');
  await tapButton(page, 'OK');
  await expect(page.getByRole('button', { name: /☆/ }).first()).toHaveText(/Canceled Booking/);
});

const findByTitle = <Item extends { title: string }>(items: Item[], title: string) =>
  items.find((item) => item.title.startsWith(title));

/** An administrator changes the price and then the item itself while a buyer has the purchase form open. */
for (const {
  item,
  buyer = 'ben',
  path,
  open,
  method,
  button,
  changePrice,
  newButton,
  changeItem,
  newText,
  isFormClosed,
  successText = 'Good job!',
} of [
  {
    item: 'room',
    path: () => `rooms?date=${getDay()}`,
    open: (page: Page) =>
      page.getByRole('slider', { name: 'Compass' }).tap({ position: { x: 80, y: getBookingRowHeight(8 * 60) + 5 } }),
    method: 'Personal Credits',
    button: 'Book for 1 ☆',
    changePrice: ({ rooms }: Data) => Object.assign(findByTitle(rooms, 'Compass') ?? {}, { priceCredits: 20 }),
    newButton: 'Book for 10 ☆',
    changeItem: ({ rooms }: Data) =>
      Object.assign(findByTitle(rooms, 'Compass') ?? {}, { bookingRefundThreshold: 'oneDay' }),
    newText: /1 day before a starting time/,
  },
  {
    item: 'desk',
    path: () => `desks?date=${getDay()}`,
    open: async (page: Page) => {
      await tapButton(page, /^Desk 21 \d/);
      await tapButton(page, 'Book');
    },
    method: 'Personal Credits',
    button: 'Book for 3 ☆',
    changePrice: ({ desks }: Data) => Object.assign(findByTitle(desks, 'Desk 21') ?? {}, { creditsPrice: 11 }),
    newButton: 'Book for 11 ☆',
    changeItem: ({ desks }: Data) => Object.assign(findByTitle(desks, 'Desk 21') ?? {}, { title: 'Stool' }),
    newText: /Stool/,
  },
  {
    item: 'ticket',
    path: ({ events }: Data) => `events/${findByTitle(events, 'Repair Café')?.id}`,
    open: (page: Page) => tapButton(page, 'Join'),
    method: 'Personal Credits',
    button: 'Join for 1 ☆',
    changePrice: ({ events }: Data) => Object.assign(findByTitle(events, 'Repair Café') ?? {}, { creditsPrice: 7 }),
    newButton: 'Join for 7 ☆',
    changeItem: ({ events }: Data) => Object.assign(findByTitle(events, 'Repair Café') ?? {}, { location: 'Cellar' }),
    newText: 'Cellar',
  },
  {
    item: 'product',
    path: () => 'shop/product/product-6',
    open: (page: Page) => tapButton(page, 'Order'),
    method: 'Personal Credits',
    button: 'Get for 2 ☆',
    changePrice: ({ products }: Data) =>
      Object.assign(products.find(({ id }) => id === 'product-6')?.options[0] ?? {}, { priceCredits: 5 }),
    newButton: 'Get for 5 ☆',
    changeItem: ({ products }: Data) =>
      Object.assign(products.find(({ id }) => id === 'product-6')?.options[0] ?? {}, { title: '5 pages' }),
    newText: /5 pages/,
  },
  {
    item: 'package of credits',
    path: () => 'membership/member/credits',
    open: (page: Page) => tapButton(page, /^10 ☆/),
    method: 'Visa •••• 4242',
    button: 'Get for €45.00',
    changePrice: ({ creditOptions }: Data) => Object.assign(creditOptions[0] ?? {}, { price: 50 }),
    newButton: 'Get for €50.00',
    changeItem: ({ creditOptions }: Data) => Object.assign(creditOptions[0] ?? {}, { amount: 5 }),
    newText: '5 ☆',
  },
  {
    item: 'plan',
    buyer: 'anna',
    path: () => 'membership/plans/plan-flex',
    open: (page: Page) => tapButton(page, 'Subscribe'),
    method: 'American Express •••• 0005',
    button: 'Subscribe for €120.00',
    changePrice: ({ plans }: Data) => Object.assign(plans.find(({ id }) => id === 'plan-flex') ?? {}, { price: 130 }),
    newButton: 'Subscribe for €130.00',
    changeItem: ({ plans }: Data) => Object.assign(plans.find(({ id }) => id === 'plan-flex') ?? {}, { credits: 4 }),
    newText: '4 ☆',
    // The item is described on the plan's page, so the form closes.
    isFormClosed: true,
    successText: 'Thank you!',
  },
])
  test(`a buyer has to confirm the purchase of a ${item} again after its price or the item itself has changed`, async ({
    page,
    data,
    signIn,
    expectedErrors,
  }) => {
    expectedErrors.push(/status of 400/);
    await signIn(`${buyer}@example.com`);
    await page.goto(`${location}/${path(data)}`);
    await open(page);
    await page.getByText(method).first().tap();
    await expect(page.getByRole('button', { name: button, exact: true })).toBeVisible();

    changePrice(data);
    await tapButton(page, button);
    await expect(page.getByRole('dialog').getByText('The price has changed. Check it and try again.')).toBeVisible();
    await tapButton(page, 'OK');

    changeItem(data);
    await tapButton(page, newButton);
    await expect(
      page.getByText('This was changed in the meantime. Check the latest version and try again.'),
    ).toBeVisible();
    await tapButton(page, 'OK');
    await expect(page.getByText(newText).filter({ visible: true }).first()).toBeVisible();
    if (isFormClosed) await open(page);
    // The selected payment method is kept.
    await tapButton(page, newButton);
    await expect(page.getByText(successText)).toBeVisible();
  });

test("an administrator gives credits with a reason, and can't deduct more credits than the member has", async ({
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

test('a nonmember sees the card that they paid with, and deletes it', async ({ page, data, signIn }) => {
  await signIn('clara@example.com');
  const tomorrow = Math.floor(Date.now() / 86_400_000 + 1) * 86_400_000;
  const [dateStart, dateEnd] = [tomorrow + 13 * 3_600_000, tomorrow + 14 * 3_600_000];
  const response = await page.request.post('/api/room_bookings/v1.0', {
    data: { roomBooking: { roomRef: 'room-2', dateStart, dateEnd, paymentType: 'PAYMENT_TYPE_STRIPE' } },
  });
  setPaymentStatus(data, (await response.json()).paymentRequest.id, 'APPROVED');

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

test('a company manager adds a card, and makes it the default payment method', async ({ page, data, signIn }) => {
  data.paymentMethods.length = 0;
  await signIn('daniel@example.com');
  await page.goto(`${location}/membership/company/payments`);
  const add = async (outcome: string) => {
    const opening = page.waitForEvent('popup');
    await tapButton(page, 'Add');
    await (await opening).getByRole('link', { name: outcome, exact: true }).tap();
  };
  await add('Decline Payment Method');
  await expect(page.getByRole('dialog').getByText('Something went wrong. Try again.')).toBeVisible();
  await tapButton(page, 'OK');
  await add('Add Payment Method');
  await expect(page.getByText('Would you like to set Visa •••• 7001 as a default payment method')).toBeVisible();
  await tapButton(page, 'OK');
  await expect(page.getByText('Default', { exact: true })).toBeVisible();
  expect(data.paymentMethods).toMatchObject([{ companyRef: 'brightside', isDefault: true }]);
});

test('a company manager verifies a bank account and lets members use a card, and administrators can only view them', async ({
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
  await expect(page.getByText('Bacs Direct Debit •••• 2345')).toBeVisible();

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

test('a member scrolls through 2,000 transactions without gaps on a bad connection', async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  test.slow();
  expectedErrors.push(/ERR_CONNECTION_RESET/);
  const [sample] = data.transactionsCredits;
  if (!sample) throw new Error('The sample data has no transactions.');
  // Many transactions have the same date, as when a plan is renewed for all its subscribers.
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
  /** Scrolls to the end. If no more rows load, scrolls up first, because returning to the end triggers a retry. */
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
