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
type Schedule = '' | 'Public';

const getSchedule = ({ membership, organization }: Viewed): Schedule =>
  !membership && organization.roomBookingPublicScheduleEnabled ? 'Public' : '';

/** When the location opens for the viewer: where it doesn't say, as for members, or at midnight. */
export function getScheduleFromTime(viewed: Viewed): Time {
  const { organization } = viewed;
  const fromTime = organization[`roomBooking${getSchedule(viewed)}FromTime`] || organization.roomBookingFromTime;
  return getHoursAndMinutesFromString(fromTime || '0:0:00');
}

export function getScheduleToTime(viewed: Viewed): Time {
  const { organization } = viewed;
  const untilTime = organization[`roomBooking${getSchedule(viewed)}UntilTime`] || organization.roomBookingUntilTime;
  return getHoursAndMinutesFromString(untilTime || '24:0:00');
}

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

const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'] as const;

function isClosed(organization: Organization, schedule: Schedule, date: DateObject): boolean {
  const weekday = WEEKDAYS[getWeekdayFromObject(date)] as (typeof WEEKDAYS)[number];
  if (!organization[`roomBooking${schedule}${weekday}Enabled`]) return true;
  const closedDays = organization[`closedDays${schedule}`] ?? [];
  return closedDays.some((monthAndDay) => `${date.year}-${monthAndDay}` === getDateQuerystring(date));
}

/** A day that closes at midnight is stored with the hour 24. */
export const convertFromHours00ToHours24 = (hours: number, minutes: number) =>
  hours === 0 && minutes === 0 ? 24 : hours;
