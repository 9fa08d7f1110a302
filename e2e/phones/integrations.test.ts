import type { Phone } from '../../phoneSimulator/startPhone';
import { expect, test } from './phoneJourney';

const SERVICES = 'workspace://suite/organizations/harbor-pier/settings/integrations';
const email = 'anna@example.com';

/** Grants access on the page that the app has opened. Returns the link that redirects to the app. */
async function allow(phone: Phone): Promise<string> {
  const page = await fetch(phone.open.at(-1)?.text ?? '');
  const [, path = ''] = /class="button success" href="([^"]+)"/.exec(await page.text()) ?? [];
  const response = await fetch(new URL(path.replaceAll('&#38;', '&'), page.url), { redirect: 'manual' });
  return response.headers.get('location') ?? '';
}

test('an administrator connects an integration, and the app ignores forged and outdated redirects', async ({
  start,
  data,
}) => {
  const phone = await start({ email, device: { link: `${SERVICES}/xero` } });
  await phone.tap('Connect');
  const earlier = await allow(phone);
  await phone.answer();
  phone.resume(2000);
  await phone.settle();
  phone.follow(earlier);
  await phone.settle();
  await phone.find('Connect');

  await phone.tap('Connect');
  const link = await allow(phone);
  const credentials = link.slice(link.lastIndexOf('?'));
  for (const forged of [`workspace://${credentials}`, `workspace://?word${credentials}`, earlier]) phone.follow(forged);
  await phone.settle();
  expect(data.organizations[0]?.xeroConnectionStatus).toBe('INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED');

  phone.follow(link);
  phone.resume();
  phone.follow(link);
  await phone.find('The Xero organization for data sync.');
  expect(phone.errors()).toEqual([]);
});

test('an administrator connects the Wi-Fi integration, and is asked to select a captive portal', async ({
  start,
  data,
  platform,
}) => {
  const phone = await start({ email, device: { link: `${SERVICES}/ironwifi` } });
  await phone.tap('Connect');
  await phone.type('API Key', 'sesame');
  await phone.tap('Connect');
  await phone.find('Network is what your users connect to. It is required to select a captive portal.');
  if (platform === 'android') phone.pressBack();
  else await phone.tap('Close');
  await phone.find('Captive Portals');
  expect(data.organizations[0]?.iwConnectionStatus).toBe('INTEGRATION_CONNECTION_STATUS_CONNECTED');
  expect(phone.errors()).toEqual([]);
});

test("an administrator retries loading the Kisi account, and a place that Kisi has deleted isn't selected", async ({
  start,
  data,
}) => {
  const account = { placeId: 99 };
  data.integrationAccounts.push({ organizationRef: 'harbor-pier', service: 'KISI', account });
  const phone = await start({ email });
  phone.connection.isOffline = true;
  phone.follow(`${SERVICES}/kisi`);
  await phone.find("Couldn't get the account data. Check the internet and try again.");
  await phone.tap('Retry');
  await phone.find("Couldn't get the account data. Check the internet and try again.");
  // The app refetches automatically once the connection is back.
  phone.connection.isOffline = false;

  await phone.find('Not Selected');
  expect(account.placeId).toBe(99);
  await phone.tap('Visibility');
  await phone.tap('Administrators');
  await expect.poll(() => account.placeId).toBeNull();
  expect(data.organizations[0]?.kisiAccessVisibilityType).toBe('admins');
});

test('an administrator flips a switch without a connection, and it is saved once the connection is back', async ({
  start,
  data,
}) => {
  const phone = await start({ email, device: { link: `${SERVICES}/stripe` } });
  const readAccount = () => data.integrationAccounts.find(({ service }) => service === 'STRIPE')?.account;
  const isOn = async () => {
    const { on, value = on } = (await phone.find('Room Booking')).props;
    return value;
  };
  phone.connection.isOffline = true;
  await phone.tap('Room Booking');
  await expect.poll(() => phone.open).toHaveLength(1);
  await phone.answer('OK');
  expect(await isOn()).toBe(false);
  expect(readAccount()?.roomBookingEnabled).toBe(true);

  phone.connection.isOffline = false;
  await expect.poll(() => readAccount()?.roomBookingEnabled).toBe(false);
  expect(await isOn()).toBe(false);
  expect(phone.errors()).toEqual([]);
});
