import { addDays, addMonths, type DateObject } from '@/data/dates/dates';
import type { PlanPeriod } from '@/data/records/plan';

const periodLengths: Record<PlanPeriod, { days?: number; months?: number }> = {
  DAY: { days: 1 },
  WEEK: { days: 7 },
  MONTH: { months: 1 },
  THREE_MONTHS: { months: 3 },
  SIX_MONTHS: { months: 6 },
  YEAR: { months: 12 },
};

/** The server may use periods that this version of the app doesn't support. */
const getPeriodLength = (planPeriod: string) => periodLengths[planPeriod as PlanPeriod] ?? {};

export const isPeriodInMonths = (planPeriod: string) => getPeriodLength(planPeriod).months !== undefined;

/** Returns the length of a billing period in months, to compare the prices of plans. */
export function getMonths(planPeriod: string): number {
  const { days = 0, months = (days * 12) / 365 } = getPeriodLength(planPeriod);
  return months;
}

/** Adds a number of billing periods to a date. */
export function addPeriods<Day extends DateObject>(date: Day, planPeriod: string, count: number): Day {
  const { days, months } = getPeriodLength(planPeriod);
  if (days) return addDays(date, days * count);
  if (months) return addMonths(date, months * count);
  throw new Error('Unsupported plan period');
}
