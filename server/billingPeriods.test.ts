/** @jest-environment node */
import { type BillingCycle, listBillingPeriods } from './billingPeriods';

const berlin = { planPeriod: 'MONTH', timezoneId: 'Europe/Berlin', billingCycleAnchor: 'any' } as const;
const anchored = { ...berlin, billingCycleAnchor: 'day' } as const;

const list = (
  start: string,
  { end, ...cycle }: Omit<BillingCycle, 'start' | 'end'> & { end?: string },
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
    'start on a 31st, also after a shorter month and when the clocks change',
    '2026-01-31T10:30:00Z',
    berlin,
    [
      ['2026-01-31T10:30', '2026-02-27T22:59', 1],
      ['2026-02-27T23:00', '2026-03-30T21:59', 1],
      ['2026-03-30T22:00', '2026-04-29T21:59', 1],
    ],
  ],
  [
    'come back to the 29th of February',
    '2028-02-28T23:00:00Z',
    { ...berlin, planPeriod: 'YEAR' },
    [
      ['2028-02-28T23:00', '2029-02-27T22:59', 1],
      ['2029-02-27T23:00', '2030-02-27T22:59', 1],
    ],
  ],
  [
    'follow a first part that leads to the first of a month',
    '2026-03-10T23:00:00Z',
    anchored,
    [
      ['2026-03-10T23:00', '2026-03-31T21:59', 0.6774],
      ['2026-03-31T22:00', '2026-04-30T21:59', 1],
    ],
  ],
  [
    'need no such part from the first on',
    '2026-02-28T23:00:00Z',
    anchored,
    [['2026-02-28T23:00', '2026-03-31T21:59', 1]],
  ],
  [
    'of a week know no months',
    '2026-03-10T23:00:00Z',
    { ...anchored, planPeriod: 'WEEK' },
    [['2026-03-10T23:00', '2026-03-17T22:59', 1]],
  ],
  [
    'end with the subscription, the last one with a share',
    '2026-02-28T23:00:00Z',
    { ...berlin, end: '2026-04-10T22:00:00Z' },
    [['2026-02-28T23:00', '2026-03-31T21:59', 1], ['2026-03-31T22:00', '2026-04-10T22:00', 0.3333], undefined],
  ],
  [
    'are whole when a subscription ends in the last minute of one',
    '2026-02-28T23:00:00Z',
    { ...berlin, end: '2026-03-31T21:59:00Z' },
    [['2026-02-28T23:00', '2026-03-31T21:59', 1], undefined],
  ],
])('billing periods %s', (_, start, cycle, periods) => {
  expect(list(start, cycle, periods.length)).toEqual(periods);
});
