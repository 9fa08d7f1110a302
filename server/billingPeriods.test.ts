/** @jest-environment node */
import { type BillingSchedule, listBillingPeriods } from './billingPeriods';

const berlin = { planPeriod: 'MONTH', timezoneId: 'Europe/Berlin', billingCycleAnchor: 'any' } as const;
const anchored = { ...berlin, billingCycleAnchor: 'day' } as const;

const list = (
  start: string,
  { end, ...cycle }: Omit<BillingSchedule, 'start' | 'end'> & { end?: string },
  count: number,
) => {
  const periods = listBillingPeriods({ ...cycle, start: Date.parse(start), end: end ? Date.parse(end) : undefined });
  const toText = (timestamp: number | undefined) => timestamp && new Date(timestamp).toISOString().slice(0, 16);
  return Array.from({ length: count }, () => periods.next().value).map(
    (period) => period && [toText(period.start), toText(period.end), Number(period.share.toFixed(4))],
  );
};

test.each([
  [
    'that starts on the 31st, across shorter months and a change to daylight saving time',
    '2026-01-31T10:30:00Z',
    berlin,
    [
      ['2026-01-31T10:30', '2026-02-27T22:59', 1],
      ['2026-02-27T23:00', '2026-03-30T21:59', 1],
      ['2026-03-30T22:00', '2026-04-29T21:59', 1],
    ],
  ],
  [
    'that starts on February 29 and is billed yearly',
    '2028-02-28T23:00:00Z',
    { ...berlin, planPeriod: 'YEAR' },
    [
      ['2028-02-28T23:00', '2029-02-27T22:59', 1],
      ['2029-02-27T23:00', '2030-02-27T22:59', 1],
    ],
  ],
  [
    'that starts in the middle of a month, if later periods start on the first',
    '2026-03-10T23:00:00Z',
    anchored,
    [
      ['2026-03-10T23:00', '2026-03-31T21:59', 0.6774],
      ['2026-03-31T22:00', '2026-04-30T21:59', 1],
    ],
  ],
  [
    'that starts on the first of a month, if later periods start on the first',
    '2026-02-28T23:00:00Z',
    anchored,
    [['2026-02-28T23:00', '2026-03-31T21:59', 1]],
  ],
  [
    'that is billed weekly',
    '2026-03-10T23:00:00Z',
    { ...anchored, planPeriod: 'WEEK' },
    [['2026-03-10T23:00', '2026-03-17T22:59', 1]],
  ],
  [
    'that ends during a period',
    '2026-02-28T23:00:00Z',
    { ...berlin, end: '2026-04-10T22:00:00Z' },
    [['2026-02-28T23:00', '2026-03-31T21:59', 1], ['2026-03-31T22:00', '2026-04-10T22:00', 0.3333], undefined],
  ],
  [
    'that ends in the last minute of a period',
    '2026-02-28T23:00:00Z',
    { ...berlin, end: '2026-03-31T21:59:00Z' },
    [['2026-02-28T23:00', '2026-03-31T21:59', 1], undefined],
  ],
])('lists the billing periods of a subscription %s', (_, start, cycle, periods) => {
  expect(list(start, cycle, periods.length)).toEqual(periods);
});
