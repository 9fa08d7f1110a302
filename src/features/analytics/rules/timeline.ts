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

/** Width of a day in the occupancy timeline. */
export const DATE_WIDTH = 8;

/**
 * First and last day of the timeline: from the start of the previous month to the end of the same month of the next
 * year.
 */
export interface TimelineWindow {
  timelineStartDate: DateObject;
  timelineEndDate: DateObject;
}

export const getTimelineWindow = (today: DateObject): TimelineWindow => ({
  timelineStartDate: subtractMonths({ ...today, day: 1 }, 1),
  timelineEndDate: addDays({ year: today.year + 1, month: today.month + 1, day: 1 }, -1),
});

/** Returns the distance from the left edge of the timeline to today. */
export const getDaysUntilTimelineStart = ({
  dateQuerystringNow,
  timelineStartDate,
}: {
  dateQuerystringNow: string;
  timelineStartDate: DateObject;
}) => countDaysBetween(timelineStartDate, getDateObjectFromQuerystring(dateQuerystringNow)) * DATE_WIDTH;

/** A period in which a room or desk is assigned to the same companies. */
export interface TimelineInterval {
  /**
   * Number of days since the start of the timeline. If the period continues beyond the timeline, this is the first day
   * outside of it.
   */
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
    // If a subscription ends at midnight, its last day is the one before.
    const lastDay = endDate ? Math.min(dayAfter, getDay(getTimestamp(endDate) - 1)) : dayAfter;
    return lastDay >= 0 && firstDay < dayAfter && firstDay <= lastDay ? { company, firstDay, lastDay } : [];
  });

  const assignments = mergeAssignments(subscribed);
  // Days on which the assigned companies change.
  const changes = [...new Set(assignments.flatMap(({ firstDay, lastDay }) => [firstDay, lastDay + 1]))].sort(
    (one, other) => one - other,
  );
  return changes.flatMap((firstDay, index) => {
    const present = assignments.filter(
      (assignment) => assignment.firstDay <= firstDay && firstDay <= assignment.lastDay,
    );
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

/** Merges consecutive and overlapping subscriptions of the same company, such as after a renewal. */
function mergeAssignments(assignments: ResourceAssignment[]): ResourceAssignment[] {
  const joined: ResourceAssignment[] = [];
  for (const assignment of assignments.sort((one, other) => one.firstDay - other.firstDay)) {
    const { company, firstDay, lastDay } = assignment;
    const before = joined.find((each) => isSameId(each.company.id, company.id) && each.lastDay + 1 >= firstDay);
    if (before) before.lastDay = Math.max(before.lastDay, lastDay);
    else joined.push(assignment);
  }
  return joined;
}
