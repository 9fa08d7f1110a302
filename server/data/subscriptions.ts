/*
 * Provides plan fields and subscription dates for sample subscribers. Both date functions compute
 * from the current day in Berlin, so the results stay relative to now, and each call creates a new
 * `subscriptionRef`.
 */
import { addDays, addMonths, subtractDays } from '@/data/dates/dates';
import { getDateObjectFromInTimezone, getDateStartInTimezone } from '@/data/dates/timeZones';
import { createPlanGoodsFields } from '@/data/records/goods';
import { MONTH } from '@/data/records/plan';
import { findBillingPeriod } from '../billingPeriods';
import { createId } from '../secrets';

/** Lets the subscriber pay for everything by invoice. */
export const payByInvoiceFields = createPlanGoodsFields((goods) => [`bill${goods}Enabled`, true]);

/** The plan of members who subscribe without a company. */
export const flexPlan = {
  planRef: 'plan-flex',
  planTitle: 'Flex',
  planPrice: 120,
  planWithAddonsPrice: 120,
  planCredits: 10,
  planDayPasses: 3,
};

/** Dates of a subscription that starts in 9 days. */
export function createUpcomingSubscriptionDates() {
  const timezoneId = 'Europe/Berlin';
  const today = getDateObjectFromInTimezone({ date: Date.now(), timezoneId });
  // Nine days are added to the calendar date before it is converted, so the plan starts at the
  // beginning of a local day even across a clock change.
  const planDateStart = new Date(getDateStartInTimezone({ dateObject: addDays(today, 9), timezoneId })).toISOString();
  // No current interval is set, because the first one is still to come; the next interval starts
  // with the plan itself.
  return {
    subscriptionRef: createId(),
    billingCycleAnchor: 'any' as const,
    planPeriod: MONTH,
    planTimezoneId: timezoneId,
    planDateStart,
    planNextIntervalDateStart: planDateStart,
  };
}

/** Dates of a monthly subscription in the middle of its fourth period. */
export function createRunningSubscriptionDates() {
  const timezoneId = 'Europe/Berlin';
  const halfAMonthAgo = subtractDays(getDateObjectFromInTimezone({ date: Date.now(), timezoneId }), 16);
  // The day is capped at 28 so that it exists in every month. On 15 June, 16 days back is 30 May,
  // which becomes 28 May and then 28 February; the fourth period then runs from 28 May.
  const dateObject = addMonths({ ...halfAMonthAgo, day: Math.min(halfAMonthAgo.day, 28) }, -3);
  const start = getDateStartInTimezone({ dateObject, timezoneId });
  const billingCycleAnchor = 'any' as const;
  const period = findBillingPeriod({ start, planPeriod: MONTH, timezoneId, billingCycleAnchor }, Date.now());
  // The default turns a missing period into the date of timestamp 0, where `toISOString` would
  // otherwise throw a RangeError.
  const toText = (timestamp = 0) => new Date(timestamp).toISOString();
  return {
    subscriptionRef: createId(),
    billingCycleAnchor,
    planPeriod: MONTH,
    planTimezoneId: timezoneId,
    planDateStart: toText(start),
    planIntervalDateStart: toText(period?.start),
    planIntervalDateEnd: toText(period?.end),
    planNextIntervalDateStart: toText(period?.next),
  };
}
