import { expect, test } from './journey';

test('a guest chooses a plan, and sees its terms', async ({ page, expectedErrors }) => {
  expectedErrors.push(/status of 404 .*plan-founders/);
  await page.goto('/suite/organizations?organizationId=harbor-pier');
  const plans = page.getByRole('radio');
  await expect(plans).toHaveCount(4);
  // The cheapest plan comes first. Plans that only administrators can assign aren't listed.
  await expect(plans.first()).toContainText('Friend of the House');
  await expect(plans.first()).toBeChecked();

  await page.getByRole('radio', { name: 'Flex' }).tap();
  await page.getByRole('button', { name: 'Continue' }).tap();
  await expect(page).toHaveURL(/\/suite\/organizations\/harbor-pier\/membership\/plans\/plan-flex/);
  await expect(page.getByText('10 ☆')).toBeVisible();
  await expect(page.getByText('50%')).toBeVisible();
  await expect(page.getByText('€120.00 / month')).toBeVisible();

  await page.goto('/suite/organizations/harbor-pier/membership/plans/plan-founders');
  await expect(page.getByText('To subscribe to a plan, contact an administrator.')).toBeVisible();
  await page.goto('/suite/organizations/old-town-studios/membership/plans/plan-flex');
  await expect(page.getByText('The subscription does not exist or was canceled.')).toBeVisible();
});
