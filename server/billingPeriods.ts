import { addDays, countDaysBetween, type DateObject } from '@/data/dates/dates';
import { MINUTE } from '@/data/dates/durations';
import { getDateFromDateObject, getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import type { Organization } from '@/data/records/organization';
import { MONTH } from '@/data/records/plan';
import { addPeriods, isCountedInMonths } from '@/features/plans/rules/addPeriods';

/** What the billing periods of a subscription follow from. */
export interface BillingCycle {
  start: number;
  /** Absent while it goes on until somebody ends it. */
  end?: number;
  planPeriod: string;
  timezoneId: string;
  billingCycleAnchor: Organization['billingCycleAnchor'];
}

export interface BillingPeriod {
  start: number;
  /** The last minute of its last day, unless the subscription ends before. */
  end: number;
  /** Where the next one starts; absent for the last. */
  next?: number;
  /** Of a full period. Less than 1 where it only leads to the first of a month, and where the subscription ends in it. */
  share: number;
}

/** The billing periods of a subscription, one after the other. */
export function* listBillingPeriods(cycle: BillingCycle): Generator<BillingPeriod, undefined> {
  const { end = Number.POSITIVE_INFINITY, start, timezoneId } = cycle;
  for (const { day, nextDay, fullDays } of listPeriodStarts(cycle)) {
    const next = getDateFromDateObject({ date: nextDay, timezoneId });
    const isLast = end <= next;
    // An end at midnight doesn't count the day that starts there.
    const lastDay = getDateObjectFromInTimezone({ date: Math.min(end, next) - 1, timezoneId });
    yield {
      start: Math.max(start, getDateFromDateObject({ date: day, timezoneId })),
      end: Math.min(end, next - MINUTE),
      next: isLast ? undefined : next,
      share: (countDaysBetween(day, lastDay) + 1) / fullDays,
    };
    if (isLast) return undefined;
  }
  return undefined;
}

function* listPeriodStarts({ billingCycleAnchor, planPeriod, start, timezoneId }: BillingCycle) {
  const startDay = getDateObjectFromInTimezone({ date: start, timezoneId });
  let firstDay: DateObject = startDay;
  if (billingCycleAnchor === 'day' && isCountedInMonths(planPeriod) && startDay.day > 1) {
    firstDay = addPeriods({ ...startDay, day: 1 }, MONTH, 1);
    yield {
      day: startDay,
      nextDay: firstDay,
      fullDays: countDaysBetween(addPeriods(firstDay, planPeriod, -1), firstDay),
    };
  }
  for (let count = 0; ; count += 1) {
    // Each is counted from the first: a month from the 31st may end sooner, but the one after it starts on a 31st again.
    const day = addPeriods(firstDay, planPeriod, count);
    const nextDay = addPeriods(firstDay, planPeriod, count + 1);
    yield { day, nextDay, fullDays: countDaysBetween(day, nextDay) };
  }
}

/** The period that runs at an instant, or the first if none does yet. Nothing after the last. */
export function findBillingPeriod(cycle: BillingCycle, now: number): BillingPeriod | undefined {
  for (const period of listBillingPeriods(cycle)) if (now < (period.next ?? period.end)) return period;
  return undefined;
}

/** What is left of a period without its days until an earlier end; nothing where it doesn't last longer. */
export function getRemainingPeriod(cycle: BillingCycle, period: BillingPeriod, end: number): BillingPeriod | undefined {
  const { timezoneId } = cycle;
  const part = end < period.end ? findBillingPeriod({ ...cycle, end }, period.start) : undefined;
  if (!part) return end < period.end ? period : undefined;
  const lastDay = getDateObjectFromInTimezone({ date: end - 1, timezoneId });
  const start = getDateFromDateObject({ date: addDays(lastDay, 1), timezoneId });
  return { ...period, start, share: period.share - part.share };
}
