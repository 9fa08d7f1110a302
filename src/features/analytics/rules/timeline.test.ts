import { createIntl } from 'react-intl';
import { countDaysBetween, getDateObjectFromQuerystring, getDateQuerystring } from '@/data/dates/dates';
import { getTimelineIntervals, getTimelineWindow } from './timeline';

const intl = createIntl({ locale: 'en' });
const timezoneId = 'Asia/Seoul';
const timeline = getTimelineWindow(getDateObjectFromQuerystring('2024-03-15'));
const daysCount = countDaysBetween(timeline.timelineStartDate, timeline.timelineEndDate) + 1;

const at = (day: string) => `${day}T00:00:00.000+09:00`;

const read = (...holdings: [title: string, start?: string, end?: string][]) =>
  getTimelineIntervals({
    ...timeline,
    intl,
    timezoneId,
    companies: holdings.map(([title, start, end]) => ({
      id: title,
      title,
      subscription: start ? { startDate: at(start), endDate: end && at(end) } : undefined,
    })),
  }).map(({ firstDay, lastDay, title }) => [firstDay, lastDay, title]);

test('The timeline goes from the month before until the same month of the next year', () => {
  expect(Object.values(timeline).map(getDateQuerystring)).toEqual(['2024-02-01', '2025-03-31']);
  expect(daysCount).toBe(425);
  const inJanuary = getTimelineWindow(getDateObjectFromQuerystring('2024-01-31'));
  expect(Object.values(inJanuary).map(getDateQuerystring)).toEqual(['2023-12-01', '2025-01-31']);
});

test.each<[string, Parameters<typeof read>, ReturnType<typeof read>]>([
  ['nobody', [], []],
  ['a company without a subscription', [['Acme']], []],
  ['one that goes on at both ends', [['Acme', '2020-05-05']], [[-1, daysCount, 'Acme']]],
  ['one that is over when the timeline begins', [['Acme', '2020-05-05', '2024-01-20']], []],
  [
    'a free day between two',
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
    'a handover',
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
    'a second company that joins for some days',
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
    'a company that renews its subscription, the second time before the end',
    [
      ['Acme', '2024-02-08', '2024-02-20'],
      ['Acme', '2024-02-02', '2024-02-05'],
      ['Acme', '2024-02-05', '2024-02-10'],
    ],
    [[1, 18, 'Acme']],
  ],
])('%s', (_, holdings, intervals) => {
  expect(read(...holdings)).toEqual(intervals);
});
