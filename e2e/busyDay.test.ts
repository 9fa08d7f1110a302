import { MINUTE } from '@/data/dates/durations';
import { createLocalDateGetter } from '../server/data/sampleDates';
import { expect, tapMenuItem, test } from './journey';

/** Screen size of a room display, and a time before the first booking. */
test.use({ viewport: { width: 1280, height: 800 }, startTime: '2027-06-16T08:00:00+02:00' });

const PLACE = '/suite/organizations/harbor-pier';

test('an administrator sees all bookings of a busy day in lists and calendars and on the room display', {
  tag: '@plain',
}, async ({ page, data, signIn }) => {
  const at = createLocalDateGetter('Europe/Berlin');
  const afterNine = (minutes: number) => new Date(Date.parse(at(0, 9)) + minutes * MINUTE).toISOString();
  const ofAnna = { organizationRef: 'harbor-pier', userRefOwner: 'user-anna' };
  data.roomBookings = Array.from({ length: 40 }, (_, index) => ({
    ...{ ...ofAnna, id: `talk-${index}`, title: `Talk ${index + 1}`, roomRef: 'room-4' },
    ...{ dateStart: afterNine(15 * index), dateEnd: afterNine(15 * (index + 1)) },
  }));
  data.deskBookings = data.desks.flatMap((desk) =>
    Array.from({ length: desk.seats }, (_, seat) => ({
      ...{ ...ofAnna, id: `${desk.id}-${seat}`, deskRef: desk.id },
      ...{ seats: 1, startDate: at(0), endDate: at(1) },
    })),
  );
  await signIn('anna@example.com');

  await page.goto(`${PLACE}/desks`);
  await expect(page.getByRole('button', { name: /^Quayside Tables Fully booked/ })).toBeVisible();
  await expect(page.getByText(/ available$/)).toHaveCount(0);

  await page.goto(`${PLACE}/rooms`);
  await expect(page.getByRole('button', { name: /Talk \d/ })).toHaveCount(40);
  await page.goto(`${PLACE}/rooms/room-4`);
  await expect(page.getByRole('button', { name: /Talk \d/ })).toHaveCount(40);

  // The history loads more pages until it fills the screen.
  await page.goto('/suite/account/room_bookings');
  await expect(page.getByText('Talk 34', { exact: true })).toBeInViewport();

  await page.goto(`${PLACE}/rooms/room-4`);
  await tapMenuItem(page, 'Room Display');
  await expect(page.getByText(/^Talk \d/)).toHaveCount(40);
});
