import { pickFields } from '@/data/forms/edits';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { createLocalDateGetter } from '../server/data/sampleDates';
import { expect, tapButton, test, typeEmailAndCode } from './journey';

const LOCATION = '/suite/organizations/new-quay';
const WEEKDAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

test('an administrator sets up a new location, and a guest books a room there', { tag: '@plain' }, async ({
  page,
  data,
  signIn,
  openDevice,
}) => {
  const [pier, administrator] = [data.organizations[0], data.memberships[0]] as [Organization, Membership];
  // A new location has none of the optional fields, except for who can see what.
  data.organizations.push({
    ...pickFields(pier, (name) => name.endsWith('VisibilityType')),
    id: 'new-quay',
    networkRef: pier.networkRef,
    title: 'New Quay',
    timezoneId: 'Europe/Berlin',
    currencyCode: 'EUR',
  });
  data.memberships.push({ ...administrator, id: 100, organizationRef: 'new-quay' });
  await signIn('anna@example.com');
  await page.goto(`${LOCATION}/settings`);
  const returnToSettings = () => page.getByRole('link', { name: 'Settings, back' }).tap();

  await test.step('the administrator opens the location every day, also for nonmembers', async () => {
    await tapButton(page, 'General');
    await tapButton(page, 'Default All day Not Selected');
    for (const name of WEEKDAYS) await page.getByRole('checkbox', { name }).tap();
    await tapButton(page, 'Save');
    // The public schedule starts with the hours and days of the default one.
    await tapButton(page, 'Enable Public Schedule');
    await tapButton(page, 'Save');
    await expect(page.getByRole('button', { name: 'Public All day Every Day' })).toBeVisible();
    await returnToSettings();
  });

  await test.step('the administrator connects a payment gateway', async () => {
    await tapButton(page, 'Fondy Not connected');
    await tapButton(page, 'Connect');
    await page.getByLabel('Merchant ID').fill('1396424');
    await page.getByLabel('Payment Key').fill('sesame');
    await tapButton(page, 'Connect');
    await expect(page.getByText('1396424')).toBeVisible();
    await returnToSettings();
    await expect(page.getByRole('button', { name: 'Fondy Connected' })).toBeVisible();
  });

  await test.step('the administrator adds a room, which can be booked a week ahead', async () => {
    await tapButton(page, 'Rooms Off');
    await page.getByRole('switch', { name: 'Rooms' }).tap();
    await tapButton(page, 'Book Ahead');
    await page.getByText('1 week', { exact: true }).tap();
    await tapButton(page, 'Add');
    await page.getByLabel('Name').fill('Anchor');
    await tapButton(page, 'Create');
    await expect(page.getByText('€10.00 / hr')).toBeVisible();
  });

  await test.step('a guest books the room for tomorrow, and pays at the gateway', async () => {
    const guest = await openDevice();
    const tomorrow = createLocalDateGetter('Europe/Berlin')(1, 12).slice(0, 10);
    await guest.goto(`${LOCATION}/rooms?date=${tomorrow}`);
    await guest.getByRole('slider', { name: 'Anchor' }).press(' ');
    await typeEmailAndCode(guest, data, 'clara@example.com');
    await guest.getByText('New Payment Method').tap();
    const opening = guest.waitForEvent('popup');
    await tapButton(guest, /^Book for/);
    await (await opening).getByRole('link', { name: 'Pay', exact: true }).tap();
    await expect(guest.getByText('New Quay, Anchor')).toBeVisible();
    expect(data.roomBookings.at(-1)).toMatchObject({ organizationRef: 'new-quay', userRefOwner: 'user-clara' });
  });
});
