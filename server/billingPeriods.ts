import { addDays, countDaysBetween, type DateObject } from '@/data/dates/dates';
import { MINUTE } from '@/data/dates/durations';
import { getDateFromDateObject, getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import type { Organization } from '@/data/records/organization';
import { MONTH } from '@/data/records/plan';
import { addPeriods, isPeriodInMonths } from '@/features/plans/rules/addPeriods';

/** The fields of a subscription that determine its billing periods. */
export interface BillingSchedule {
  start: number;
  /** Absent if the subscription is open-ended. */
  end?: number;
  planPeriod: string;
  timezoneId: string;
  billingCycleAnchor: Organization['billingCycleAnchor'];
}

export interface BillingPeriod {
  start: number;
  /** The last minute of the period's last day, or the end of the subscription if that is earlier. */
  end: number;
  /** Start of the next period. Absent in the last period. */
  next?: number;
  /**
   * Fraction of a full period. Less than 1 if a first period only lasts until the first of the month, or if the
   * subscription ends during the period.
   */
  share: number;
}

export function* listBillingPeriods(cycle: BillingSchedule): Generator<BillingPeriod, undefined> {
  const { end = Number.POSITIVE_INFINITY, start, timezoneId } = cycle;
  for (const { day, nextDay, fullDays } of listPeriodStarts(cycle)) {
    const next = getDateFromDateObject({ date: nextDay, timezoneId });
    const isLast = end <= next;
    // An end at midnight belongs to the day before.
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

function* listPeriodStarts({ billingCycleAnchor, planPeriod, start, timezoneId }: BillingSchedule) {
  const startDay = getDateObjectFromInTimezone({ date: start, timezoneId });
  let firstDay: DateObject = startDay;
  if (billingCycleAnchor === 'day' && isPeriodInMonths(planPeriod) && startDay.day > 1) {
    firstDay = addPeriods({ ...startDay, day: 1 }, MONTH, 1);
    yield {
      day: startDay,
      nextDay: firstDay,
      fullDays: countDaysBetween(addPeriods(firstDay, planPeriod, -1), firstDay),
    };
  }
  for (let count = 0; ; count += 1) {
    // Add all periods to the first day. Otherwise, a subscription that starts on January 31 would move to the 28th in
    // February and stay there.
    const day = addPeriods(firstDay, planPeriod, count);
    const nextDay = addPeriods(firstDay, planPeriod, count + 1);
    yield { day, nextDay, fullDays: countDaysBetween(day, nextDay) };
  }
}

/** Returns the current billing period, or the first one if the subscription hasn't started. Undefined after its end. */
export function findBillingPeriod(cycle: BillingSchedule, now: number): BillingPeriod | undefined {
  for (const period of listBillingPeriods(cycle)) if (now < (period.next ?? period.end)) return period;
  return undefined;
}

/** Returns the part of a period after `end`, with its share of the price. Undefined if the period ends before that. */
export function getPeriodPartAfter(
  cycle: BillingSchedule,
  period: BillingPeriod,
  end: number,
): BillingPeriod | undefined {
  const { timezoneId } = cycle;
  const part = end < period.end ? findBillingPeriod({ ...cycle, end }, period.start) : undefined;
  if (!part) return end < period.end ? period : undefined;
  const lastDay = getDateObjectFromInTimezone({ date: end - 1, timezoneId });
  const start = getDateFromDateObject({ date: addDays(lastDay, 1), timezoneId });
  return { ...period, start, share: period.share - part.share };
}
