import { expect, test } from './journey';

test.use({ viewport: { width: 1280, height: 800 }, isMobile: false, hasTouch: false });

test('a developer signs in on the welcome page of the mock server with the link from an email', async ({ page }) => {
  // Delay the first request for emails until one has been sent, as if the developer were quick.
  let releaseRequests = () => {};
  const isReleased = new Promise<void>((resolve) => {
    releaseRequests = resolve;
  });
  await page.route('**/welcome/mails', async (route) => {
    await isReleased;
    await route.continue();
  });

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
