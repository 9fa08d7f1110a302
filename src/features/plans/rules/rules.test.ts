import { createIntl } from 'react-intl';
import { formatSubscriptionDate } from '@/data/money/subscriptionDates';
import { DESK_TYPE_HOT_DESK, DESK_TYPE_OFFICE, type Desk } from '@/data/records/desk';
import type { Organization } from '@/data/records/organization';
import type { Plan } from '@/data/records/plan';
import type { Subscription } from '@/data/records/subscription';
import { formatCurrentAndNextTerm } from './formatCurrentAndNextTerm';
import { getPlanTotal } from './getPlanTotal';
import { getUnassignedOfficesWarning } from './getUnassignedOfficesWarning';
import { getProratedGrantsSentence } from './planCheckoutTexts';
import { getPlanValues, getSignUpUnavailableReason } from './planForm';
import { getPlanTitle, getSubscriptionPrice, getSubscriptionRenewDescription } from './planTexts';
import { getSubscriptionPeriodEndDate } from './subscriptionEnd';

const intl = createIntl({ locale: 'en' });

test.each([
  ['DAY', '2026-02-28T22:00:45Z', '2026-03-01T21:59:45.000Z'],
  ['MONTH', '2026-02-28T22:00:00Z', '2026-03-31T20:59:00.000Z'],
  ['MONTH', '2028-01-31T12:23:00Z', '2028-02-28T21:59:00.000Z'],
  ['YEAR', '2028-02-29T12:00:00Z', '2029-02-27T21:59:00.000Z'],
])('a billing period of one %s from %s ends at %s, which is 23:59 in Kyiv', (planPeriod, start, end) => {
  const msec = getSubscriptionPeriodEndDate({
    dateStartMsec: Date.parse(start),
    planPeriod,
    timezoneId: 'Europe/Kyiv',
  });
  expect(new Date(msec).toISOString()).toBe(end);
});

const textChange = 'Changes will apply on the next renewal date.';
const addon = { id: 'a', title: 'Locker', amount: 2.5 };
const altCurrency = { currencyCode: 'USD', exchangeRate: 1.1 };

test.each([
  ['12.5', { planAddons: [addon] }, 'The total price is €15.00'],
  ['12.5', { planAddons: [addon], taxEnabled: true, taxRate: 19 }, 'The total price is €15.00 (excl. 19% tax)'],
  ['10', { planAddons: [addon], textChange }, `The total price is €12.50 ${textChange}`],
  ['10', { textChange }, textChange],
  ['10', {}, undefined],
  ['ten', { planAddons: [addon], textChange }, undefined],
  ['ten', { altCurrency }, expect.stringMatching(/^Amounts are .* Exchange rate: 1.1 USD\/EUR.$/)],
  ['10', { altCurrency, isNeverInvoiced: true }, expect.stringMatching(/^Nothing will be invoiced/)],
  ['10', { altCurrency, textChange }, expect.stringMatching(/^Changes will .*\nAmounts are/)],
])('returns the text below the price field for the price "%s" with %j', (planPrice, typed, text) => {
  expect(getPlanTotal({ currencyCode: 'EUR', intl, planAddons: [], planPrice, ...typed })).toEqual(text);
});

test.each([
  ['has no changes', {}, '40'],
  ['renews with different credits', { planIntervalTerms: { planCredits: 10 } }, '10 (starting Apr 1, 2026: 40)'],
  ['renews with the same credits', { planIntervalTerms: { planCredits: 40 } }, '40'],
  ['ends before its changes apply', { planIntervalTerms: { planCredits: 10 }, planNextIntervalDateStart: null }, '10'],
  ['has a prorated first period', { planIntervalCredits: 4 }, '4 (starting Apr 1, 2026: 40)'],
  ['ends with a prorated period', { planIntervalCredits: 4, planNextIntervalDateStart: null }, '4'],
])('formats the credits of a subscription that %s', (_, fields, text) => {
  const subscription = { planCredits: 40, planNextIntervalDateStart: '2026-04-01T12:00Z', ...fields } as Subscription;
  expect(formatCurrentAndNextTerm(intl, subscription, ({ planCredits }) => String(planCredits))).toBe(text);
});

test.each([
  ['credits and day passes', {}, { credits: 2, dayPasses: 1 }, 'The first period includes 2 ☆ and 1 day pass.'],
  [
    'credits that the location does not use',
    { creditsEnabled: false },
    { credits: 2, dayPasses: 0 },
    'The first period includes 0 day passes.',
  ],
  ['unknown amounts', {}, {}, undefined],
])('describes the prorated first period of a plan with %s', (_, settings, grants, text) => {
  const organization = { creditsEnabled: true, dayPassesEnabled: true, ...settings };
  const plan = { credits: 20, dayPasses: 3 };
  expect(getProratedGrantsSentence({ grants, intl, organization, plan })).toBe(text);
});

test.each([
  ['nothing changes', {}, undefined],
  [
    'an office is removed',
    {
      desks: [
        { id: 'cabin', title: 'Cabin' },
        { id: 'window', title: 'Window' },
      ],
    },
    'Crow’s Nest',
  ],
  [
    'a hot desk is removed',
    {
      desks: [
        { id: 'nest', title: 'Crow’s Nest' },
        { id: 'cabin', title: 'Cabin' },
      ],
    },
    undefined,
  ],
  ['the subscription ends earlier', { end: 20 }, 'Crow’s Nest and Cabin'],
  ['the subscription starts later', { start: 15 }, 'Crow’s Nest and Cabin'],
  ['the subscription gets longer', { end: 40, start: 5 }, undefined],
])('warns only about offices that a company loses when %s', (_, changes, offices) => {
  const desks = ['Crow’s Nest', 'Cabin', 'Window'].map((title) => ({
    id: title.toLowerCase().replace('crow’s ', ''),
    title,
    type: title === 'Window' ? DESK_TYPE_HOT_DESK : DESK_TYPE_OFFICE,
  }));
  const before = { desks, start: 10, end: 30 };
  const warning = getUnassignedOfficesWarning({
    intl,
    desks: desks as Desk[],
    before,
    after: { ...before, ...changes },
  });
  expect(warning).toEqual(offices && `Members of the company may lose their upcoming bookings in ${offices}.`);
});

test.each([
  ['invoicing is disabled', {}, true],
  ['no payment gateway is enabled', { chargeCardEnabled: true }, false],
])('explains that users cannot sign up for a plan because %s', (reason, organization, isPayable) => {
  expect(getSignUpUnavailableReason(intl, organization as Organization, isPayable)).toContain(reason);
});

test('sign-up is initially on for a new plan, but not for an existing one without that field', () => {
  expect(getPlanValues().selfSignupEnabled).toBe(true);
  expect(getPlanValues({ id: 'flex' } as Plan).selfSignupEnabled).toBe(false);
});

test('shows no explanation when users can sign up for a plan', () => {
  expect(getSignUpUnavailableReason(intl, { chargeCardEnabled: true } as Organization, true)).toBeUndefined();
});

test('describes the price, title and renewal of a subscription', () => {
  const organization = { creditsEnabled: false, currencyCode: 'EUR', dayPassesEnabled: true };
  // The changes never apply, because the subscription ends with the current period.
  const planIntervalTerms = { planWithAddonsPrice: 50, planCredits: 5, planDayPasses: 3 };
  const changed = { planWithAddonsPrice: 80, planDayPasses: 4, planIntervalTerms } as Subscription;
  expect(getSubscriptionPrice(changed, { intl, organization })).toBe('€50.00, +3 day passes');
  expect(getPlanTitle(intl, '  ')).toBe('No Name');
  const ending = { intl, planPeriod: 'MONTH', planDateEnd: '2026-03-31T20:59Z', planTimezoneId: 'Asia/Tokyo' };
  expect(getSubscriptionRenewDescription(ending)).toBe('Until Apr 1, 2026.');
  expect(getSubscriptionRenewDescription({ ...ending, planNextIntervalDateStart: '2026-03-01' })).toBe(
    'Renews every month until Apr 1, 2026.',
  );
});

test.each([
  ['2026-03-10T12:00:59Z', undefined],
  ['2026-03-10T12:01:01Z', 'Starts Mar 10, 2026'],
])('shows the start of a subscription only if it is at least a minute away: %s', (planDateStart, text) => {
  const subscription = { planDateStart, planTimezoneId: 'UTC' };
  expect(formatSubscriptionDate({ intl, now: Date.parse('2026-03-10T12:00:00Z'), subscription })).toBe(text);
});
