import * as exceptions from '@/data/api/exceptions';
import { MINUTE } from '@/data/dates/durations';
import { getDateObjectFromInTimezone, getTimestamp } from '@/data/dates/timeZones';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import type { Room } from '@/data/records/room';
import { ORGANIZATION_ROOM_BOOK_FOR_FREE_ONE_ACTIVE } from '@/data/records/roomBookForFree';
import type { RoomBooking } from '@/data/records/roomBooking';
import { autoReleaseMinutes } from '@/data/records/roomIntervals';
import { isRefundThresholdPassed } from '@/features/bookings/rules/refunds';
import { getScheduleDateFrom, getScheduleDateTo } from '@/features/bookings/rules/schedule';
import { isRoomBookingDateDisabled, isRoomBookingDateLimitExceed } from '@/features/rooms/rules/bookingDays';
import {
  convertFromPreparationToMin,
  getRoomBookingMinimumTimeMsec,
  isFullDayInMinutes,
} from '@/features/rooms/rules/bookingTimes';
import { isCheckInAwaited } from '@/features/rooms/rules/checkIn';
import { getRoomIsAssignedNotToMe } from '@/features/rooms/rules/permissions';
import { findOrganization, getMembership, isAdministrator, type RequestContext } from '../../access';
import { assertPayerCanPay } from '../../bookings';
import type { Data } from '../../data/data';
import { RequestError } from '../../requestError';
import { withCompaniesAssignedAt } from '../../resources';
import { isRoomVisible } from '../rooms/access';

/*
 * Who may book a room, and when.
 */

type Times = Pick<RoomBooking, 'dateEnd' | 'dateStart'>;

/** The room has to be theirs, or open to them, when they come. */
export function assertCanBook(asking: RequestContext, room: Room, { dateStart }: Times) {
  const membership = getMembership(asking, room.organizationRef);
  const time = Date.parse(dateStart);
  const isOthers = getRoomIsAssignedNotToMe({ membership, room: withCompaniesAssignedAt(asking.data, room, time) });
  if (!isRoomVisible(asking, room, time) || isOthers)
    throw new RequestError(exceptions.EXCEPTION_BOOKING_BOOKER_INVALID, 'The room is for others.');
}

/** Whether a room can be booked between two instants. Administrators only need it to be free. */
export function assertTimesFree(asking: RequestContext, room: Room, { dateStart, dateEnd }: Times, bookingId?: string) {
  const [start, end] = [Date.parse(dateStart), Date.parse(dateEnd)];
  if (end <= Date.now()) throw new RequestError(exceptions.EXCEPTION_BOOKING_PAST_DATE, 'That time has passed.');

  const pause = convertFromPreparationToMin(room.preparationMinutes) * MINUTE;
  const isTaken = asking.data.roomBookings.some(
    (other) =>
      other.roomRef === room.id &&
      other.id !== bookingId &&
      !other.deleteDate &&
      start < Date.parse(other.dateEnd) + pause &&
      end > Date.parse(other.dateStart) - pause,
  );
  if (isTaken) throw new RequestError(exceptions.EXCEPTION_BOOKING_CONFLICT, 'Somebody else was faster.');
  if (isAdministrator(asking, room.organizationRef)) return;

  const organization = findOrganization(asking, room.organizationRef);
  const viewed = { organization, membership: getMembership(asking, organization.id) };
  if (isRoomBookingDateDisabled({ ...viewed, timestamp: start }))
    throw new RequestError(exceptions.EXCEPTION_BOOKING_DAY_UNAVAILABLE, 'The location is closed on that day.');

  const day = getDateObjectFromInTimezone({ date: start, timezoneId: organization.timezoneId });
  const opens = getTimestamp(getScheduleDateFrom(viewed, day));
  const closes = getTimestamp(getScheduleDateTo(viewed, day));
  const isTooFar = isRoomBookingDateLimitExceed(organization, { dateMsec: start, nowTimestamp: Date.now() });
  // A day can have 25 hours.
  const isTooLong = !isFullDayInMinutes(room.maximumTime) && end - start > room.maximumTime * MINUTE;
  if (isTooFar || isTooLong || start < opens || end > closes)
    throw new RequestError(
      exceptions.EXCEPTION_BOOKING_UNALLOWED_TIME_PERIOD,
      'The room cannot be booked for that time.',
    );
  if (end - start < getRoomBookingMinimumTimeMsec({ room, scheduleFromMsec: opens, scheduleUntilMsec: closes }))
    throw new RequestError(exceptions.EXCEPTION_BOOKING_ROOM_MIN_TIME_INVALID, 'The booking is too short.');
}

/**
 * Whether a booking can be moved. Once it is too late for a refund, members can only make it longer. What is over stays
 * for everybody.
 */
export function assertCanChangeTimes(
  asking: RequestContext,
  room: Room,
  booking: Data['roomBookings'][number],
  times: Times,
) {
  const isLed = isAdministrator(asking, room.organizationRef);
  const isOver = Date.parse(booking.dateEnd) < Date.now();
  const isFixed =
    !isLed &&
    isRefundThresholdPassed(room.bookingRefundThreshold, booking.dateStart, Date.now()) &&
    (times.dateStart !== booking.dateStart || times.dateEnd < booking.dateEnd);
  if (isOver || isFixed)
    throw new RequestError(exceptions.EXCEPTION_BOOKING_ALREADY_STARTED, 'It is too late to move the booking.');
  assertTimesFree(asking, room, times, booking.id);
  // Any other time takes what a new booking takes; a shorter one gives some of it back.
  const isWithin = times.dateStart >= booking.dateStart && times.dateEnd <= booking.dateEnd;
  if (isLed || isWithin) return;
  assertCanBook(asking, room, times);
  assertPayerCanPay(asking.data, booking, 'RoomBooking');
}

/** At some locations a person can have one free booking at a time. */
export function assertFreeBookingLeft(asking: RequestContext, room: Room, userRef: string) {
  const { id, roomBookForFree } = findOrganization(asking, room.organizationRef);
  if (roomBookForFree !== ORGANIZATION_ROOM_BOOK_FOR_FREE_ONE_ACTIVE) return;
  const hasOne = asking.data.roomBookings.some(
    (booking) =>
      booking.organizationRef === id &&
      booking.userRefOwner === userRef &&
      booking.paymentType === PAYMENT_TYPE_FREE &&
      !booking.deleteDate &&
      Date.parse(booking.dateEnd) > Date.now(),
  );
  if (hasOne)
    throw new RequestError(exceptions.EXCEPTION_ROOM_BOOK_FOR_FREE_LIMIT_EXCEEDED, 'One free booking at a time.');
}

/** Gives rooms free where nobody has checked in. For who books right now, or moves a booking there, that counts from then. */
export function cancelBookingsWithoutCheckIn(data: Data) {
  const rooms = new Map(data.rooms.map((room) => [room.id, room]));
  for (const booking of data.roomBookings) {
    const room = rooms.get(booking.roomRef);
    if (!isCheckInAwaited(room, booking)) continue;
    const minutes = autoReleaseMinutes[room?.bookingAutoReleaseInterval ?? ''] ?? 5;
    const { dateStart, createDate = dateStart, moveDate = createDate } = booking;
    const start = Math.max(Date.parse(dateStart), Date.parse(moveDate));
    if (start + minutes * MINUTE < Date.now()) booking.deleteDate = new Date().toISOString();
  }
}
