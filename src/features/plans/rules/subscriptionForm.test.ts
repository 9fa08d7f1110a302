import type { Organization } from '@/data/records/organization';
import type { Plan } from '@/data/records/plan';
import type { Subscription } from '@/data/records/subscription';
import {
  applyDates,
  applyPlan,
  CUSTOM_PLAN,
  getDefaultEndDate,
  getPlanTitles,
  getSubscriptionToSave,
  getSubscriptionValues,
} from './subscriptionForm';

const timezoneId = 'America/New_York';
const now = Date.parse('2026-03-10T12:00:00Z');
const values = getSubscriptionValues({}, now);
const organization = { id: 'pier', timezoneId, currencyCode: 'EUR' } as Organization;
const toText = (timestamp: number | undefined) => timestamp && new Date(timestamp).toISOString();

const plan = {
  id: 'year',
  title: 'All Year',
  period: 'YEAR',
  price: 1200,
  credits: null,
  dayPasses: 3,
} as unknown as Plan;

test('copies the terms and the period of the selected plan, and keeps the terms for a custom plan', () => {
  const choose = (planRef: string, from = values) => ({
    ...from,
    ...applyPlan(planRef, { plans: [plan], subscription: {}, customPeriod: from.customPeriod }),
  });
  const chosen = choose(plan.id);
  expect(chosen).toMatchObject({ price: '1200', credits: '0', dayPasses: '3', planPeriod: 'YEAR' });
  expect(toText(getDefaultEndDate({}, chosen, timezoneId))).toBe('2027-03-10T04:59:00.000Z');
  expect(getSubscriptionToSave(chosen, { isNew: true, isOfCompany: false, organization })).not.toHaveProperty(
    'planPeriod',
  );

  // A custom plan keeps the terms, but not the period.
  const custom = choose(CUSTOM_PLAN, chosen);
  expect(getSubscriptionToSave(custom, { isNew: true, isOfCompany: true, organization })).toMatchObject({
    planRef: null,
    planPeriod: 'MONTH',
    planPrice: 1200,
    rooms: [],
  });
});

const own = { planPeriod: 'YEAR', planRef: 'year', planTitle: 'All Year', planPrice: 900, kisiGroupRef: 7 };
const old = { planRef: 'old', planTitle: 'Old Times', planPrice: 50 };
test.each<[string, object, string, Subscription]>([
  ['the current plan', { price: '900', kisiGroup: '7' }, 'year', own],
  [
    'the plan of the current period, which another plan replaces in the next one',
    { price: '900', kisiGroup: '3' },
    'year',
    { ...own, ...old, planIntervalTerms: own },
  ],
  [
    'the current plan after the location has deleted it',
    { planTitle: 'Old Times', price: '50', kisiGroup: '7' },
    'old',
    { ...own, ...old },
  ],
  ['the current custom plan', { price: '900' }, CUSTOM_PLAN, { ...own, planRef: null }],
  ['a different plan', { price: '1200', kisiGroup: '3' }, 'year', { ...own, ...old }],
])('selecting %s fills in %j', (_, expected, planRef, subscription) => {
  const choice = { plans: [{ ...plan, kisiGroupRef: 3 }], subscription, customPeriod: 'YEAR' as const };
  expect(applyPlan(planRef, choice)).toMatchObject({ planRef, ...expected });
});

test.each<[string, Subscription, string]>([
  ['was renamed', { ...own, planTitle: 'Whole Year' }, 'Whole Year'],
  [
    'is replaced by another plan in the next period',
    { ...own, ...old, planIntervalTerms: { planRef: 'year', planTitle: 'Whole Year' } },
    'Whole Year, Old Times',
  ],
  ['was deleted', { ...own, ...old }, 'All Year, Old Times'],
  ['has no title in the subscription', { ...own, planTitle: null }, 'All Year'],
])('lists the titles of all plans that can be selected for a subscription whose plan %s', (_, subscription, titles) => {
  expect([...getPlanTitles([plan], subscription).values()].join(', ')).toBe(titles);
});

test.each([
  [
    'keeps an end after the new start',
    { start: '2026-04-01T04:00:00Z', end: '2026-05-02T04:00:00Z' },
    '2026-05-02T04:00:00.000Z',
  ],
  [
    'replaces an end before the new start with the end of the first period',
    { start: '2026-04-01T04:00:00Z', end: '2026-03-20T04:00:00Z' },
    '2026-05-01T03:59:00.000Z',
  ],
  ['keeps a subscription without an end', { start: '2026-04-01T04:00:00Z' }, undefined],
])('changing the dates of a subscription %s', (_, { start, end }: { start: string; end?: string }, expected) => {
  const dates = { start: Date.parse(start), end: end ? Date.parse(end) : undefined };
  expect(toText(applyDates(dates, values, timezoneId).end)).toBe(expected);
});

test.each([
  [
    'current period',
    { planIntervalDateStart: '2026-03-01', planIntervalDateEnd: '2026-04-01T03:59Z' },
    '2026-04-01T03:59:00.000Z',
  ],
  ['first period', { planDateStart: '2026-05-01T04:00Z' }, '2026-06-01T03:59:00.000Z'],
])('the end date defaults to the end of the %s when renewal is turned off', (_, subscription, expected) => {
  expect(toText(getDefaultEndDate(subscription, values, timezoneId))).toBe(expected);
});

test('saves unchanged terms as they were', () => {
  const terms = {
    planPrice: 90,
    planCredits: 7,
    planDayPasses: 3,
    planDiscountRoomBooking: 10,
    planDiscountDeskBooking: 20,
    planDiscountEvent: 30,
    planDiscountService: 40,
    planDiscountCredits: 50,
    billRoomBookingEnabled: true,
    billDeskBookingEnabled: false,
    planDateStart: '2026-03-01T05:00:00.000Z',
    planDateEnd: '2026-09-01T04:00:00.000Z',
  };
  const saved = { isNew: false, isOfCompany: false, organization };
  expect(getSubscriptionToSave(getSubscriptionValues(terms, now), saved)).toMatchObject(terms);
});
