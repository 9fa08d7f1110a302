import { expect, tapButton, tapMenuItem, test } from './journey';

test('an administrator creates a plan, changes its price and deletes it', { tag: '@slow' }, async ({
  page,
  data,
  signIn,
}) => {
  await signIn('anna@example.com');
  const findPlan = () => data.plans.find(({ title }) => title === 'Afternoons');
  await page.goto('/suite/organizations/harbor-pier/settings/plans');

  await tapButton(page, 'Create');
  await page.getByLabel('Price, €').fill('-5');
  await page.getByLabel('Expiring Credits').fill('2');
  await expect(page.getByText('Type a plan name.')).toBeVisible();
  await expect(page.getByText('Type a valid price.')).toBeVisible();
  await page.getByLabel('Name').fill('Afternoons');
  await page.getByLabel('Period').selectOption({ label: '3 months' });
  await page.getByLabel('Price, €').fill('19,99');
  await tapButton(page, 'Create');
  await expect(page.getByText('€19.99, +2 ☆ / 3 months')).toBeVisible();
  expect(findPlan()).toMatchObject({ period: 'THREE_MONTHS', dayPasses: 0, kisiGroupRef: null });

  // The new plan is the first one in the list.
  await tapMenuItem(page, 'Edit');
  await page.getByLabel('Price, €').fill('25');
  await page.getByRole('switch', { name: 'Sign-Up' }).tap();
  await tapButton(page, 'Save');
  await expect(page.getByText('Changes do not affect already assigned plans.')).toBeVisible();
  await tapButton(page, 'OK');
  await expect(page.getByText('€25.00, +2 ☆ / 3 months')).toBeVisible();
  expect(findPlan()).toMatchObject({ period: 'THREE_MONTHS', selfSignupEnabled: false });

  await page.getByRole('button', { name: 'More' }).first().tap();
  await expect(page.getByRole('menuitem')).toHaveText(['Edit', 'Delete']);
  await page.getByRole('menuitem', { name: 'Delete' }).tap();
  await tapButton(page, 'OK');
  await expect(page.getByText('€25.00')).toHaveCount(0);
  expect(findPlan()).toHaveProperty('deleteDate');
});
