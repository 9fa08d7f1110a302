import { MINUTE } from '@/data/dates/durations';
import { createLocalTimes } from '../server/data/localTimes';
import { expect, tapMenu, test } from './journey';

/** Of a tablet that hangs at a door. The first talk is still to come. */
test.use({ viewport: { width: 1280, height: 800 }, moment: '2027-06-16T08:00:00+02:00' });

const PLACE = '/suite/organizations/harbor-pier';

test('whatever is booked on a busy day shows: among the desks, in calendars and histories, and at the door', {
  tag: '@plain',
}, async ({ page, data, signIn }) => {
  const at = createLocalTimes('Europe/Berlin');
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

  // A history goes on for as long as there is room on the screen.
  await page.goto('/suite/account/room_bookings');
  await expect(page.getByText('Talk 34', { exact: true })).toBeInViewport();

  await page.goto(`${PLACE}/rooms/room-4`);
  await tapMenu(page, 'Room Display');
  await expect(page.getByText(/^Talk \d/)).toHaveCount(40);
});
