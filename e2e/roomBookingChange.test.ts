import type { Data } from '../server/data/data';
import { VISIBILITY_TYPE_ADMINS } from '../src/data/records/visibility';
import { expect, holdRequests, tapButton, test } from './journey';

// The device is in a different time zone than the location, whose local time the app shows.
test.use({ timezoneId: 'America/Los_Angeles' });

const getAddress = (bookingId: string) => `/suite/organizations/harbor-pier/rooms/booking/${bookingId}`;

const getCredits = ({ memberships }: Data) =>
  memberships.find(({ userRef, organizationRef }) => userRef === 'user-ben' && organizationRef === 'harbor-pier')
    ?.creditsBalance ?? 0;

test('a member extends a booking at an extra cost, cancels it and gets a refund', { tag: '@plain' }, async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  const booking = data.roomBookings.find(({ title }) => title === 'Client call');
  const balance = getCredits(data);
  await signIn('ben@example.com');
  await page.goto(getAddress(booking?.id ?? ''));

  await test.step('half an hour more costs extra credits', async () => {
    await expect(page.getByText('6 ☆')).toBeVisible();
    await expect(page.getByText(/10:00 AM – 11:30 AM/)).toBeVisible();
    await tapButton(page, 'Edit');
    await page.getByLabel('Title').fill('Long client call');
    const end = page.getByLabel('End');
    // The label ends with the time zone, which has a different name in winter.
    await end.selectOption({ label: await end.getByText(/^12:00 PM/).innerText() });
    await expect(page.getByText('The selected duration is 2 hours. You will pay 2 ☆ extra.')).toBeInViewport();
    // The booking is changed on another device at the same time.
    Object.assign(booking ?? {}, { memo: 'Bring the plans' });
    await tapButton(page, 'Save');
    await expect(page.getByText('Booking changed. 2 ☆ charged.')).toBeVisible();
    await expect(page.getByText('Long client call')).toBeVisible();
    await expect(page.getByText('Bring the plans')).toBeVisible();
    await expect(page.getByText('8 ☆', { exact: true })).toBeVisible();
    expect(getCredits(data)).toBe(balance - 2);
  });

  const askToCancelAfterRestart = async () => {
    const response = page.waitForResponse(`**/room_bookings/v1.0/${booking?.id}`);
    await page.reload();
    await (await response).finished();
    await tapButton(page, 'More');
    await page.getByRole('menuitem', { name: 'Cancel' }).tap();
  };

  await test.step('a warning says that no credits will be refunded', async () => {
    Object.assign(booking ?? {}, { refundThreshold: 'noRefund' });
    await askToCancelAfterRestart();
    await expect(page.getByText('No credits will be refunded.')).toBeVisible();
  });

  await test.step('the member gets a full refund, even if they no longer have access to the room', async () => {
    Object.assign(booking ?? {}, { refundThreshold: 'twoHours' });
    const room = data.rooms.find(({ id }) => id === booking?.roomRef);
    Object.assign(room ?? {}, { visibilityType: VISIBILITY_TYPE_ADMINS });
    expectedErrors.push(/status of 403 .*\/rooms\/v1\.0\//);
    await askToCancelAfterRestart();
    await expect(page.getByText('You may be eligible for a refund.')).toBeVisible();
    // The refund policy changes while the dialog is open, so the member has to confirm again.
    Object.assign(booking ?? {}, { refundThreshold: 'noRefund' });
    await tapButton(page, 'OK');
    await expect(page.getByText('No credits will be refunded.')).toBeVisible();
    Object.assign(booking ?? {}, { refundThreshold: 'twoHours' });
    await tapButton(page, 'OK');
    await expect(page.getByText('8 ☆ successfully refunded.')).toBeVisible();
    // The booking was opened from a link, so there is no previous page, and the list of rooms opens.
    await expect(page).toHaveURL('/suite/organizations/harbor-pier/rooms');
    expect(getCredits(data)).toBe(balance + 6);
  });
});

for (const { end, text, isBooked } of [
  { end: 'Pay', text: 'Booking paid successfully.', isBooked: true },
  { end: 'Make the Payment Fail', text: 'Could not pay for booking.', isBooked: false },
])
  test(`a member ends an unfinished payment with "${end}" and sees "${text}"`, { tag: '@plain' }, async ({
    page,
    data,
    signIn,
    expectedErrors,
  }) => {
    if (!isBooked) expectedErrors.push(/status of 404 .*room_bookings/);
    await signIn('ben@example.com');
    const tomorrow = Math.floor(Date.now() / 86_400_000 + 1) * 86_400_000;
    const [dateStart, dateEnd] = [tomorrow + 13 * 3_600_000, tomorrow + 14 * 3_600_000];
    const response = await page.request.post('/api/room_bookings/v1.0', {
      data: { roomBooking: { roomRef: 'room-2', dateStart, dateEnd, paymentType: 'PAYMENT_TYPE_STRIPE' } },
    });
    const { roomBooking } = await response.json();
    await page.goto(getAddress(roomBooking.id));

    const paymentPage = page.waitForEvent('popup');
    await tapButton(page, 'Complete Payment');
    await (await paymentPage).getByRole('link', { name: end, exact: true }).tap();
    await expect(page.getByText(text)).toBeVisible();
    await expect(page.getByText('Complete Payment')).toHaveCount(0);
    const isKept = () => data.roomBookings.some(({ id, deleteDate }) => id === roomBooking.id && !deleteDate);
    await expect.poll(isKept).toBe(isBooked);
  });

test('a member can save a longer booking only once its price is shown', async ({ page, data, signIn }) => {
  const respond = await holdRequests(page, '**/price?*');
  const booking = data.roomBookings.find(({ title }) => title === 'Client call');
  await signIn('ben@example.com');
  await page.goto(getAddress(booking?.id ?? ''));
  await tapButton(page, 'Edit');
  const save = page.getByRole('button', { name: 'Save' });
  await expect(save).toBeEnabled();
  const end = page.getByLabel('End');
  await end.selectOption({ label: await end.getByText(/^12:00 PM/).innerText() });
  await expect(save).toBeDisabled();
  respond();
  await expect(page.getByText('You will pay 2 ☆ extra.', { exact: true })).toBeVisible();
  await expect(save).toBeEnabled();
});
