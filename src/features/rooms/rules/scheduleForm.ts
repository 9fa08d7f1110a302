import { getDateTimeObjectFromUtc, padToTwoDigits } from '@/data/dates/dates';
import { DAY, HOUR, MINUTE } from '@/data/dates/durations';
import type { Organization } from '@/data/records/organization';
import {
  convertFromHours00ToHours24,
  getOpenDays,
  getScheduleHours,
  type ScheduleType,
  type TimeOfDay,
  WEEKDAYS,
} from '@/features/bookings/rules/schedule';

const getMilliseconds = ([hours, minutes]: TimeOfDay) => hours * HOUR + minutes * MINUTE;

const isScheduleUnset = (organization: Organization, schedule: ScheduleType) =>
  !organization[`roomBooking${schedule}FromTime`];

/** A schedule as its form holds it: the hours are times of the first day of 1970 in UTC, as pickers want instants. */
export function getScheduleValues(organization: Organization, schedule: ScheduleType) {
  const { fromTime, toTime } = getScheduleHours(organization, schedule);
  return {
    from: getMilliseconds(fromTime),
    // A day that is said to end as it begins ends with the next.
    until: getMilliseconds(toTime) || DAY,
    // Others start with the days of members too: switched on with no day at all, they could never book.
    openDays: getOpenDays(organization, isScheduleUnset(organization, schedule) ? '' : schedule),
    closedDays: organization[`closedDays${schedule}`] ?? [],
  };
}

export type ScheduleValues = ReturnType<typeof getScheduleValues>;

/** The fields of the location that hold a schedule. */
export function getScheduleFields(schedule: ScheduleType, values: ScheduleValues): Partial<Organization> {
  const from = getDateTimeObjectFromUtc(values.from);
  const until = getDateTimeObjectFromUtc(values.until);
  return {
    [`roomBooking${schedule}FromTime`]: `${from.hour}:${from.minute}:00`,
    [`roomBooking${schedule}UntilTime`]: `${convertFromHours00ToHours24(until.hour, until.minute)}:${until.minute}:00`,
    ...Object.fromEntries(
      WEEKDAYS.map((weekday, day) => [`roomBooking${schedule}${weekday}Enabled`, values.openDays[day]]),
    ),
    [`closedDays${schedule}`]: values.closedDays,
  };
}

/** What the location says of it already: nothing of a new one, of which everything is saved. */
export const getStoredFields = (organization: Organization, schedule: ScheduleType): Partial<Organization> =>
  isScheduleUnset(organization, schedule) ? {} : getScheduleFields(schedule, getScheduleValues(organization, schedule));

/** Every day on which a location may be closed: those of a leap year. */
export const getDaysOfYear = (): string[] =>
  Array.from({ length: 366 }, (_, index) => {
    const { month, day } = getDateTimeObjectFromUtc(Date.UTC(1972, 0, 1 + index));
    return `${padToTwoDigits(month + 1)}-${padToTwoDigits(day)}`;
  });
