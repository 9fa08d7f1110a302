import type { IntlShape } from 'react-intl';
import { isSameId } from '@/data/comparison/ids';
import {
  addDays,
  countDaysBetween,
  type DateObject,
  getDateObjectFromQuerystring,
  subtractMonths,
} from '@/data/dates/dates';
import { getDateObjectFromInTimezone, getTimestamp } from '@/data/dates/timeZones';
import type { AssignedCompany } from '@/data/records/company';
import { formatCompanies } from '@/data/selectors/companies';

/** How wide a day is in the occupancy timeline. */
export const DATE_WIDTH = 8;

/** The days that the timeline shows: from the month before today's until the same month of the next year. */
export interface TimelineWindow {
  timelineStartDate: DateObject;
  timelineEndDate: DateObject;
}

export const getTimelineWindow = (today: DateObject): TimelineWindow => ({
  timelineStartDate: subtractMonths({ ...today, day: 1 }, 1),
  timelineEndDate: addDays({ year: today.year + 1, month: today.month + 1, day: 1 }, -1),
});

/** How far today's cell stands from the timeline's left edge. */
export const getDaysUntilTimelineStart = ({
  dateQuerystringNow,
  timelineStartDate,
}: {
  dateQuerystringNow: string;
  timelineStartDate: DateObject;
}) => countDaysBetween(timelineStartDate, getDateObjectFromQuerystring(dateQuerystringNow)) * DATE_WIDTH;

/** A stretch of days on which the same companies hold a room or desk. */
export interface TimelineInterval {
  /** Both count from the first day of the timeline, and may lie just outside of it: there the stretch goes on. */
  firstDay: number;
  lastDay: number;
  title: string;
}

interface ResourceAssignment extends Pick<TimelineInterval, 'firstDay' | 'lastDay'> {
  company: AssignedCompany;
}

export function getTimelineIntervals({
  companies = [],
  intl,
  timelineEndDate,
  timelineStartDate,
  timezoneId,
}: TimelineWindow & { companies?: AssignedCompany[]; intl: IntlShape; timezoneId: string }): TimelineInterval[] {
  const dayAfter = countDaysBetween(timelineStartDate, timelineEndDate) + 1;
  const getDay = (instant: number) =>
    countDaysBetween(timelineStartDate, getDateObjectFromInTimezone({ date: instant, timezoneId }));
  const subscribed = companies.flatMap((company): ResourceAssignment | [] => {
    const { startDate, endDate } = company.subscription ?? {};
    if (!startDate) return [];
    const firstDay = Math.max(-1, getDay(getTimestamp(startDate)));
    // A subscription that ends at midnight is over on the day that begins then.
    const lastDay = endDate ? Math.min(dayAfter, getDay(getTimestamp(endDate) - 1)) : dayAfter;
    return lastDay >= 0 && firstDay < dayAfter && firstDay <= lastDay ? { company, firstDay, lastDay } : [];
  });

  const holdings = mergeAssignments(subscribed);
  // Between two of these days the same companies are there.
  const changes = [...new Set(holdings.flatMap(({ firstDay, lastDay }) => [firstDay, lastDay + 1]))].sort(
    (one, other) => one - other,
  );
  return changes.flatMap((firstDay, index) => {
    const present = holdings.filter((holding) => holding.firstDay <= firstDay && firstDay <= holding.lastDay);
    const lastDay = (changes[index + 1] ?? firstDay) - 1;
    return present.length > 0
      ? {
          firstDay,
          lastDay,
          title: formatCompanies(
            intl,
            present.map(({ company }) => company),
          ),
        }
      : [];
  });
}

/** A company that renews its subscription has two, which may overlap: it holds on all the same. */
function mergeAssignments(holdings: ResourceAssignment[]): ResourceAssignment[] {
  const joined: ResourceAssignment[] = [];
  for (const holding of holdings.sort((one, other) => one.firstDay - other.firstDay)) {
    const { company, firstDay, lastDay } = holding;
    const before = joined.find((each) => isSameId(each.company.id, company.id) && each.lastDay + 1 >= firstDay);
    if (before) before.lastDay = Math.max(before.lastDay, lastDay);
    else joined.push(holding);
  }
  return joined;
}
