import { createClock } from '../server/data/clock';
import { expect, test } from './journey';

const calendar = `/suite/organizations/harbor-pier/rooms?date=${createClock('Europe/Berlin')(12, 12).slice(0, 10)}`;

test('a calendar says when it cannot know what is booked', async ({ page, signIn, expectedErrors }) => {
  expectedErrors.push(/ERR_FAILED/);
  await signIn('ben@example.com');
  await page.route('**/api/room_bookings/**', (route) => route.abort());
  await page.goto(calendar);
  await expect(page.getByText("Couldn't check what is booked.")).toBeVisible();
  await page.unroute('**/api/room_bookings/**');
  await page.getByRole('button', { name: 'Retry' }).tap();
  await expect(page.getByText("Couldn't check what is booked.")).toBeHidden();
});

test('a page that cannot be drawn says so, and leaves the rest of the app alone', async ({
  page,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/Invalid time zone/);
  await signIn('ben@example.com');
  await page.route('**/api/organizations/**', async (route) => {
    const answer = await (await route.fetch()).text();
    await route.fulfill({ contentType: 'application/json', body: answer.replaceAll('Europe/Berlin', 'Nowhere') });
  });
  await page.goto(calendar);
  await expect(page.getByText("Couldn't show this page.")).toBeVisible();
  await page.getByRole('link', { name: 'Locations, back' }).tap();
  await expect(page.getByText('Harbor Pier').first()).toBeVisible();
});
