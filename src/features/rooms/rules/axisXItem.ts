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

/** A column of a calendar: one room on one day, as the viewer may book it there. */
export interface AxisXItem {
  /** Unique in its calendar. */
  id: string;
  room: Room;
  day: DateObject;
  timezoneId: string;
  /** The instants at which the location opens and closes. */
  scheduleFromMsec: number;
  scheduleUntilMsec: number;
  /** How long a tap proposes to book, and how short it may get where less is free. */
  bookingInitialDurationMsec: number;
  bookingMinimumMsec: number;
  /** The viewer can't book here at all. */
  isDayDisabled: boolean;
}

interface CalendarColumnOptions extends Pick<AxisXItem, 'day' | 'id' | 'room'> {
  /** What the viewer is to the location. */
  membership: Partial<Membership> | undefined;
  organization: Organization;
  /** The day that it is at the location. */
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
