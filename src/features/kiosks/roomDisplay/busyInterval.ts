import { getDateObjectFromInTimezone, getTimestamp } from '@/data/dates/timeZones';
import type { Organization } from '@/data/records/organization';
import type { RoomBusyInterval } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { getScheduleDateFrom, getScheduleDateTo, isScheduleDateDisabled } from '@/features/bookings/rules/schedule';
import { isRoomBookingDateLimitExceed } from '@/features/rooms/rules/bookingDays';

/** Returns when a location opens and closes for members on the current day, and whether it is closed all day. */
export function getOpeningHoursToday(organization: Organization, now: number) {
  const day = getDateObjectFromInTimezone({ date: now, timezoneId: organization.timezoneId });
  const asMember = { organization, membership: {} };
  return {
    bookingDayIsDisabled:
      isScheduleDateDisabled(organization, day) ||
      isRoomBookingDateLimitExceed(organization, { dateMsec: now, nowTimestamp: now }),
    roomAvailableFromTimestamp: getScheduleDateFrom(asMember, day),
    roomAvailableUntilTimestamp: getScheduleDateTo(asMember, day),
  };
}

type BookingTimes = Pick<RoomBooking, 'dateStart' | 'dateEnd'>;

/**
 * Returns the current or next time before `closes` at which the room is booked. Consecutive bookings are merged. The
 * bookings must be sorted by start.
 */
export function getBusyInterval(
  roomBookings: BookingTimes[],
  now: number,
  closes: number,
): RoomBusyInterval | undefined {
  const [first, ...others] = roomBookings.filter(({ dateEnd }) => getTimestamp(dateEnd) > now);
  if (!first || getTimestamp(first.dateStart) >= closes) return undefined;
  let endDate = first.dateEnd;
  for (const { dateStart, dateEnd } of others) {
    if (getTimestamp(dateStart) > getTimestamp(endDate)) break;
    if (getTimestamp(dateEnd) > getTimestamp(endDate)) endDate = dateEnd;
  }
  return { startDate: first.dateStart, endDate };
}
