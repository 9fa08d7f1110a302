import { createIntl } from 'react-intl';
import {
  balances,
  getDefaultChargeAmount,
  getExpiryLabel,
  getExpiryNotice,
  getPermanentCredits,
  hasStartedSubscription,
} from './balances';

const intl = createIntl({ locale: 'en' });
const now = Date.parse('2026-03-10T12:00:00Z');
const lapsing = { creditsBalanceExpiring: 4, planIntervalDateEnd: '2026-03-12T11:00:00Z', planTimezoneId: 'UTC' };

test.each([
  [25, '10', balances.credits],
  [4.5, '4.5', balances.credits],
  [getPermanentCredits({ creditsBalance: 12.3, creditsBalanceExpiring: 10 }), '2.3', balances.credits],
  [-5, '0', balances.credits],
  [undefined, '10', balances.credits],
  [3, '1', balances.day_passes],
  [0.5, '0.5', balances.day_passes],
])('with a balance of %s, the default amount to charge is %s', (available, text, balance) => {
  expect(getDefaultChargeAmount(balance, available)).toBe(text);
});

test.each([
  ['expires in two days', lapsing, 'Expire in 2 days.', /^4 ☆ expire on Mar 12, 2026/],
  ['has expired', { ...lapsing, planIntervalDateEnd: '2026-03-08T12:00:00Z' }, undefined, /^4 ☆ expire on Mar 8/],
  ['does not expire', { ...lapsing, creditsBalanceExpiring: 0 }, undefined, undefined],
  ['has no expiry date', { creditsBalanceExpiring: 4 }, undefined, undefined],
])('describes the expiry of a balance that %s', (_, holder, notice, label) => {
  expect(getExpiryNotice(intl, balances.credits, holder, now)).toBe(notice);
  const own = getExpiryLabel(intl, balances.credits, holder);
  if (label) expect(own).toMatch(label);
  else expect(own).toBeUndefined();
});

test.each([
  { planPeriod: 'MONTH' },
  // `useClock` returns the last full minute, so this subscription has started.
  { planPeriod: 'MONTH', planDateStart: '2026-03-10T12:00:59Z' },
])('detects that a subscription has started: %j', (holder) => {
  expect(hasStartedSubscription(holder, now)).toBe(true);
});

test.each([{}, { planPeriod: 'MONTH', planDateStart: '2026-03-11T00:00:00Z' }])(
  'detects that no subscription has started yet: %j',
  (holder) => {
    expect(hasStartedSubscription(holder, now)).toBe(false);
  },
);
