/*
 * Covers what a guest meets when the app starts: the tabs in the normal case, and a retry, stored
 * data or an update message when something is in the way. The tests open the root page after
 * preparing its surroundings, such as the connection, the required version, the color scheme or
 * the locale. Conditions that matter to the first load are set before `goto`; later ones change
 * while the app is already running.
 */
import type { Page } from '@playwright/test';
import { deleteDatabase, expect, expectStored, test } from './journey';

const findTab = (page: Page, name: string) => page.getByRole('tab', { name });

test('a guest starts the app for the first time, and changes tabs', async ({ page }) => {
  await page.goto('/');
  await expect(findTab(page, 'Locations')).toHaveAttribute('aria-selected', 'true');
  await findTab(page, 'Account').tap();
  await expect(findTab(page, 'Account')).toHaveAttribute('aria-selected', 'true');
});

test('a guest without a connection can retry the first start of the app', async ({ page, connection }) => {
  await connection.lose();
  await page.goto('/');
  const retry = page.getByRole('button', { name: 'Retry' });
  await expect(page.getByText('Check your internet connection')).toBeVisible();
  await retry.tap();
  // This retry happens while still offline, so the button has to remain for another attempt.
  await expect(retry).toBeVisible();

  await connection.restore();
  await retry.tap();
  await expect(findTab(page, 'Locations')).toBeVisible();
});

test('a guest restarts the app without a connection, and still sees the tabs', async ({ page, connection }) => {
  await page.goto('/');
  await expect(findTab(page, 'Locations')).toBeVisible();
  await connection.lose();
  // The reload below has no connection to fetch data again, so the data has to be stored by now.
  await expectStored(page, 'Harbor Pier');
  await page.reload();
  await expect(findTab(page, 'Locations')).toBeVisible();
});

test('the app stores new data after the browser has deleted its database', async ({ page }) => {
  await page.goto('/');
  await expectStored(page, 'Harbor Pier');
  await deleteDatabase(page, new URL(page.url()).origin);
  await page.getByRole('button', { name: 'Rooms' }).first().tap();
  await expectStored(page, 'Harbor Pier');
});

test('a guest with an outdated build is asked to update the app', async ({ page, data, expectedErrors }) => {
  data.minimumVersionCode = 2;
  // The refused version request is intended here, and its pattern has to be registered before the
  // page loads.
  expectedErrors.push(/status of 400 .*\/version/);
  await page.goto('/');
  await expect(page.getByText('Your app is outdated')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Update' })).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);
});

test('a guest sees the app in dark or light mode, as set on the device', async ({ page }) => {
  // Averages the three color channels and ignores an alpha value: rgb(30, 60, 90) gives 60, which
  // still counts as dark.
  const readBrightness = () =>
    page.getByRole('tablist').evaluate((bar) => {
      const [red = 0, green = 0, blue = 0] = getComputedStyle(bar).backgroundColor.match(/\d+/g)?.map(Number) ?? [];
      return (red + green + blue) / 3;
    });

  await page.emulateMedia({ colorScheme: 'dark' });
  await page.goto('/');
  expect(await readBrightness()).toBeLessThan(64);
  await page.emulateMedia({ colorScheme: 'light' });
  // The page is already open when the scheme changes, so the value is polled until the new colors
  // apply.
  await expect.poll(readBrightness).toBeGreaterThan(192);
});

for (const { locale, tabs, translations } of [
  { locale: 'de-DE', tabs: ['Standorte', 'Chats', 'Konto'], translations: ['de'] },
  { locale: 'en-GB', tabs: ['Locations', 'Chats', 'Account'], translations: [] },
])
  test.describe(`on a device in ${locale}`, () => {
    test.use({ locale });
    test('a guest sees the app in the language of the device, and no other translations are loaded', async ({
      page,
    }) => {
      const loaded: string[] = [];
      // Picks the language out of script names, so "/de-abc123.js" adds "de". It has to listen
      // before the page opens, or early requests would be missed.
      page.on('request', (request) => loaded.push(...(request.url().match(/(?<=\/)[a-z]{2}(?=-\w+\.js)/) ?? [])));
      await page.goto('/');
      for (const name of tabs) await expect(page.getByRole('tab', { name, exact: true })).toBeVisible();
      expect(loaded).toEqual(translations);
    });
  });
