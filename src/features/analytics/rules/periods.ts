import type { IntlShape } from 'react-intl';
import {
  countDaysBetween,
  type DateObject,
  getDateObjectFromQuerystring,
  getDateQuerystring,
  getUtcFromDateObject,
  subtractDays,
  subtractMonths,
} from '@/data/dates/dates';
import { getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import { getWeekdayLocalized } from '@/data/dates/weekdays';
import { roundSum } from '@/data/money/prices';
import type { Organization } from '@/data/records/organization';
import type { DailySeries } from '@/data/records/statistics';

export const PERIOD_7_DAYS = '7days';
export const PERIOD_28_DAYS = '28days';
export const PERIOD_26_WEEKS = '26weeks';
export const PERIOD_12_MONTHS = '12months';

export type Period = typeof PERIOD_7_DAYS | typeof PERIOD_28_DAYS | typeof PERIOD_26_WEEKS | typeof PERIOD_12_MONTHS;

/** A series of a stacked chart. It has no name if it is the only one. */
export interface ChartStack<Value = ChartPoint> {
  name?: string;
  values: Value[];
}

export interface ChartPoint {
  /** Key of the tick. */
  x: string;
  value: number;
}

export interface ChartData {
  /** Keys of the ticks, oldest first. Each stack has a point for every tick, in the same order. */
  axisXTickValues: string[];
  axisXTickFormat: (key: string) => string;
  stacks: ChartStack[];
}

interface PeriodTicks {
  count: number;
  /** Returns a day in an earlier tick. `ticksAgo` is 0 for the current one. */
  getDay: (today: DateObject, ticksAgo: number) => DateObject;
  getKey: (day: DateObject, intl: IntlShape) => string;
  /** Returns the key by which daily values are added up. Defaults to `getListItemKey`. */
  getSpan?: (day: DateObject, intl: IntlShape) => string;
  format: (key: string, intl: IntlShape) => string;
}

const formatTick = (key: string, intl: IntlShape, options: { day: 'numeric' } | { month: 'short' }) =>
  intl.formatDate(getUtcFromDateObject(getDateObjectFromQuerystring(key)), { ...options, timeZone: 'UTC' });

const createDayTicks = (count: number): PeriodTicks => ({
  count,
  getDay: subtractDays,
  getKey: getDateQuerystring,
  format: (key, intl) => formatTick(key, intl, { day: 'numeric' }),
});

const ticksByPeriod: Record<Period, PeriodTicks> = {
  [PERIOD_7_DAYS]: createDayTicks(7),
  [PERIOD_28_DAYS]: createDayTicks(28),
  [PERIOD_26_WEEKS]: {
    count: 26,
    getDay: (today, weeksAgo) => subtractDays(today, 7 * weeksAgo),
    getKey: getYearWeekQs,
    // The first day of the week, because the week around New Year has a different number in each year.
    getSpan: (day, intl) => getDateQuerystring(subtractDays(day, getWeekdayLocalized({ date: day, intl }))),
    format: (key, intl) => intl.formatMessage({ defaultMessage: 'W{number}' }, { number: key.replace(/^.*-/, '') }),
  },
  [PERIOD_12_MONTHS]: {
    count: 12,
    getDay: (today, monthsAgo) => subtractMonths({ ...today, day: 1 }, monthsAgo),
    getKey: getYearMonthQs,
    format: (key, intl) => formatTick(`${key}-1`, intl, { month: 'short' }),
  },
};

/** Returns the year and the number of the week, such as "2024-7". The first week contains January 1. */
export function getYearWeekQs(day: DateObject, intl: IntlShape): string {
  const newYear = { year: day.year, month: 0, day: 1 };
  const daysBefore = countDaysBetween(newYear, day) + getWeekdayLocalized({ date: newYear, intl });
  return `${day.year}-${Math.floor(daysBefore / 7) + 1}`;
}

/** Returns the year and month, such as "2024-03". */
export function getYearMonthQs(day: DateObject): string {
  return getDateQuerystring(day).slice(0, 7);
}

interface ChartOptions {
  intl: IntlShape;
  organization: Pick<Organization, 'timezoneId'>;
  period: Period;
  stacks: ChartStack<DailySeries[number]>[];
  now: number;
}

/** Limited by the number of colours. */
const MAX_STACKS = 7;

/**
 * Converts the server's daily series to the ticks of a period. The largest stacks come first, and the smallest are
 * merged.
 */
export function getChart({ intl, organization, period, stacks, now }: ChartOptions): ChartData {
  const { count, getDay, getKey, getSpan = getKey, format } = ticksByPeriod[period];
  const today = getDateObjectFromInTimezone({ date: now, timezoneId: organization.timezoneId });
  const ticks = Array.from({ length: count }, (_, index) => getDay(today, count - 1 - index));
  const keys = ticks.map((day) => getKey(day, intl));
  const positions = new Map(ticks.map((day, index) => [getSpan(day, intl), index]));

  const sum = (values: DailySeries): ChartPoint[] => {
    const sums = keys.map(() => 0);
    for (const { date, value } of values) {
      const position = positions.get(getSpan(getDateObjectFromQuerystring(date), intl));
      if (position !== undefined) sums[position] = (sums[position] ?? 0) + value;
    }
    return keys.map((x, index) => ({ x, value: roundSum(sums[index] ?? 0) }));
  };

  const sorted = stacks
    .map((stack) => ({ ...stack, values: sum(stack.values) }))
    .sort((one, other) => getStackTotal(other) - getStackTotal(one));
  return {
    axisXTickValues: keys,
    axisXTickFormat: (key) => format(key, intl),
    stacks: sorted.length > MAX_STACKS ? mergeSmallestStacks(sorted, intl) : sorted,
  };
}

function mergeSmallestStacks(sorted: ChartStack[], intl: IntlShape): ChartStack[] {
  const [largest, others] = [sorted.slice(0, MAX_STACKS - 1), sorted.slice(MAX_STACKS - 1)];
  const values = (others[0]?.values ?? []).map(({ x }, index) => ({ x, value: getTickTotal(others, index) }));
  return [...largest, { name: intl.formatMessage({ defaultMessage: 'Other' }), values }];
}

export const getStackTotal = ({ values }: ChartStack) => roundSum(values.reduce((sum, { value }) => sum + value, 0));

export const getTickTotal = (stacks: ChartStack[], tick: number) =>
  roundSum(stacks.reduce((sum, { values }) => sum + (values[tick]?.value ?? 0), 0));
