import { createEdits } from '@/data/forms/edits';
import { expect, expectStored, tapButton, test } from './journey';

const SETTINGS = '/suite/organizations/harbor-pier/settings';

test('an administrator disables the shop and offers credits, and members can buy credits but see no shop', async ({
  page,
  data,
  signIn,
}) => {
  const shop = page.getByRole('link', { name: /^Shop/ }).or(page.getByRole('button', { name: /^Shop/ }));
  await signIn('ben@example.com');
  await page.goto('/suite/organizations/harbor-pier');
  // Ben belongs to two locations with a shop.
  await expect(shop).toHaveCount(2);

  await signIn('anna@example.com');
  await page.goto(SETTINGS);
  await page.getByRole('button', { name: 'Shop On' }).tap();
  await page.getByRole('switch', { name: 'Shop' }).tap();
  await expect(page.getByText('Product Categories')).toHaveCount(0);
  await expect.poll(() => data.organizations[0]?.servicesEnabled).toBe(false);

  await page.goto(`${SETTINGS}/credits`);
  await tapButton(page, 'Create');
  await page.getByLabel('Credits, ☆').fill('12,5');
  await page.getByLabel('Price, €').fill('-1');
  await tapButton(page, 'Save');
  await expect(page.getByText('Type a valid price.')).toBeVisible();
  await page.getByLabel('Price, €').fill('40');
  await tapButton(page, 'Save');
  await expect(page.getByText('12.5 ☆')).toBeVisible();
  expect(data.creditOptions.at(-1)).toMatchObject({ amount: 12.5, price: 40, organizationRef: 'harbor-pier' });

  await signIn('ben@example.com');
  await page.goto('/suite/organizations/harbor-pier');
  await expect(shop).toHaveCount(1);

  await page.goto('/suite/organizations/harbor-pier/membership/member/credits');
  await page.getByRole('button', { name: /^12\.5 ☆/ }).tap();
  await page.getByText('Visa •••• 4242').tap();
  await tapButton(page, 'Get for €40.00');
  await tapButton(page, 'Done');
  await expect(page.getByText('36.5 ☆', { exact: true })).toBeVisible();
});

test('an administrator changes a setting, and all other settings stay the same', async ({ page, data, signIn }) => {
  const [organization = {}] = data.organizations;
  const choose = (name: string, option: string) => async () => {
    await page.getByRole('button', { name: new RegExp(`^${name}`) }).tap();
    await page.getByText(option, { exact: true }).last().tap();
  };
  const toggle = (name: string) => () => page.getByRole('switch', { name, exact: true }).tap();
  await signIn('anna@example.com');
  for (const [name, change, changes] of [
    ['general', choose('Tax Options', 'Exclusive'), { taxIsInclusive: false }],
    ['rooms', choose('Book Ahead', '1 week'), { roomBookingPeriod: 'BOOKING_PERIOD_ONE_WEEK' }],
    ['desks', choose('Book Ahead', '1 year'), { deskBookingPeriod: 'BOOKING_PERIOD_ONE_YEAR' }],
    ['visitors', toggle('Check Out'), { visitorsCheckOutEnabled: false }],
    ['visitors', toggle('Leave Contacts'), { visitorsLeaveContactsEnabled: false }],
  ] as const)
    await test.step(Object.keys(changes).join(), async () => {
      await page.goto(`${SETTINGS}/${name}`);
      const before = { ...organization };
      await change();
      await expect.poll(() => createEdits(organization, before)).toEqual(changes);
    });
});

test('an administrator changes a setting several times, and sees the last value that the server accepted', async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/status of 400/, /ERR_INTERNET_DISCONNECTED/);
  await signIn('anna@example.com');
  const choose = async (level: string) => {
    await page.getByRole('button', { name: /^Visibility/ }).tap();
    await page.getByText(level, { exact: true }).last().tap();
  };
  await page.goto(`${SETTINGS}/support`);
  await expect(page.getByText('The page is visible to its location members.')).toBeVisible();

  let respond = () => undefined as unknown;
  const answered = new Promise<void>((resolve) => {
    respond = resolve;
  });
  let count = 0;
  await page.route('**/organizations/v1.3/harbor-pier', async (route) => {
    const position = ++count;
    await answered;
    if (position === 1) return route.continue();
    if (position === 3) return route.abort('internetdisconnected');
    return route.fulfill({ status: 400, json: { type: 'EXCEPTION_ORGANIZATION_UPDATE_INVALID_PARAMS' } });
  });
  await choose('Administrators');
  await choose('Public');
  await choose('Network Members');
  await expect(page.getByText('The page is visible to members from any location.')).toBeVisible();
  respond();

  await expect(page.getByText('Failed to update location. Check all fields and try again.')).toBeVisible();
  await expect(page.getByText('The page is visible to administrators only.')).toBeVisible();
  expect(data.organizations[0]?.supportVisibilityType).toBe('admins');
});

test('saves changed settings when the page is left or reloaded before the server has them', {
  tag: ['@plain', '@slow'],
}, async ({ page, data, signIn }) => {
  const toggle = (name: string) => page.getByRole('switch', { name, exact: true }).tap();
  await signIn('anna@example.com');
  await page.goto(SETTINGS);
  await tapButton(page, 'Credits On');
  await toggle('Credits');
  await tapButton(page, 'OK');
  await toggle('Credits');
  await toggle('Credits');
  await tapButton(page, 'OK');
  await page.goBack();
  await tapButton(page, /^Visitors/);
  // The server receives no changes of this page until it is reloaded.
  await page.route('**/api/**', () => undefined);
  await toggle('Check Out');
  await toggle('Leave Contacts');
  // Changes are stored in order, so the earlier ones are stored, too.
  await expectStored(page, '"name":"visitorsLeaveContactsEnabled"');
  await page.unroute('**/api/**');
  await page.reload();
  await expect(page.getByRole('switch', { name: 'Check Out' })).not.toBeChecked();
  await expect
    .poll(() => data.organizations[0])
    .toMatchObject({ creditsEnabled: false, visitorsCheckOutEnabled: false, visitorsLeaveContactsEnabled: false });
});
