import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import type { DateObject } from '@/data/dates/dates';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { withCompaniesAssignedDuring } from '@/data/records/resources';
import type { Room } from '@/data/records/room';
import { isBeyondBookingPeriod } from '@/features/bookings/rules/bookingPeriod';
import {
  getScheduleDateFrom,
  getScheduleDateTo,
  isSchedulePublicDateDisabled,
} from '@/features/bookings/rules/schedule';
import { getRoomBookingMinimumTimeMsec } from './bookingTimes';
import { getRoomIsAssignedNotToMe } from './permissions';

/** A calendar column: one room on one day, with the booking rules for the viewer. */
export interface AxisXItem {
  id: string;
  room: Room;
  day: DateObject;
  timezoneId: string;
  /** Opening and closing time, in milliseconds. */
  scheduleFromMsec: number;
  scheduleUntilMsec: number;
  /** Duration that is proposed when a slot is tapped, and the minimum if less time is available. */
  bookingInitialDurationMsec: number;
  bookingMinimumMsec: number;
  /** Whether the viewer can't book the room on this day. */
  isDayDisabled: boolean;
}

interface CalendarColumnOptions extends Pick<AxisXItem, 'day' | 'id' | 'room'> {
  /** The viewer's membership at the location. */
  membership: Partial<Membership> | undefined;
  organization: Organization;
  /** Current day at the location. */
  today: DateObject;
}

export function getAxisXItem({ day, id, membership, organization, room, today }: CalendarColumnOptions): AxisXItem {
  const membershipIsAdmin = isMembershipRoleTypeAdmin(membership?.roleType);
  const scheduleFromMsec = getScheduleDateFrom({ membership, organization }, day);
  const scheduleUntilMsec = getScheduleDateTo({ membership, organization }, day);
  const isTooFarAhead = isBeyondBookingPeriod({
    dateObject: day,
    dateStartObject: today,
    period: organization.roomBookingPeriod,
  });

  return {
    id,
    room,
    day,
    timezoneId: organization.timezoneId,
    scheduleFromMsec,
    scheduleUntilMsec,
    bookingInitialDurationMsec: getRoomBookingMinimumTimeMsec({ room, scheduleFromMsec, scheduleUntilMsec }),
    bookingMinimumMsec: getRoomBookingMinimumTimeMsec({ membershipIsAdmin, room, scheduleFromMsec, scheduleUntilMsec }),
    isDayDisabled:
      isSchedulePublicDateDisabled(organization, membership, day) ||
      (isTooFarAhead && !membershipIsAdmin) ||
      getRoomIsAssignedNotToMe({
        membership,
        room: withCompaniesAssignedDuring(room, scheduleFromMsec, scheduleUntilMsec),
      }),
  };
}
