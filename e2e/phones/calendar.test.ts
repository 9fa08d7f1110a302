import { createLocalDateGetter } from '../../server/data/sampleDates';
import { expect, test } from './phoneJourney';

const at = createLocalDateGetter('Europe/Berlin');

test("a member adds a desk booking to the phone's calendar as an all-day event", async ({ start, platform }) => {
  // Two days without bookings in the sample data.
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
  // All-day events end at the next midnight on Android, but on their last day on iOS.
  expect([startDate, endDate].map((date) => date.slice(0, 10))).toEqual([day, platform === 'ios' ? day : dayAfter]);
  expect(phone.errors()).toEqual([]);
});
