import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import type { DateObject } from '@/data/dates/dates';
import { MINUTE } from '@/data/dates/durations';
import {
  getDateFromDateObject,
  getDateObjectFromInTimezone,
  getDateTimeObjectInTimezone,
  getTimestamp,
} from '@/data/dates/timeZones';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { getScheduleDateFrom, getScheduleDateTo } from '@/features/bookings/rules/schedule';
import { getRoomBookingMinimumTimeMsec, isFullDayInMinutes } from './bookingTimes';

/** Start and end of a booking, in milliseconds. */
export interface BookingRange {
  from: number;
  to: number;
}

/** Booking limits of a room on one day. Times and durations are in milliseconds. */
export interface BookingLimits {
  isAdmin: boolean;
  opening: number;
  closing: number;
  step: number;
  minimum: number;
  maximum: number;
  /** Whether members can only book the room for the whole day, from opening to closing time. */
  isWholeDay: boolean;
}

interface BookingLimitsOptions {
  membership: Partial<Membership> | undefined;
  organization: Organization;
  room: Pick<Room, 'bookingStepMinutes' | 'maximumTime' | 'minimumTime'>;
}

/** Returns the viewer's booking limits on the day of a timestamp. */
export function getBookingLimits(
  { membership, organization, room }: BookingLimitsOptions,
  timestamp: number,
): BookingLimits {
  const isAdmin = isMembershipRoleTypeAdmin(membership?.roleType);
  const day = getDateObjectFromInTimezone({ date: timestamp, timezoneId: organization.timezoneId });
  const opening = getTimestamp(getScheduleDateFrom({ membership, organization }, day));
  const closing = getTimestamp(getScheduleDateTo({ membership, organization }, day));
  return {
    isAdmin,
    opening,
    closing,
    step: room.bookingStepMinutes * MINUTE,
    minimum: getRoomBookingMinimumTimeMsec({
      membershipIsAdmin: isAdmin,
      room,
      scheduleFromMsec: opening,
      scheduleUntilMsec: closing,
    }),
    maximum: isAdmin ? Number.POSITIVE_INFINITY : room.maximumTime * MINUTE,
    isWholeDay: !isAdmin && isFullDayInMinutes(room.minimumTime),
  };
}

/** Changes the start of a booking. The end only moves if the booking would be too short or too long. */
export function getRangeWithStart(
  { to }: BookingRange,
  from: number,
  { minimum, maximum }: BookingLimits,
): BookingRange {
  return { from, to: from + Math.min(Math.max(to - from, minimum), maximum) };
}

/**
 * Changes the end of a booking. If the booking would be too short or too long, its start moves, but not before opening
 * time. If the start is fixed, the end is corrected instead. Neither applies to admins.
 */
export function getRangeWithEnd(
  { from }: BookingRange,
  to: number,
  { isAdmin, minimum, maximum, opening }: BookingLimits,
  isStartFixed = false,
): BookingRange {
  if (isAdmin) return { from, to };
  const length = Math.min(Math.max(to - from, minimum), maximum);
  if (isStartFixed) return { from, to: from + length };
  return { from: length === to - from ? from : Math.max(to - length, opening), to };
}

/** Moves a booking to another day, at the same local time. Bookings of whole-day rooms cover the new opening hours. */
export function getRangeOnDay(
  { from }: BookingRange,
  { year, month, day }: DateObject,
  { length, ...booked }: BookingLimitsOptions & { length: number },
): BookingRange {
  const { timezoneId } = booked.organization;
  const time = getDateTimeObjectInTimezone({ date: from, timezoneId });
  const start = getDateFromDateObject({ date: { ...time, year, month, day }, timezoneId });
  const { closing, isWholeDay, opening } = getBookingLimits(booked, start);
  return isWholeDay ? { from: opening, to: closing } : { from: start, to: start + length };
}
