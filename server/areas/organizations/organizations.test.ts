/** @jest-environment node */
import { getDateTimeObjectInTimezone } from '@/data/dates/timeZones';
import { startTestServer } from '../../testClient';

test('adds upcoming subscription charges to drafts only if the location has enabled invoices', async () => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const countForetold = async (chargeCardEnabled: boolean) => {
    await anna('PATCH', '/organizations/v1.3/harbor-pier', { organization: { chargeCardEnabled } });
    return server.data.bills.filter(({ upcomingItems }) => upcomingItems.length > 0).length;
  };
  expect(await countForetold(false)).toBe(0);
  expect(await countForetold(true)).toBeGreaterThan(1);
});

test("keeps the local time of upcoming records when a location changes its time zone, and doesn't change past records", async () => {
  const server = await startTestServer();
  const { data } = server;
  const anna = await server.signIn('anna@example.com');
  const list = () => [
    ...data.roomBookings.map(({ organizationRef, dateStart, dateEnd }) => [organizationRef, dateStart, dateEnd]),
    ...data.deskBookings.map(({ organizationRef, startDate, endDate }) => [organizationRef, startDate, endDate]),
    ...data.events.map(({ organizationRef, startDate, endDate }) => [organizationRef, startDate, endDate]),
    ...data.visits.map(({ organizationRef, date }) => [organizationRef, date, date]),
  ];
  const read = (date = '', timezoneId = '') => getDateTimeObjectInTimezone({ date, timezoneId });
  const before = list();

  await anna('PATCH', '/organizations/v1.3/harbor-pier', { organization: { timezoneId: 'America/New_York' } });
  const moved = list().filter(([organizationRef, start, end], index) => {
    const [, startBefore, endBefore = ''] = before[index] ?? [];
    if (start === startBefore) return false;
    expect([organizationRef, Date.parse(endBefore) > Date.now()]).toEqual(['harbor-pier', true]);
    expect([read(start, 'America/New_York'), read(end, 'America/New_York')]).toEqual([
      read(startBefore, 'Europe/Berlin'),
      read(endBefore, 'Europe/Berlin'),
    ]);
    return true;
  });
  expect(moved.length).toBeGreaterThan(20);
});
