import { expect, test } from './journey';

test('a link opens its page above the first page of its tab', async ({ page }) => {
  await page.goto('/suite/account/orders');
  await expect(page.getByRole('tab')).toHaveCount(0);
  await page.reload();
  await page.getByRole('link').first().tap();
  await expect(page.getByRole('tab', { name: 'Account' })).toHaveAttribute('aria-selected', 'true');
  await expect(page).toHaveURL('/suite/account');

  await page.getByRole('tab', { name: 'Locations' }).tap();
  await expect(page).toHaveURL('/suite/organizations');
  await page.getByRole('tab', { name: 'Account' }).tap();
  await expect(page).toHaveURL('/suite/account');
  await page.goBack();
  await expect(page).toHaveURL('/suite/organizations');
  await expect(page.getByRole('tab', { name: 'Locations' })).toHaveAttribute('aria-selected', 'true');
});

test("a browser's way back from a page that a dialog opened leads to where the dialog was", async ({
  page,
  signIn,
}) => {
  const community = '/suite/organizations/harbor-pier/community';
  await signIn('anna@example.com');
  await page.goto(community);
  await page.getByRole('button', { name: 'Add', exact: true }).tap();
  await page.getByRole('button', { name: 'Create Company' }).last().tap();
  await page.getByLabel('Name').fill('Harbour Press');
  await page.getByRole('button', { name: 'Create', exact: true }).tap();
  await expect(page).toHaveURL(/\/community\/companies\//);
  await page.goBack();
  await expect(page).toHaveURL(community);
});
