import { createIntl } from 'react-intl';
import { getPlanDateEnd, getPlanDateRenewal } from './planDates';

const intl = createIntl({ locale: 'en' });
const plan = { planPeriod: 'MONTH', planTimezoneId: 'Europe/Kyiv' };

test.each([
  // [now, next period, what it says]; Kyiv is two hours ahead in winter.
  ['2026-01-10T10:00Z', '2026-01-10T13:00Z', 'in 3 hours'],
  ['2026-01-09T22:30Z', '2026-01-10T21:20Z', 'in 23 hours'],
  ['2026-01-10T21:00Z', '2026-01-11T22:30Z', 'in 2 days'],
  ['2026-01-10T10:00Z', '2026-01-11T10:00Z', 'tomorrow'],
  ['2026-01-10T10:00Z', '2026-03-10T10:00Z', 'in 59 days'],
])('seen at %s, a plan that renews at %s renews %s', (now, planNextIntervalDateStart, text) => {
  const subscription = { ...plan, planNextIntervalDateStart };
  expect(getPlanDateRenewal({ intl, subscription, now: Date.parse(now) })).toBe(text);
});

test('a plan that has not begun shows when it will', () => {
  const subscription = { ...plan, planDateStart: '2026-01-12', planNextIntervalDateStart: '2026-02-12' };
  expect(getPlanDateRenewal({ intl, subscription, now: Date.parse('2026-01-10') })).toBe('in 2 days');
});

test('a plan that was assigned since the last full minute has begun', () => {
  const subscription = { ...plan, planDateStart: '2026-01-10T10:00:35Z', planNextIntervalDateStart: '2026-01-12' };
  expect(getPlanDateRenewal({ intl, subscription, now: Date.parse('2026-01-10T10:00Z') })).toBe('in 2 days');
});

test.each([
  ['2026-06-30T12:00Z', 'Jun 30'],
  // New Year has come to Kyiv, whatever the clocks say further west.
  ['2026-12-31T22:00Z', 'Jan 1, 2027'],
])('a plan that ends at %s ends on %s', (planDateEnd, text) => {
  const now = Date.parse('2026-01-10');
  expect(getPlanDateEnd({ intl, subscription: { ...plan, planDateEnd }, now })).toBe(text);
});
