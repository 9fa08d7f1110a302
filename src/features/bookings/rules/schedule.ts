import { type DateObject, getDateQuerystring, getDateTimeObject, getWeekdayFromObject } from '@/data/helpers/dates';
import { getDateFromDateObject } from '@/data/helpers/timeZones';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';

/** Hours from 0 to 24, and minutes. */
export type Time = [hours: number, minutes: number];

/** Reads a stored time such as "9:0:00". */
export function getHoursAndMinutesFromString(text: string): Time {
  const [hours = 0, minutes = 0] = text.split(':').map(Number);
  return [hours, minutes];
}

export interface Viewed {
  membership: Partial<Membership> | undefined;
  organization: Organization;
}

/**
 * A location may keep a second schedule, for people without any membership in the network. Its fields are named like
 * the members' ones, with this word put in.
 */
export type Schedule = '' | 'Public';

const getSchedule = ({ membership, organization }: Viewed): Schedule =>
  !membership && organization.roomBookingPublicScheduleEnabled ? 'Public' : '';

/** The hours of a schedule. Where the location doesn't say, they are those of members, or the whole day. */
export function getScheduleHours(organization: Organization, schedule: Schedule): { fromTime: Time; toTime: Time } {
  const fromTime = organization[`roomBooking${schedule}FromTime`] || organization.roomBookingFromTime || '0:0:00';
  const toTime = organization[`roomBooking${schedule}UntilTime`] || organization.roomBookingUntilTime || '24:0:00';
  return { fromTime: getHoursAndMinutesFromString(fromTime), toTime: getHoursAndMinutesFromString(toTime) };
}

/** When the location opens for the viewer. */
export const getScheduleFromTime = (viewed: Viewed): Time =>
  getScheduleHours(viewed.organization, getSchedule(viewed)).fromTime;

export const getScheduleToTime = (viewed: Viewed): Time =>
  getScheduleHours(viewed.organization, getSchedule(viewed)).toTime;

/** The instant at which the location opens for the viewer on a day. */
export const getScheduleDateFrom = (viewed: Viewed, day: DateObject) =>
  getInstant(viewed.organization, day, getScheduleFromTime(viewed));

export const getScheduleDateTo = (viewed: Viewed, day: DateObject) =>
  getInstant(viewed.organization, day, getScheduleToTime(viewed));

const getInstant = ({ timezoneId }: Organization, { year, month, day }: DateObject, time: Time) =>
  getDateFromDateObject({ date: getDateTimeObject(year, month, day, ...time), timezoneId });

/** Whether the location is closed to members on a day. */
export const isScheduleDateDisabled = (organization: Organization, date: DateObject) =>
  isClosed(organization, '', date);

/** Whether the location is closed to the viewer on a day. */
export const isSchedulePublicDateDisabled = (
  organization: Organization,
  membership: Viewed['membership'],
  date: DateObject,
) => isClosed(organization, getSchedule({ membership, organization }), date);

export const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'] as const;

/** Whether the location opens on each day of the week, from Sunday on. */
export const getOpenDays = (organization: Organization, schedule: Schedule): boolean[] =>
  WEEKDAYS.map((weekday) => Boolean(organization[`roomBooking${schedule}${weekday}Enabled`]));

function isClosed(organization: Organization, schedule: Schedule, date: DateObject): boolean {
  if (!getOpenDays(organization, schedule)[getWeekdayFromObject(date)]) return true;
  const closedDays = organization[`closedDays${schedule}`] ?? [];
  return closedDays.some((monthAndDay) => `${date.year}-${monthAndDay}` === getDateQuerystring(date));
}

/** A day that closes at midnight is stored with the hour 24. */
export const convertFromHours00ToHours24 = (hours: number, minutes: number) =>
  hours === 0 && minutes === 0 ? 24 : hours;
