import type { Page } from '@playwright/test';
import { getBookingRowHeight } from '@/features/rooms/calendar/geometry';
import { createLocalDateGetter } from '../server/data/sampleDates';
import { findIntegrationAccount } from '../server/integrationAccounts';
import { expect, tapButton, test } from './journey';

const SERVICES = '/suite/organizations/harbor-pier/settings/integrations';

/** Returns the options to pay for a room through a gateway. */
async function readGateways(page: Page) {
  const day = createLocalDateGetter('Europe/Berlin')(12, 12).slice(0, 10);
  await page.goto(`/suite/organizations/harbor-pier/rooms?date=${day}`);
  await page.getByRole('slider', { name: 'Compass' }).tap({ position: { x: 80, y: getBookingRowHeight(480) + 5 } });
  await expect(page.getByRole('radio').first()).toBeVisible();
  return page.getByRole('radio', { name: 'New Payment Method' });
}

test('an administrator connects two payment gateways, and chooses which purchases they are used for', async ({
  page,
  data,
  signIn,
}) => {
  Object.assign(data.organizations[0]!, {
    stripeConnectionStatus: 'INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED',
    paypalConnectionStatus: 'INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED',
  });
  await signIn('anna@example.com');

  await test.step('one with its API keys', async () => {
    await page.goto('/suite/organizations/harbor-pier/settings');
    await page
      .getByRole('button', { name: /^Freedom Pay/ })
      .or(page.getByRole('link', { name: /^Freedom Pay/ }))
      .first()
      .tap();
    await tapButton(page, 'Connect');
    await tapButton(page, 'Connect');
    await expect(page.getByText('Type a Merchant ID.')).toBeVisible();
    await page.getByLabel('Merchant ID').fill('1396424');
    await page.getByLabel('Secret Key').fill('sesame');
    await tapButton(page, 'Connect');
    await expect(page.getByText('1396424')).toBeVisible();
  });

  await test.step('the other on its own website', async () => {
    await page.goto(`${SERVICES}/stripe`);
    const popup = page.waitForEvent('popup');
    await tapButton(page, 'Connect');
    const stripe = await popup;
    // The app ignores forged redirects: only the real URL contains a random id.
    await page.evaluate(() => window.postMessage(`${location.origin}/return.html?credentials=stolen`, location.origin));
    await stripe.getByRole('link', { name: 'Allow', exact: true }).click();
    await expect(page.getByRole('switch', { name: 'Room Booking' })).toBeVisible();
    await expect(page.getByText('Harbor Workspaces', { exact: true })).toBeVisible();
  });

  await signIn('ben@example.com');
  await expect(await readGateways(page)).toHaveCount(2);

  await signIn('anna@example.com');
  await page.goto(`${SERVICES}/stripe`);
  await page.getByRole('switch', { name: 'Room Booking' }).tap();
  await expect(page.getByRole('switch', { name: 'Room Booking' })).not.toBeChecked();
  await page.goto(`${SERVICES}/freedompay`);
  await tapButton(page, 'Disconnect');
  await tapButton(page, 'OK');
  await expect(page.getByText(/^Freedom Pay is an online payment gateway/)).toBeVisible();

  await signIn('ben@example.com');
  await expect(await readGateways(page)).toHaveCount(0);
});

test('an administrator flips a switch of an integration and leaves at once, and it is saved', { tag: '@slow' }, async ({
  page,
  data,
  signIn,
}) => {
  const account = findIntegrationAccount(data, data.organizations[0]!, 'KISI')!;
  const emails = page.getByRole('switch', { name: 'Kisi Emails' });
  await signIn('anna@example.com');
  await page.goto('/suite/organizations/harbor-pier/settings');
  const openKisi = () =>
    page
      .getByRole('button', { name: /^Kisi/ })
      .or(page.getByRole('link', { name: /^Kisi/ }))
      .first()
      .tap();
  await openKisi();
  await expect(emails).toBeVisible();
  const isOn = await emails.isChecked();
  await emails.tap();
  await page.goBack();
  await openKisi();
  await expect(emails).toBeChecked({ checked: !isOn });
  await expect.poll(() => account.notifyEnabled).toBe(!isOn);
  await expect(emails).toBeChecked({ checked: !isOn });
});
