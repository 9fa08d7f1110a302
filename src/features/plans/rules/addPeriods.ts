import { addDays, addMonths, type DateObject } from '@/data/helpers/dates';
import { DAY, MONTH, type PlanPeriod, SIX_MONTHS, THREE_MONTHS, WEEK, YEAR } from '@/data/records/plan';

const days: { [Period in PlanPeriod]?: number } = { [DAY]: 1, [WEEK]: 7 };
const months: { [Period in PlanPeriod]?: number } = { [MONTH]: 1, [THREE_MONTHS]: 3, [SIX_MONTHS]: 6, [YEAR]: 12 };

export const isCountedInMonths = (planPeriod: string) => planPeriod in months;

/** How many months a billing period has, for comparing what plans cost. */
export const getMonths = (planPeriod: string) =>
  months[planPeriod as PlanPeriod] ?? ((days[planPeriod as PlanPeriod] ?? 0) * 12) / 365;

/** The day so many billing periods later. */
export function addPeriods<Day extends DateObject>(date: Day, planPeriod: string, count: number): Day {
  const [dayCount, monthCount] = [days[planPeriod as PlanPeriod], months[planPeriod as PlanPeriod]];
  if (dayCount) return addDays(date, dayCount * count);
  if (monthCount) return addMonths(date, monthCount * count);
  throw new Error('Unsupported plan period');
}
