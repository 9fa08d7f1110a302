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
import { assertBookerCanUsePayer } from '../../bookings';
import type { Data } from '../../data/data';
import { RequestError } from '../../requestError';
import { withCompaniesAssignedAt } from '../../resources';
import { isRoomVisible } from '../rooms/access';

/* Rules for booking a room. */

type Times = Pick<RoomBooking, 'dateEnd' | 'dateStart'>;

/** Throws unless the viewer can use the room at the time of the booking. */
export function assertCanBook(context: RequestContext, room: Room, { dateStart }: Times) {
  const membership = getMembership(context, room.organizationRef);
  const time = Date.parse(dateStart);
  const isAssignedToOthers = getRoomIsAssignedNotToMe({
    membership,
    room: withCompaniesAssignedAt(context.data, room, time),
  });
  if (!isRoomVisible(context, room, time) || isAssignedToOthers)
    throw new RequestError(exceptions.EXCEPTION_BOOKING_BOOKER_INVALID, 'The room is for others.');
}

/** Throws unless the room can be booked for these times. For administrators, the room only needs to be free. */
export function assertRoomAvailable(
  context: RequestContext,
  room: Room,
  { dateStart, dateEnd }: Times,
  bookingId?: string,
) {
  const [start, end] = [Date.parse(dateStart), Date.parse(dateEnd)];
  if (end <= Date.now()) throw new RequestError(exceptions.EXCEPTION_BOOKING_PAST_DATE, 'That time has passed.');

  const pause = convertFromPreparationToMin(room.preparationMinutes) * MINUTE;
  const isTaken = context.data.roomBookings.some(
    (other) =>
      other.roomRef === room.id &&
      other.id !== bookingId &&
      !other.deleteDate &&
      start < Date.parse(other.dateEnd) + pause &&
      end > Date.parse(other.dateStart) - pause,
  );
  if (isTaken) throw new RequestError(exceptions.EXCEPTION_BOOKING_CONFLICT, 'Somebody else was faster.');
  if (isAdministrator(context, room.organizationRef)) return;

  const organization = findOrganization(context, room.organizationRef);
  const viewerAndLocation = { organization, membership: getMembership(context, organization.id) };
  if (isRoomBookingDateDisabled({ ...viewerAndLocation, timestamp: start }))
    throw new RequestError(exceptions.EXCEPTION_BOOKING_DAY_UNAVAILABLE, 'The location is closed on that day.');

  const day = getDateObjectFromInTimezone({ date: start, timezoneId: organization.timezoneId });
  const opens = getTimestamp(getScheduleDateFrom(viewerAndLocation, day));
  const closes = getTimestamp(getScheduleDateTo(viewerAndLocation, day));
  const isTooFar = isRoomBookingDateLimitExceed(organization, { dateMsec: start, nowTimestamp: Date.now() });
  // "All day" means no limit, because a day can have 25 hours when clocks change.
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
 * Throws unless a booking can be moved. After the refund deadline, members can only extend it. Past bookings can't be
 * moved.
 */
export function assertCanChangeTimes(
  context: RequestContext,
  room: Room,
  booking: Data['roomBookings'][number],
  times: Times,
) {
  const isAdmin = isAdministrator(context, room.organizationRef);
  const isOver = Date.parse(booking.dateEnd) < Date.now();
  const isFixed =
    !isAdmin &&
    isRefundThresholdPassed(room.bookingRefundThreshold, booking.dateStart, Date.now()) &&
    (times.dateStart !== booking.dateStart || times.dateEnd < booking.dateEnd);
  if (isOver || isFixed)
    throw new RequestError(exceptions.EXCEPTION_BOOKING_ALREADY_STARTED, 'It is too late to move the booking.');
  assertRoomAvailable(context, room, times, booking.id);
  // Times outside the current ones have the same conditions as a new booking.
  const isWithin = times.dateStart >= booking.dateStart && times.dateEnd <= booking.dateEnd;
  if (isAdmin || isWithin) return;
  assertCanBook(context, room, times);
  assertBookerCanUsePayer(context.data, booking, 'RoomBooking');
}

/** Throws if the location allows only one free booking at a time, and the user already has one. */
export function assertFreeBookingAllowed(context: RequestContext, room: Room, userRef: string) {
  const { id, roomBookForFree } = findOrganization(context, room.organizationRef);
  if (roomBookForFree !== ORGANIZATION_ROOM_BOOK_FOR_FREE_ONE_ACTIVE) return;
  const hasOne = context.data.roomBookings.some(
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

/**
 * Cancels bookings without a check-in. The time for checking in starts with the booking or, if that is later, when the
 * booking was made or moved.
 */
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
