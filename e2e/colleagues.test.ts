import type { Page } from '@playwright/test';
import { MONTH } from '@/data/records/plan';
import { moveClock } from '../scripts/testClock';
import type { Data } from '../server/data/data';
import { connect, disconnectIntegration, findIntegrationAccount } from '../server/integrationAccounts';
import { expect, setVisibility, tapButton, tapMenuItem, test } from './journey';

/* In all these tests, an administrator has a page open while another administrator changes its data. */

const HOME = '/suite/organizations/harbor-pier';
const CHANGED = 'This was changed in the meantime. Check the latest version and try again.';

/** Moves the app to the background for an hour, and calls `change` during that time. */
async function stayInBackground(page: Page, change: () => unknown) {
  await setVisibility(page, 'hidden');
  change();
  await page.evaluate(moveClock, 60 * 60_000);
  await setVisibility(page, 'visible');
}
const findHome = ({ organizations }: Data) => organizations.find(({ id }) => id === 'harbor-pier')!;

/**
 * Makes the administrator a regular member when they save something. If another request was rejected first, the page
 * would no longer be there.
 */
const removeRoleOnSave = (page: Page, data: Data) =>
  page.route('**/api/**', (route) => {
    if (route.request().method() !== 'GET') data.memberships.find(({ id }) => id === 1)!.roleType = undefined;
    return route.continue();
  });

test.beforeEach(({ signIn }) => signIn('anna@example.com'));

test('an administrator changes an integration without overwriting the changes of another administrator', async ({
  page,
  data,
}) => {
  const findKisi = () => findIntegrationAccount(data, findHome(data), 'KISI')!;
  Object.assign(findKisi(), { placeId: null, notifyEnabled: true });
  await page.goto(`${HOME}/settings/integrations/kisi`);
  await expect(page.getByRole('combobox', { name: 'Place' })).toBeEnabled();

  findKisi().placeId = 7;
  await page.getByRole('switch', { name: 'Kisi Emails' }).tap();
  await expect.poll(() => findKisi().notifyEnabled).toBe(false);
  expect(findKisi().placeId).toBe(7);

  disconnectIntegration(data, findHome(data), 'KISI');
  connect(data, findHome(data), 'KISI', { domain: 'new-harbor' });
  await tapButton(page, 'Disconnect');
  await tapButton(page, 'OK');
  await expect(page.getByText(CHANGED)).toBeVisible();
  await expect(page.getByText('new-harbor')).toBeVisible();
  expect(findKisi().domain).toBe('new-harbor');
});

for (const [title, path, before, change, after] of [
  [
    'the account of an integration',
    'settings/integrations/kisi',
    'harbor',
    (data: Data) => Object.assign(findIntegrationAccount(data, findHome(data), 'KISI')!, { domain: 'new-harbor' }),
    'new-harbor',
  ],
  [
    'the payment methods of a company',
    'community/companies/brightside/payments',
    'Mastercard •••• 4444',
    (data: Data) => Object.assign(data.paymentMethods.find(({ id }) => id === 'card-2')!, { label: 'Visa •••• 1881' }),
    'Visa •••• 1881',
  ],
] as const)
  test(`an administrator sees changes to ${title} when the app returns from the background`, async ({ page, data }) => {
    await page.goto(`${HOME}/${path}`);
    await expect(page.getByText(before, { exact: true })).toBeVisible();
    await stayInBackground(page, () => change(data));
    await expect(page.getByText(after, { exact: true })).toBeVisible();
  });

test('an administrator is warned before deleting a former member whose credits were refunded in the meantime', async ({
  page,
  data,
}) => {
  const ben = data.memberships.find(({ id }) => id === 3)!;
  Object.assign(ben, {
    type: 'nonmember',
    creditsBalance: 0,
    creditsBalancePermanent: 0,
    creditsBalanceExpiring: 0,
    dayPassesBalance: 0,
  });
  const response = page.waitForResponse(/\/memberships\/v[\d.]+\/3$/);
  await page.goto(`${HOME}/community/users/3`);
  await (await response).finished();
  await expect(page.getByRole('button', { name: /^Credits.*\b0 ☆/ })).toBeVisible();

  Object.assign(ben, { creditsBalance: 40, creditsBalancePermanent: 40 });
  await tapMenuItem(page, 'Delete');
  await tapButton(page, 'OK');
  await expect(page.getByText('Their remaining credits and day passes will be lost.')).toBeVisible();
  await tapButton(page, 'Cancel');
  expect(data.memberships).toContain(ben);

  await tapButton(page, 'Room Bookings');
  await page.getByText('Client call').filter({ visible: true }).first().tap();
  await tapMenuItem(page, 'Cancel');
  await tapButton(page, 'OK');
  await expect(page.getByText('6 ☆ successfully refunded.')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('button', { name: /^Credits.*\b46 ☆/ })).toBeVisible();
});

test("an administrator can't save the price of a plan whose terms have changed in the meantime", async ({
  page,
  data,
}) => {
  const [plan] = data.plans;
  Object.assign(plan!, { title: 'A Plan', credits: 10, price: 120 });
  await page.goto(`${HOME}/settings/plans`);
  await tapMenuItem(page, 'Edit');
  await page.getByLabel('Price, €').fill('130');
  await page.getByLabel('Description').fill('A desk by the window, and coffee.');
  Object.assign(plan!, { credits: 200, price: 500 });
  await tapButton(page, 'Save');
  await expect(page.getByText(CHANGED)).toBeVisible();
  await expect(page.getByText(/€500\.00, \+200 ☆/)).toBeVisible();
  expect(plan).toMatchObject({ credits: 200, price: 500 });

  await tapButton(page, 'OK');
  await tapMenuItem(page, 'Edit');
  await expect(page.getByLabel('Price, €')).toHaveValue('500');
  await expect(page.getByLabel('Description')).toHaveValue('A desk by the window, and coffee.');
});

test("an administrator can't save the price of a subscription that was replaced or renewed in the meantime", async ({
  page,
  data,
  expectedErrors,
}) => {
  // The form may still fetch the dates of the subscription when it is replaced.
  expectedErrors.push(/status of 403 .*subscriptionRef=first/);
  const company = data.companies.find(({ id }) => id === 'tidewater')!;
  const terms = { planPeriod: MONTH, planDateStart: new Date().toISOString(), planRef: null };
  Object.assign(company, { ...terms, subscriptionRef: 'first', planTitle: 'Two desks', planPrice: 100 });
  await page.goto(`${HOME}/community/companies/tidewater`);
  await tapButton(page, /^Two desks/);
  await page.getByLabel('Price, €').fill('90');
  const others = { planTitle: 'Whole floor', planPrice: 5000 };
  Object.assign(company, { subscriptionRef: 'second', ...others, planIntervalTerms: others });
  await tapButton(page, 'Save');
  await expect(page.getByText(CHANGED)).toBeVisible();
  expect(company.planPrice).toBe(5000);
  await tapButton(page, 'OK');
  await tapButton(page, /^Whole floor/);
  await expect(page.getByLabel('Price, €')).toHaveValue('5000');

  await page.getByLabel('Price, €').fill('4000');
  company.planIntervalDateStart = new Date().toISOString();
  await tapButton(page, 'Save');
  await expect(page.getByText(CHANGED)).toBeVisible();
  expect(company.planPrice).toBe(5000);
});

test('an administrator sees that another one has already checked in an attendee', async ({
  page,
  data,
  expectedErrors,
}) => {
  expectedErrors.push(/status of 400 .*\/checkin/);
  const ticket = data.eventUsers.find(({ id }) => id === 'event-user-94')!;
  await page.goto(`${HOME}/events/ticket/event-user-94`);
  await expect(page.getByRole('button', { name: 'Check In', exact: true })).toBeVisible();
  ticket.checkInDate = new Date().toISOString();
  await tapButton(page, 'Check In');
  await expect(page.getByText('The user has already checked in.')).toBeVisible();
  await tapButton(page, 'OK');
  await expect(page.getByRole('button', { name: 'Checked In', exact: true })).toBeDisabled();
});

test('a former administrator sees that they have no access when the server rejects a setting', async ({
  page,
  data,
  expectedErrors,
}) => {
  expectedErrors.push(/status of 403 /);
  await page.goto(`${HOME}/settings/feed`);
  const feed = page.getByRole('switch', { name: 'Feed', exact: true });
  await expect(feed).toBeChecked();
  await removeRoleOnSave(page, data);
  await feed.tap();
  await expect(page.getByText("You don't have permission to access this page.")).toBeVisible();
});

test('a former administrator sees a single error message when the server rejects their notes', async ({
  page,
  data,
  expectedErrors,
}) => {
  expectedErrors.push(/status of 403 /);
  await page.goto(`${HOME}/community/companies/brightside`);
  await page.getByLabel('Notes').fill('They like tea.');
  await removeRoleOnSave(page, data);
  await page.getByLabel('Notes').blur();
  await tapButton(page, 'OK');
  await expect(page.getByText("You don't have permission to access this page.")).toBeVisible();
  await expect(page.getByRole('button', { name: 'OK' })).toHaveCount(0);
});

test("an administrator can't reopen a support ticket that another one has solved in the meantime", async ({
  page,
  data,
}) => {
  const ticket = data.tickets.find(
    ({ organizationRef, status }) => organizationRef === 'harbor-pier' && status === 'new',
  )!;
  await page.goto(`${HOME}/support/${ticket.id}`);
  await tapButton(page, /^Status/);
  Object.assign(ticket, { status: 'solved', userRefAssignee: 'user-hugo' });
  await page.getByRole('radio', { name: 'In Progress' }).tap();
  await expect(page.getByText(CHANGED)).toBeVisible();
  await expect(page.getByRole('button', { name: /^Status.*Solved/ })).toBeVisible();
  expect(ticket.status).toBe('solved');
});

test('an administrator has to confirm that a desk is free of charge after another one has changed its type', async ({
  page,
  data,
}) => {
  const [desk] = data.desks;
  Object.assign(desk!, {
    title: 'A Desk',
    type: 'hotDesk',
    isMoneyEnabled: true,
    isCreditsEnabled: false,
    isDayPassesEnabled: false,
  });
  await page.goto(`${HOME}/settings/desks`);
  await tapMenuItem(page, 'Edit');
  await page.getByLabel('Seating Capacity').fill('7');
  Object.assign(desk!, { type: 'office', isMoneyEnabled: false });
  await page.getByLabel('Type').selectOption({ label: 'Dedicated Desk' });
  await tapButton(page, 'Save');
  await expect(page.getByRole('dialog').getByText('There is no price set. This will be free.')).toBeVisible();
  await tapButton(page, 'Cancel');
  expect(desk!.type).toBe('office');
});
