import { expect, test } from './journey';

test('starts for the first time', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('network-1')).toBeVisible();
});
