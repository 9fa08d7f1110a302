import { expect, test } from './journey';

test('an administrator adds a desk, makes an office of it, and deletes it again', async ({ page, data, signIn }) => {
  await signIn('anna@example.com');
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().tap();
  const tapMenu = async (name: string) => {
    // The new desk is the first of the list.
    await page.getByRole('button', { name: 'More' }).first().tap();
    await page.getByRole('menuitem', { name }).tap();
  };
  const findDesk = () => data.desks.find(({ title }) => title === 'Anchor');
  await page.goto('/suite/organizations/harbor-pier/settings/desks');

  await tap('Add');
  await page.getByLabel('Name').fill('Anchor');
  await page.getByLabel('Seating Capacity').fill('2,5');
  await tap('Create');
  await expect(page.getByText('Type a Seating Capacity.')).toBeVisible();
  await page.getByLabel('Seating Capacity').fill('3');
  await page.getByRole('switch', { name: 'Credits' }).tap();
  await page.getByLabel('Price, €/seat').fill('12,5');
  await tap('Create');
  await expect(page.getByText('€12.50')).toBeVisible();
  expect(findDesk()).toMatchObject({ seats: 3, type: 'hotDesk', isCreditsEnabled: false, isDayPassesEnabled: true });

  await tapMenu('Edit');
  await page.getByLabel('Type').selectOption({ label: 'Office' });
  await expect(page.getByRole('switch', { name: 'Money' })).toHaveCount(0);
  await tap('Save');
  await expect(page.getByText('€12.50')).toHaveCount(0);
  expect(findDesk()).toMatchObject({ type: 'office', isMoneyEnabled: false });

  await tapMenu('Delete');
  await tap('OK');
  await expect(page.getByText('Anchor')).toHaveCount(0);
  expect(findDesk()).toHaveProperty('deleteDate');
});
