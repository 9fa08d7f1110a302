import { createLocalTimes } from '../../server/data/localTimes';
import { expect, test } from './phoneJourney';

const at = createLocalTimes('Europe/Berlin');

test('a desk stands in the calendar of the phone for its whole day', async ({ start, system }) => {
  // Beyond the bookings of the sample data.
  const [day, dayAfter] = [12, 13].map((days) => at(days, 12).slice(0, 10));
  const link = `workspace://suite/organizations/harbor-pier/desks?date=${day}`;
  const phone = await start({ email: 'ben@example.com', device: { link } });
  await phone.tap('Window Row');
  await phone.tap('Book');
  await phone.tap('Book for free');
  await phone.tap('Add to calendar');

  const getEntry = () => JSON.parse(phone.log.find(({ kind }) => kind === 'calendar')?.text ?? '{}');
  await expect.poll(getEntry).toMatchObject({ title: 'Window Row', allDay: true });
  const { startDate, endDate } = getEntry();
  // Android ends what lasts all day at the next midnight, iOS on the last day.
  expect([startDate, endDate].map((date) => date.slice(0, 10))).toEqual([day, system === 'ios' ? day : dayAfter]);
  expect(phone.errors()).toEqual([]);
});
