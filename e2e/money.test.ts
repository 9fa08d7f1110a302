import type { Page } from '@playwright/test';
import { expect, test } from './journey';

const location = '/suite/organizations/harbor-pier';

const tapButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().tap();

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

test('a manager adds a card for the company, and makes it the default one', async ({ page, data, signIn }) => {
  data.paymentMethods.length = 0;
  await signIn('daniel@example.com');
  await page.goto(`${location}/membership/company/payments`);
  const add = async (outcome: string) => {
    const opening = page.waitForEvent('popup');
    await tapButton(page, 'Add');
    await (await opening).getByRole('link', { name: outcome, exact: true }).tap();
  };
  await add('Refuse It');
  await expect(page.getByText('Something went wrong. Try again.')).toBeVisible();
  await tapButton(page, 'OK');
  await add('Keep It');
  await expect(page.getByText('Would you like to set Visa •••• 7001 as a default payment method')).toBeVisible();
  await tapButton(page, 'OK');
  await expect(page.getByText('Default', { exact: true })).toBeVisible();
  expect(data.paymentMethods).toMatchObject([{ companyRef: 'brightside', isDefault: true }]);
});
