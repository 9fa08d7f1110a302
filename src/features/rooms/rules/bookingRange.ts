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

/** From when until when a room is booked, in milliseconds since the epoch. */
export interface BookingRange {
  from: number;
  to: number;
}

/** What the room and the location allow on one day; lengths in milliseconds. */
export interface BookingLimits {
  isAdmin: boolean;
  opening: number;
  closing: number;
  step: number;
  minimum: number;
  maximum: number;
  /** Members book the room for all the hours that the location is open. */
  isWholeDay: boolean;
}

interface BookingLimitsOptions {
  membership: Partial<Membership> | undefined;
  organization: Organization;
  room: Pick<Room, 'bookingStepMinutes' | 'maximumTime' | 'minimumTime'>;
}

/** The limits on the day of an instant, for the viewer with this membership. */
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

/** Starts the booking at another time; its end follows as far as its length has to. */
export function getRangeForStart(
  { to }: BookingRange,
  from: number,
  { minimum, maximum }: BookingLimits,
): BookingRange {
  return { from, to: from + Math.min(Math.max(to - from, minimum), maximum) };
}

/**
 * Ends the booking at another time; its start follows as far as its length has to, but not before the opening.
 * Where the start is fixed, an end that doesn't suit it gives way.
 */
export function getRangeForEnd(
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

/** Moves the booking to another day, at the same time by the location's clocks. Where members book whole days, all of it. */
export function getRangeForDay(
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
