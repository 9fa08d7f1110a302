import { expect, test } from './journey';

// 00:30 on May 19 at the location, but still the afternoon of May 18 on the device.
test.use({ timezoneId: 'America/Los_Angeles', startTime: '2027-05-19T00:30:00+02:00' });

const days = [
  { name: 'a day with 24 hours', weekday: 'WEDNESDAY', date: '2027-05-19', start: '2027-05-19T09:00:00+02:00' },
  { name: 'a day with 23 hours', weekday: 'SUNDAY', date: '2027-03-28', start: '2027-03-28T09:00:00+02:00' },
  { name: 'a day with 25 hours', weekday: 'SUNDAY', date: '2027-10-31', start: '2027-10-31T09:00:00+01:00' },
];

test('a guest sees room calendars in the time zone of the location, with bookings next to the right hours', async ({
  page,
  data,
}) => {
  const location = data.organizations.find(({ id }) => id === 'harbor-pier');
  const room = data.rooms.find(({ title }) => title === 'Lighthouse');
  const [booking] = data.roomBookings;
  if (!location || !room || !booking) throw new Error('The sample data lacks the room.');
  const openAllDay = { roomBookingFromTime: '0:0:00', roomBookingUntilTime: '24:0:00' };
  Object.assign(location, openAllDay, { roomsVisibilityType: 'public' });
  for (const each of data.rooms) each.visibilityType = 'public';
  data.roomBookings = days.map(({ start }, index) => ({
    ...booking,
    id: `booking-${index}`,
    roomRef: room.id,
    dateStart: new Date(start).toISOString(),
    dateEnd: new Date(Date.parse(start) + 3_600_000).toISOString(),
  }));

  await test.step('the calendar opens on the current day of the location, and "Today" returns to it', async () => {
    const today = page.getByRole('button', { name: 'May 19, 2027' });
    await page.goto('/suite/organizations/harbor-pier/rooms');
    await expect(today).toBeVisible();
    await page.goto('/suite/organizations/harbor-pier/rooms?date=2027-05-21');
    await page.getByRole('button', { name: 'Today' }).tap();
    await expect(today).toBeVisible();
  });

  for (const { name, date, weekday } of days)
    for (const [path, title] of [
      ['rooms', room.title],
      [`rooms/${room.id}`, weekday],
    ] as const)
      await test.step(`a booking on ${name} lines up with its hour and column in ${path}`, async () => {
        await page.goto(`/suite/organizations/harbor-pier/${path}?date=${date}`);
        const block = page.getByRole('button', { name: '9:00 AM – 10:00 AM' });
        await block.scrollIntoViewIfNeeded();
        const parts = [
          block,
          page.getByText('9:00 AM', { exact: true }),
          page.getByText(title, { exact: true }).last(),
        ];
        const [booked, hour, column] = await Promise.all(parts.map((part) => part.boundingBox()));
        if (!booked || !hour || !column) throw new Error('Something is out of sight.');
        const middleOfText = hour.y + hour.height - 8;
        expect(Math.abs(middleOfText - booked.y)).toBeLessThanOrEqual(1);
        expect(column.x).toBeGreaterThanOrEqual(booked.x - 1);
        expect(column.x + column.width).toBeLessThanOrEqual(booked.x + booked.width + 9);
      });
});
