import { createLocalDateGetter } from '../server/data/sampleDates';
import { expect, test } from './journey';

const at = createLocalDateGetter('Europe/Berlin');

test('an administrator can turn off another notification while the first change is being saved', async ({
  page,
  data,
  signIn,
}) => {
  await signIn('anna@example.com');
  await page.goto('/suite/notifications/settings');
  await page.route('**/notifications/v1.0/settings', async (route) => {
    if (route.request().method() === 'PUT') await page.waitForTimeout(5000);
    await route.continue();
  });
  const openRooms = () => page.getByRole('button', { name: 'Rooms', exact: true }).tap();
  for (const name of ['Location Members', 'Nonmembers']) {
    await openRooms();
    await page.getByRole('switch', { name }).tap();
    await page.getByRole('button', { name: 'Save' }).tap();
    await page.goBack();
  }
  await openRooms();
  await expect(page.getByRole('switch', { name: 'Nonmembers' })).not.toBeChecked();
  expect(data.notificationSettings.get('user-anna')?.roomBooking).toMatchObject({
    createdByAdmin: true,
    createdByMember: false,
    createdByPublic: false,
  });
});

test('an administrator is notified of a booking, and no longer after they have turned that off', async ({
  page,
  data,
  signIn,
  openDevice,
}) => {
  data.badges = [];
  const ben = await openDevice();
  await ben.goto('/welcome/ben');
  const book = async (hour: number) => {
    const times = { dateStart: at(12, hour), dateEnd: at(12, hour + 1) };
    const roomBooking = { ...times, roomRef: 'room-1', title: `Call at ${hour}`, paymentType: 'PAYMENT_TYPE_FREE' };
    const response = await ben.request.post('/api/room_bookings/v1.0', { data: { roomBooking } });
    expect(await response.json()).toHaveProperty('roomBooking');
  };

  await signIn('anna@example.com');
  await page.goto('/');
  const tab = page.getByRole('tab', { name: /^Notifications/ });
  await expect(tab).toHaveAccessibleName('Notifications');
  await book(10);
  await page.reload();
  await expect(tab).toHaveAccessibleName('Notifications, New');

  await tab.tap();
  await expect(tab.last()).toHaveAccessibleName('Notifications');
  await page.getByRole('link', { name: 'booked Lighthouse' }).first().tap();
  await expect(page.getByText('Call at 10')).toBeVisible();
  await page.goBack();

  await page.getByRole('button', { name: 'Notification Settings' }).tap();
  await page.getByRole('button', { name: 'Rooms', exact: true }).tap();
  await page.getByRole('switch', { name: 'Location Members' }).tap();
  await page.getByRole('button', { name: 'Save' }).tap();
  await expect(page.getByRole('switch')).toHaveCount(0);
  await book(14);
  expect(data.badges).toEqual([]);
  await page.getByRole('button', { name: 'Rooms', exact: true }).tap();
  await expect(page.getByRole('switch', { name: 'Location Members' })).not.toBeChecked();
  await expect(page.getByRole('switch', { name: 'Administrators' })).toBeChecked();
});
