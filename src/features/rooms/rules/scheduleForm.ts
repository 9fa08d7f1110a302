import { getDateTimeObjectFromUtc, padToTwoDigits } from '@/data/dates/dates';
import { DAY, HOUR, MINUTE } from '@/data/dates/durations';
import type { Organization } from '@/data/records/organization';
import {
  convertFromHours00ToHours24,
  getIsOpenByWeekday,
  getScheduleHours,
  type ScheduleType,
  type TimeOfDay,
  WEEKDAYS,
} from '@/features/bookings/rules/schedule';

const getMilliseconds = ([hours, minutes]: TimeOfDay) => hours * HOUR + minutes * MINUTE;

/**
 * Returns the initial values of the form. Time pickers need timestamps, so the hours are times on January 1, 1970, in
 * UTC.
 */
export function getScheduleValues(organization: Organization, schedule: ScheduleType) {
  const { fromTime, toTime } = getScheduleHours(organization, schedule);
  // A new schedule for nonmembers starts with the days of members. Otherwise, nonmembers could never book.
  const isNew =
    !organization.roomBookingPublicScheduleEnabled && !getIsOpenByWeekday(organization, schedule).includes(true);
  const source = isNew ? '' : schedule;
  return {
    from: getMilliseconds(fromTime),
    // A closing time of 0:00 means midnight at the end of the day.
    until: getMilliseconds(toTime) || DAY,
    openDays: getIsOpenByWeekday(organization, source),
    closedDays: organization[`closedDays${source}`] ?? [],
  };
}

export type ScheduleValues = ReturnType<typeof getScheduleValues>;

/** Returns the fields of the location in which a schedule is stored. */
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

/** Returns all days on which a location can be closed, including February 29. */
export const getDaysOfYear = (): string[] =>
  Array.from({ length: 366 }, (_, index) => {
    const { month, day } = getDateTimeObjectFromUtc(Date.UTC(1972, 0, 1 + index));
    return `${padToTwoDigits(month + 1)}-${padToTwoDigits(day)}`;
  });
