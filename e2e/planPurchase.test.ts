import type { Page } from '@playwright/test';
import { expect, test, typeEmailAndCode } from './journey';

const PLACE = '/suite/organizations/harbor-pier';

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().tap();

test('somebody finds a plan by its link, signs in, and pays with a card that was kept', async ({ page, data }) => {
  const card = data.paymentMethods.find(({ id }) => id === 'card-1')!;
  data.paymentMethods.push({ ...card, id: 'card-grace', userRef: 'user-grace', label: 'Visa •••• 1881' });
  await page.goto(`${PLACE}/membership/plans/plan-flex`);
  await tap(page, 'Subscribe');
  await typeEmailAndCode(page, data, 'grace@example.com');
  await expect(page.getByText('Your subscription will start immediately upon a successful payment.')).toBeVisible();
  await page.getByLabel('Billing Details').fill('Pier 7, Hamburg');
  await page.getByText('Visa •••• 1881').tap();
  await tap(page, 'Subscribe for €120.00');
  await expect(page.getByText('Thank you!')).toBeVisible();
  await tap(page, 'Done');
  await expect(page.getByText('Thank you!')).toBeHidden();

  await page.goto(`${PLACE}/membership/member/plan`);
  await expect(page.getByText('Flex')).toBeVisible();
  await expect(page.getByText('Current Period')).toBeVisible();
  await expect(page.getByText('The total price is €120.00')).toBeVisible();
  expect(data.memberships.find(({ userRef }) => userRef === 'user-grace')).toMatchObject({
    billingAddress: 'Pier 7, Hamburg',
    creditsBalance: 24,
  });
});

test('somebody new buys a plan for the company that they found, at the second try', async ({ page, data, signIn }) => {
  data.memberships = data.memberships.filter(({ userRef }) => userRef !== 'user-felix');
  await signIn('felix@example.com');
  await page.goto(`${PLACE}/membership/plans/plan-team?planPurchaseAsBusiness=true`);

  const pay = async (outcome: string) => {
    await page.getByLabel('Company Name').fill('Newcomers');
    await page.getByText('New Payment Method').tap();
    const opening = page.waitForEvent('popup');
    await tap(page, 'Subscribe for €580.00');
    await (await opening).getByRole('link', { name: outcome, exact: true }).tap();
  };

  await tap(page, 'Subscribe');
  await tap(page, 'Subscribe for €580.00');
  await expect(page.getByText('Type a Company Name.')).toBeVisible();
  await pay('Let the Payment Fail');
  await expect(page.getByText('The bank has refused the payment.')).toBeVisible();
  await tap(page, 'Go Back');
  await tap(page, 'Subscribe');
  await pay('Pay');
  await expect(page.getByText('Thank you!')).toBeVisible();
  await tap(page, 'Done');

  await page.goto(`${PLACE}/membership/company/plan`);
  await expect(page.getByText('Team')).toBeVisible();
  await expect(page.getByText('40 ☆')).toBeVisible();
  expect(data.companies.filter(({ title, deleteDate }) => title === 'Newcomers' && !deleteDate)).toHaveLength(1);
});
