import { createIntl } from 'react-intl';
import { countDaysBetween, getDateObjectFromQuerystring, getDateQuerystring } from '@/data/dates/dates';
import { getTimelineIntervals, getTimelineWindow } from './timeline';

const intl = createIntl({ locale: 'en' });
const timezoneId = 'Asia/Seoul';
const timeline = getTimelineWindow(getDateObjectFromQuerystring('2024-03-15'));
const daysCount = countDaysBetween(timeline.timelineStartDate, timeline.timelineEndDate) + 1;

const at = (day: string) => `${day}T00:00:00.000+09:00`;

const read = (...assignments: [title: string, start?: string, end?: string][]) =>
  getTimelineIntervals({
    ...timeline,
    intl,
    timezoneId,
    companies: assignments.map(([title, start, end]) => ({
      id: title,
      title,
      subscription: start ? { startDate: at(start), endDate: end && at(end) } : undefined,
    })),
  }).map(({ firstDay, lastDay, title }) => [firstDay, lastDay, title]);

test('starts the timeline in the previous month, and ends it in the same month of the next year', () => {
  expect(Object.values(timeline).map(getDateQuerystring)).toEqual(['2024-02-01', '2025-03-31']);
  expect(daysCount).toBe(425);
  const inJanuary = getTimelineWindow(getDateObjectFromQuerystring('2024-01-31'));
  expect(Object.values(inJanuary).map(getDateQuerystring)).toEqual(['2023-12-01', '2025-01-31']);
});

test.each<[string, Parameters<typeof read>, ReturnType<typeof read>]>([
  ['no companies', [], []],
  ['a company without a subscription', [['Acme']], []],
  ['a company that stays beyond both ends of the timeline', [['Acme', '2020-05-05']], [[-1, daysCount, 'Acme']]],
  ['a company that leaves before the timeline starts', [['Acme', '2020-05-05', '2024-01-20']], []],
  [
    'two companies with a free day in between',
    [
      ['Acme', '2024-02-02', '2024-02-05'],
      ['Bell', '2024-02-06', '2024-02-08'],
    ],
    [
      [1, 3, 'Acme'],
      [5, 6, 'Bell'],
    ],
  ],
  [
    'two companies without a free day in between',
    [
      ['Acme', '2024-02-02', '2024-02-05'],
      ['Bell', '2024-02-05', '2024-02-08'],
    ],
    [
      [1, 3, 'Acme'],
      [4, 6, 'Bell'],
    ],
  ],
  [
    'a company that joins another one for some days',
    [
      ['Bell', '2024-02-02', '2024-02-10'],
      ['Acme', '2024-02-04', '2024-02-06'],
    ],
    [
      [1, 2, 'Bell'],
      [3, 4, 'Acme and Bell'],
      [5, 8, 'Bell'],
    ],
  ],
  [
    'a company that renews its subscription twice, once before it ends',
    [
      ['Acme', '2024-02-08', '2024-02-20'],
      ['Acme', '2024-02-02', '2024-02-05'],
      ['Acme', '2024-02-05', '2024-02-10'],
    ],
    [[1, 18, 'Acme']],
  ],
])('returns the periods in which a room is assigned to %s', (_, assignments, intervals) => {
  expect(read(...assignments)).toEqual(intervals);
});
