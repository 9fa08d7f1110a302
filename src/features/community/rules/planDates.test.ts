import { createIntl } from 'react-intl';
import { getPlanDateEnd, getPlanDateRenewal } from './planDates';

const intl = createIntl({ locale: 'en' });
const plan = { planPeriod: 'MONTH', planTimezoneId: 'Europe/Kyiv' };

test.each([
  // Columns: now, start of the next billing period, expected text. Kyiv is two hours ahead of UTC in winter.
  ['2026-01-10T10:00Z', '2026-01-10T13:00Z', 'in 3 hours'],
  ['2026-01-09T22:30Z', '2026-01-10T21:20Z', 'in 23 hours'],
  ['2026-01-10T21:00Z', '2026-01-11T22:30Z', 'in 2 days'],
  ['2026-01-10T10:00Z', '2026-01-11T10:00Z', 'tomorrow'],
  ['2026-01-10T10:00Z', '2026-03-10T10:00Z', 'in 59 days'],
])('at %s, formats the renewal date %s as "%s"', (now, planNextIntervalDateStart, text) => {
  const subscription = { ...plan, planNextIntervalDateStart };
  expect(getPlanDateRenewal({ intl, subscription, now: Date.parse(now) })).toBe(text);
});

test('shows the start date of a subscription that has not started yet', () => {
  const subscription = { ...plan, planDateStart: '2026-01-12', planNextIntervalDateStart: '2026-02-12' };
  expect(getPlanDateRenewal({ intl, subscription, now: Date.parse('2026-01-10') })).toBe('in 2 days');
});

test('shows the renewal date of a subscription that has started within the current minute', () => {
  const subscription = { ...plan, planDateStart: '2026-01-10T10:00:35Z', planNextIntervalDateStart: '2026-01-12' };
  expect(getPlanDateRenewal({ intl, subscription, now: Date.parse('2026-01-10T10:00Z') })).toBe('in 2 days');
});

test.each([
  ['2026-06-30T12:00Z', 'Jun 30'],
  // The new year has already begun in Kyiv.
  ['2026-12-31T22:00Z', 'Jan 1, 2027'],
])('formats the end date %s as "%s"', (planDateEnd, text) => {
  const now = Date.parse('2026-01-10');
  expect(getPlanDateEnd({ intl, subscription: { ...plan, planDateEnd }, now })).toBe(text);
});
