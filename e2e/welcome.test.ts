import { expect, holdRequests, test } from './journey';

test.use({ viewport: { width: 1280, height: 800 }, isMobile: false, hasTouch: false });

test('a developer signs in on the welcome page of the mock server with the link from an email', async ({ page }) => {
  // Delay the first request for emails until one has been sent, as if the developer were quick.
  const releaseRequests = await holdRequests(page, '**/welcome/mails');

  await page.goto('/welcome');
  const app = page.frameLocator('iframe');
  const open = (name: string) => page.getByRole('link', { name }).click();
  await app.getByRole('button', { name: 'Log In' }).click();
  await app.getByLabel('Email').fill('mira@example.com');
  await app.getByLabel('Email').press('Enter');
  await expect(app.getByLabel('Confirmation Code')).toBeVisible();
  releaseRequests();
  await open('Log in with this link');
  await expect(app.getByText('Welcome to Harbor Workspaces')).toBeVisible();

  await open('Ben Member');
  await expect(app.getByText('Pay Personal Invoice')).toBeVisible();
  await open('Manage rooms');
  await expect(app.getByRole('button', { name: 'Book Ahead' })).toBeVisible();
});
