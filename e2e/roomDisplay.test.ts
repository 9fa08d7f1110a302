import { HOUR, MINUTE } from '@/data/dates/durations';
import type { RoomBooking } from '@/data/records/roomBooking';
import { getBookingRowHeight } from '@/features/rooms/calendar/geometry';
import { moveClock } from '../scripts/testClock';
import { expect, tapButton, tapMenuItem, test } from './journey';

/** Screen size of a room display, and a time on a Wednesday shortly after noon. The location opens at 6 a.m. */
test.use({ viewport: { width: 1280, height: 800 }, startTime: '2027-06-16T12:10:00+02:00' });
const y = getBookingRowHeight(6 * 60) + 5;

test('a room display shows a new booking immediately, and frees the room if nobody checks in', async ({
  page,
  data,
  signIn,
  openDevice,
}) => {
  await signIn('anna@example.com');
  await page.goto('/suite/organizations/harbor-pier/rooms/room-4');
  await page.getByRole('button', { name: 'More' }).tap();
  await page.getByRole('menuitem', { name: 'Room Display' }).tap();
  await expect(page.getByText(/^Available for \d/)).toBeVisible();

  const phone = await openDevice({ viewport: { width: 390, height: 844 } });
  const path = encodeURIComponent('/suite/organizations/harbor-pier/rooms');
  const book = async (title: string) => {
    await phone.goto(`/welcome/ben?path=${path}`);
    await phone.getByRole('slider', { name: 'Signal Box' }).tap({ position: { x: 80, y } });
    await phone.getByLabel('Title').fill(title);
    await tapButton(phone, 'Book for free');
    await expect(phone.getByText('Good job!')).toBeVisible();
    return data.roomBookings.find((booking) => booking.title === title)!;
  };

  /** Moves the start of a booking to ten minutes ago. */
  const moveToPast = (booking: RoomBooking) => {
    const dateStart = new Date(Date.now() - 10 * MINUTE).toISOString();
    Object.assign(booking, { dateStart, createDate: dateStart });
  };

  const missed = await book('Sketches');
  // Without a message from the server, the display would only refetch after a minute.
  await expect(page.getByText('Sketches')).toBeVisible({ timeout: 20_000 });
  await expect(page.getByText(/^(Una|A)vailable (for|in)/)).not.toHaveText(/^Available for/);
  moveToPast(missed);
  await expect(page.getByText(/^Available for \d/)).toBeVisible();

  const kept = await book('Drawings');
  await page.getByText('Check In', { exact: true }).tap();
  await expect(page.getByText('Booking confirmed.')).toBeVisible();
  moveToPast(kept);
  await expect(page.getByText('Checked In', { exact: true })).toBeVisible();
  await expect.poll(() => kept.isCheckedIn).toBe(true);
  await phone.reload();
  await expect(phone.getByRole('button', { name: /Drawings/ })).toBeVisible();
});

test('a room display uses the time of the server, even if the clock of its tablet is changed', async ({
  page,
  signIn,
}) => {
  await signIn('anna@example.com');
  await page.goto('/suite/organizations/harbor-pier/rooms/room-4');
  await tapMenuItem(page, 'Room Display');
  await expect(page.getByText(/^Available for \d/)).toBeVisible();
  const tokenResponse = page.waitForResponse(/\/ws\/token/);
  await page.evaluate(moveClock, 2 * HOUR);
  await tokenResponse;
  await expect(page.getByText(/^12:1\d PM$/)).toBeVisible();
});
