import { type DateObject, getDateQuerystring, getDateTimeObject, getWeekdayFromObject } from '@/data/dates/dates';
import { getDateFromDateObject } from '@/data/dates/timeZones';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';

/** Hours from 0 to 24, and minutes. */
export type TimeOfDay = [hours: number, minutes: number];

/** Parses a stored time, such as "9:0:00". */
export function getHoursAndMinutesFromString(text: string): TimeOfDay {
  const [hours = 0, minutes = 0] = text.split(':').map(Number);
  return [hours, minutes];
}

export interface LocationAndViewer {
  membership: Partial<Membership> | undefined;
  organization: Organization;
}

/**
 * A location can have a separate schedule for users without a membership in the network. The names of its fields
 * contain "Public", such as `roomBookingPublicFromTime`.
 */
export type ScheduleType = '' | 'Public';

const getScheduleType = ({ membership, organization }: LocationAndViewer): ScheduleType =>
  !membership && organization.roomBookingPublicScheduleEnabled ? 'Public' : '';

/** Returns the opening hours of a schedule. Missing hours default to those of members, and then to the whole day. */
export function getScheduleHours(
  organization: Organization,
  schedule: ScheduleType,
): { fromTime: TimeOfDay; toTime: TimeOfDay } {
  const fromTime = organization[`roomBooking${schedule}FromTime`] || organization.roomBookingFromTime || '0:0:00';
  const toTime = organization[`roomBooking${schedule}UntilTime`] || organization.roomBookingUntilTime || '24:0:00';
  return { fromTime: getHoursAndMinutesFromString(fromTime), toTime: getHoursAndMinutesFromString(toTime) };
}

/** Returns the opening time for the viewer, who may be a guest. */
export const getScheduleFromTime = (viewed: LocationAndViewer): TimeOfDay =>
  getScheduleHours(viewed.organization, getScheduleType(viewed)).fromTime;

export const getScheduleToTime = (viewed: LocationAndViewer): TimeOfDay =>
  getScheduleHours(viewed.organization, getScheduleType(viewed)).toTime;

/** Returns the timestamp at which the location opens for the viewer on a day. */
export const getScheduleDateFrom = (viewed: LocationAndViewer, day: DateObject) =>
  getTimestampAtLocation(viewed.organization, day, getScheduleFromTime(viewed));

export const getScheduleDateTo = (viewed: LocationAndViewer, day: DateObject) =>
  getTimestampAtLocation(viewed.organization, day, getScheduleToTime(viewed));

const getTimestampAtLocation = ({ timezoneId }: Organization, { year, month, day }: DateObject, time: TimeOfDay) =>
  getDateFromDateObject({ date: getDateTimeObject(year, month, day, ...time), timezoneId });

export const isScheduleDateDisabled = (organization: Organization, date: DateObject) =>
  isLocationClosed(organization, '', date);

/** Whether the location is closed to the viewer on a day. */
export const isSchedulePublicDateDisabled = (
  organization: Organization,
  membership: LocationAndViewer['membership'],
  date: DateObject,
) => isLocationClosed(organization, getScheduleType({ membership, organization }), date);

export const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'] as const;

/** Whether the location is open on each weekday, starting with Sunday. */
export const getIsOpenByWeekday = (organization: Organization, schedule: ScheduleType): boolean[] =>
  WEEKDAYS.map((weekday) => Boolean(organization[`roomBooking${schedule}${weekday}Enabled`]));

function isLocationClosed(organization: Organization, schedule: ScheduleType, date: DateObject): boolean {
  if (!getIsOpenByWeekday(organization, schedule)[getWeekdayFromObject(date)]) return true;
  const closedDays = organization[`closedDays${schedule}`] ?? [];
  return closedDays.some((monthAndDay) => `${date.year}-${monthAndDay}` === getDateQuerystring(date));
}

/** Returns the hour of a closing time. Midnight is stored as hour 24. */
export const convertFromHours00ToHours24 = (hours: number, minutes: number) =>
  hours === 0 && minutes === 0 ? 24 : hours;
