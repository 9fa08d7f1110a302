import * as exceptions from '@/data/api/exceptions';
import { hasMembershipRoleRoomsAccess, hasMembershipVisibilityAccess } from '@/data/helpers/access';
import { paymentTypeIsBill, paymentTypeIsCredits, paymentTypeIsExternal } from '@/data/helpers/paymentTypes';
import { getDateObjectFromInTimezone, getTimestamp } from '@/data/helpers/timeZones';
import { BILL_ITEM_TYPE_ROOM_BOOKING } from '@/data/records/billItem';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import type { Room } from '@/data/records/room';
import { BOOKING_PURCHASE_IN_PROCESS, type RoomBooking } from '@/data/records/roomBooking';
import { autoReleaseMinutes } from '@/data/records/roomIntervals';
import { getScheduleDateFrom, getScheduleDateTo } from '@/features/desks/rules/schedule';
import { isRefundThresholdPassed } from '@/features/events/rules/refunds';
import { isRoomBookingDateDisabled, isRoomBookingDateLimitExceed } from '@/features/rooms/rules/bookingDays';
import { convertFromPreparationToMin, getRoomBookingMinimumTimeMsec } from '@/features/rooms/rules/bookingTimes';
import { getRoomIsAssignedNotToMe } from '@/features/rooms/rules/permissions';
import { allowIf, findOrganization, getRole, isAdministrator } from '../access';
import type { Area, Call } from '../api';
import type { Data } from '../data/data';
import { filterHistory, sortByDate } from '../history';
import { answerPage } from '../paging';
import { changeCredits, charge, getPaymentMethods, getPrice, refund } from '../payments';
import { presentRoomBooking } from '../present';
import { findRecord, readObject, readText, removeWhere } from '../records';
import { Refusal } from '../refusal';
import { createId } from '../secrets';

type Booking = Data['roomBookings'][number];

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
/** A booking that waits for its payment holds the room for as long. */
const PAYMENT_TIME = 15 * MINUTE;

export const roomBookings: Area = ({ get, post, put, delete: remove, open }) => {
  get('/room_bookings/v1.0', (call) => {
    const { data, query } = call;
    releaseBookings(data);
    const present = (booking: RoomBooking) => presentRoomBooking(call, booking);
    if (!query.userRef) {
      const organization = findOrganization(call, query.organizationRef);
      allowIf(hasMembershipRoleRoomsAccess(getRole(call, organization.id), organization));
      const bookings = data.roomBookings.filter(
        (booking) => booking.organizationRef === organization.id && !booking.deleteDate,
      );
      return { roomBookings: sortByDate(filterWindow(bookings, query), getStart, 'startDate:asc').map(present) };
    }
    const bookings = filterHistory(call, filterWindow(data.roomBookings, query), ({ userRefOwner }) => userRefOwner);
    return answerPage('roomBookings', sortByDate(bookings, getStart, query.order), query, present);
  });

  open.get('/rooms/v1.0/:roomId/bookings', (call) => {
    releaseBookings(call.data);
    const room = findVisibleRoom(call, call.parameters.roomId);
    const bookings = call.data.roomBookings.filter(({ roomRef, deleteDate }) => roomRef === room.id && !deleteDate);
    const limit = Number(call.query.limit) || bookings.length;
    return {
      roomBookings: sortByDate(filterWindow(bookings, call.query), getStart, 'startDate:asc')
        .slice(0, limit)
        .map((booking) => presentRoomBooking(call, booking)),
    };
  });

  get('/rooms/v1.0/:roomId/payment_methods', (call) => {
    const { data, query, parameters, viewer } = call;
    const room = findVisibleRoom(call, parameters.roomId);
    const organization = findOrganization(call, room.organizationRef);
    const userRef = query.userRef ?? viewer.userRef;
    const isAdmin = isAdministrator(call, organization.id);
    allowIf(isAdmin || userRef === viewer.userRef);
    const hours = (Date.parse(query.endDate ?? '') - Date.parse(query.startDate ?? '')) / HOUR || 0;
    return {
      paymentMethods: getPaymentMethods(data, organization, userRef, getUnitPrice(room), isAdmin),
      price: getPrice(organization, getUnitPrice(room), Math.max(hours, 0)),
    };
  });

  post('/room_bookings/v1.0', (call) => {
    const { data, body, viewer } = call;
    releaseBookings(data);
    const sent = readObject(body.roomBooking);
    const room = findRecord(data.rooms, sent.roomRef, exceptions.EXCEPTION_ROOM_NOT_FOUND);
    const organization = findOrganization(call, room.organizationRef);
    const isAdmin = isAdministrator(call, organization.id);
    const userRef = readText(sent.userRefOwner) || viewer.userRef;
    allowIf(isAdmin || userRef === viewer.userRef);

    const times = readTimes(sent);
    const paymentType = readText(sent.paymentType);
    checkBooker(call, room);
    checkTimes(call, room, times, isAdmin);
    if (paymentType === PAYMENT_TYPE_FREE && !isAdmin) checkFreeBookings(data, room, userRef);

    const isOffered = getPaymentMethods(data, organization, userRef, getUnitPrice(room), isAdmin).some(
      ({ type, id }) => type === paymentType && (id === undefined || id === body.paymentMethodId),
    );
    if (!isOffered)
      throw new Refusal(exceptions.EXCEPTION_PAYMENT_METHOD_NOT_VALID, 'The booking cannot be paid that way.');

    const booking: Booking = {
      id: createId(),
      organizationRef: organization.id,
      roomRef: room.id,
      userRefOwner: userRef,
      userCreator: userRef === viewer.userRef ? undefined : viewer.user,
      title: readText(sent.title),
      memo: readText(sent.memo),
      ...times,
      createDate: new Date().toISOString(),
      attendees: readAttendees(data, sent.attendees, []),
      refundThreshold: room.bookingRefundThreshold,
      isCheckInRequired: paymentType === PAYMENT_TYPE_FREE && room.bookingAutoReleaseEnabled,
    };
    const payment = charge(data, {
      organization,
      userRef,
      paymentType,
      paymentMethodId: body.paymentMethodId,
      price: getBookingPrice(call, room, times, body),
      billItemType: BILL_ITEM_TYPE_ROOM_BOOKING,
      title: `${room.title}, ${organization.title}`,
      onPaid: () => {
        const { payment: _, ...money } = booking.transaction?.money ?? {};
        Object.assign(booking, { purchaseStatus: undefined, transaction: { money: { ...money, status: 'APPROVED' } } });
      },
      onFailed: () => removeWhere(data.roomBookings, ({ id }) => id === booking.id),
    });
    const requestId = payment.transaction?.money?.payment?.requestId;
    Object.assign(booking, payment, requestId && { purchaseStatus: BOOKING_PURCHASE_IN_PROCESS });
    data.roomBookings.push(booking);
    return {
      roomBooking: presentRoomBooking(call, booking),
      ...(requestId && { paymentRequest: { id: requestId } }),
    };
  });

  open.get('/room_bookings/v1.0/:bookingId', (call) => {
    releaseBookings(call.data);
    const booking = findBooking(call.data, call.parameters.bookingId);
    findVisibleRoom(call, booking.roomRef);
    return { roomBooking: presentRoomBooking(call, booking) };
  });

  put('/room_bookings/v1.0/:bookingId', (call) => {
    const { data, body, parameters, viewer } = call;
    const booking = findBooking(data, parameters.bookingId);
    const isAdmin = isAdministrator(call, booking.organizationRef);
    allowIf(!booking.isGCalImported && (isAdmin || booking.userRefOwner === viewer.userRef));

    const sent = readObject(body.roomBooking);
    const times = readTimes(sent);
    const hasMoved = times.dateStart !== booking.dateStart || times.dateEnd !== booking.dateEnd;
    if (hasMoved) {
      const room = findRecord(data.rooms, booking.roomRef, exceptions.EXCEPTION_ROOM_NOT_FOUND);
      if (times.dateStart !== booking.dateStart && Date.parse(booking.dateStart) < Date.now())
        throw new Refusal(exceptions.EXCEPTION_BOOKING_ALREADY_STARTED, 'The booking has already started.');
      checkTimes(call, room, times, isAdmin, booking.id);
    }
    if (hasMoved || body.priceCredits !== undefined || body.priceMoney !== undefined)
      changePrice(call, booking, times, isAdmin);
    Object.assign(booking, times, {
      title: readText(sent.title),
      memo: readText(sent.memo),
      attendees: readAttendees(data, sent.attendees, booking.attendees ?? []),
    });
    return { roomBooking: presentRoomBooking(call, booking) };
  });

  remove('/room_bookings/v1.0/:bookingId', (call) => {
    const { data, parameters, viewer } = call;
    const booking = findBooking(data, parameters.bookingId);
    const isAdmin = isAdministrator(call, booking.organizationRef);
    const isOwn = booking.userRefOwner === viewer.userRef && !paymentTypeIsExternal(booking.paymentType);
    allowIf(!booking.isGCalImported && (isAdmin || isOwn));
    Object.assign(booking, { deleteDate: new Date().toISOString(), userDeletedBy: viewer.user });
    const isTooLate = isRefundThresholdPassed(booking.refundThreshold, booking.dateStart);
    return { refund: isTooLate ? {} : refund(data, booking.organizationRef, booking.userRefOwner, booking) };
  });

  remove('/room_bookings/v1.0/attendees/:attendeeId', (call) => {
    const { data, parameters, viewer } = call;
    const isIt = ({ id }: { id: string }) => id === parameters.attendeeId;
    const booking = data.roomBookings.find(({ attendees }) => attendees?.some(isIt));
    if (!booking) throw new Refusal(exceptions.EXCEPTION_BOOKING_NOT_FOUND, 'Nobody is invited there.', 404);
    const attendee = booking.attendees?.find(isIt);
    allowIf(
      isAdministrator(call, booking.organizationRef) ||
        booking.userRefOwner === viewer.userRef ||
        attendee?.user?.id === viewer.userRef,
    );
    booking.attendees = booking.attendees?.filter((each) => each !== attendee);
  });
};

const getStart = ({ dateStart }: RoomBooking) => dateStart;

/** What takes place between the two instants of the query, in milliseconds. */
function filterWindow(bookings: Booking[], { startDate, endDate }: Call['query']): Booking[] {
  return bookings.filter(
    ({ dateStart, dateEnd }) =>
      (!startDate || Date.parse(dateEnd) > Number(startDate)) && (!endDate || Date.parse(dateStart) < Number(endDate)),
  );
}

export function findVisibleRoom(call: Pick<Call, 'data'> & { viewer?: Call['viewer'] }, roomId: unknown): Room {
  const room = findRecord(call.data.rooms, roomId, exceptions.EXCEPTION_ROOM_NOT_FOUND);
  allowIf(hasMembershipVisibilityAccess(getRole(call, room.organizationRef), room.visibilityType));
  return room;
}

const findBooking = (data: Data, id: unknown) =>
  findRecord(data.roomBookings, id, exceptions.EXCEPTION_BOOKING_NOT_FOUND);

export const getUnitPrice = ({ isCreditsEnabled, isMoneyEnabled, priceCredits, priceMoney }: Room) => ({
  credits: isCreditsEnabled ? priceCredits : undefined,
  money: isMoneyEnabled ? priceMoney : undefined,
});

function readTimes({ dateStart, dateEnd }: Record<string, unknown>) {
  const [start, end] = [dateStart, dateEnd].map((date) => getTimestamp(date as number | string)) as [number, number];
  if (!(start < end))
    throw new Refusal(exceptions.EXCEPTION_BOOKING_UNALLOWED_TIME_PERIOD, 'The booking ends before it starts.');
  return { dateStart: new Date(start).toISOString(), dateEnd: new Date(end).toISOString() };
}

/** People who stay invited keep their entries. */
function readAttendees(data: Data, sent: unknown, invited: NonNullable<Booking['attendees']>) {
  const userRefs = (Array.isArray(sent) ? sent : []).map((attendee) => readObject(readObject(attendee).user).id);
  return data.accounts
    .filter(({ userRef }) => userRefs.includes(userRef))
    .map(
      ({ userRef }) => invited.find(({ user }) => user?.id === userRef) ?? { id: createId(), user: { id: userRef } },
    );
}

function checkBooker(call: Call, room: Room) {
  const membership = call.data.memberships.find(
    ({ userRef, organizationRef }) => userRef === call.viewer.userRef && organizationRef === room.organizationRef,
  );
  const isVisible = hasMembershipVisibilityAccess(getRole(call, room.organizationRef), room.visibilityType);
  if (!isVisible || getRoomIsAssignedNotToMe({ membership, room }))
    throw new Refusal(exceptions.EXCEPTION_BOOKING_BOOKER_INVALID, 'The room is for others.');
}

/** Whether a room can be booked between two instants, by whom. Administrators only need the room to be free. */
function checkTimes(
  call: Call,
  room: Room,
  { dateStart, dateEnd }: Pick<RoomBooking, 'dateEnd' | 'dateStart'>,
  isAdmin: boolean,
  bookingId?: string,
) {
  const [start, end] = [Date.parse(dateStart), Date.parse(dateEnd)];
  if (end <= Date.now()) throw new Refusal(exceptions.EXCEPTION_BOOKING_PAST_DATE, 'That time has passed.');

  const pause = convertFromPreparationToMin(room.preparationMinutes) * MINUTE;
  const isTaken = call.data.roomBookings.some(
    (other) =>
      other.roomRef === room.id &&
      other.id !== bookingId &&
      !other.deleteDate &&
      start < Date.parse(other.dateEnd) + pause &&
      end > Date.parse(other.dateStart) - pause,
  );
  if (isTaken) throw new Refusal(exceptions.EXCEPTION_BOOKING_CONFLICT, 'Somebody else was faster.');
  if (isAdmin) return;

  const organization = findOrganization(call, room.organizationRef);
  const role = getRole(call, organization.id);
  const viewed = { organization, membership: role && { roleType: role } };
  const day = getDateObjectFromInTimezone({ date: start, timezoneId: organization.timezoneId });
  const [opens, closes] = [getScheduleDateFrom(viewed, day), getScheduleDateTo(viewed, day)].map(getTimestamp) as [
    number,
    number,
  ];
  if (isRoomBookingDateDisabled({ ...viewed, timestamp: start }))
    throw new Refusal(exceptions.EXCEPTION_BOOKING_DAY_UNAVAILABLE, 'The location is closed on that day.');
  const isTooFar = isRoomBookingDateLimitExceed(organization, { dateMsec: start, nowTimestamp: Date.now() });
  const isTooLong = room.maximumTime < 1440 && end - start > room.maximumTime * MINUTE;
  if (isTooFar || isTooLong || start < opens || end > closes)
    throw new Refusal(exceptions.EXCEPTION_BOOKING_UNALLOWED_TIME_PERIOD, 'The room cannot be booked for that time.');
  if (end - start < getRoomBookingMinimumTimeMsec({ room, scheduleFromMsec: opens, scheduleUntilMsec: closes }))
    throw new Refusal(exceptions.EXCEPTION_BOOKING_ROOM_MIN_TIME_INVALID, 'The booking is too short.');
}

function checkFreeBookings(data: Data, room: Room, userRef: string) {
  const organization = data.organizations.find(({ id }) => id === room.organizationRef);
  if (organization?.roomBookForFree !== 'ORGANIZATION_ROOM_BOOK_FOR_FREE_ONE_ACTIVE') return;
  const hasOne = data.roomBookings.some(
    (booking) =>
      booking.organizationRef === room.organizationRef &&
      booking.userRefOwner === userRef &&
      booking.paymentType === PAYMENT_TYPE_FREE &&
      !booking.deleteDate &&
      Date.parse(booking.dateEnd) > Date.now(),
  );
  if (hasOne) throw new Refusal(exceptions.EXCEPTION_ROOM_BOOK_FOR_FREE_LIMIT_EXCEEDED, 'One free booking at a time.');
}

/** Members pay what the room costs; an administrator may name another price. */
function getBookingPrice(
  call: Call,
  room: Room,
  { dateStart, dateEnd }: Pick<RoomBooking, 'dateEnd' | 'dateStart'>,
  { priceCredits, priceMoney }: Record<string, unknown>,
) {
  const organization = findOrganization(call, room.organizationRef);
  const hours = (Date.parse(dateEnd) - Date.parse(dateStart)) / HOUR;
  const price = getPrice(organization, getUnitPrice(room), hours);
  if (!isAdministrator(call, organization.id)) return price;
  return {
    ...price,
    ...(typeof priceCredits === 'number' && { creditsAmount: priceCredits }),
    ...(typeof priceMoney === 'number' && getMoney(getPrice(organization, { money: priceMoney }, 1))),
  };
}

const getMoney = ({ moneyAmount, moneyGrossAmount }: ReturnType<typeof getPrice>) => ({
  moneyAmount,
  moneyGrossAmount,
});

/** A longer or shorter booking costs more or less. What was paid by card or isn't paid at all stays as it is. */
function changePrice(
  call: Call,
  booking: Booking,
  times: Pick<RoomBooking, 'dateEnd' | 'dateStart'>,
  isAdmin: boolean,
) {
  const { data, body } = call;
  const { paymentType = '', transaction, billItem } = booking;
  const length = (each: typeof times) => Date.parse(each.dateEnd) - Date.parse(each.dateStart);
  const hasPrice = isAdmin && (typeof body.priceCredits === 'number' || typeof body.priceMoney === 'number');
  if (!hasPrice && length(times) === length(booking)) return;

  const room = findRecord(data.rooms, booking.roomRef, exceptions.EXCEPTION_ROOM_NOT_FOUND);
  const price = getBookingPrice(call, room, times, body);
  if (paymentTypeIsCredits(paymentType) && transaction?.credits) {
    const { creditsAmount = 0 } = price;
    const paid = Math.abs(transaction.credits.amount);
    changeCredits(data, booking.organizationRef, booking.userRefOwner, paymentType, paid - creditsAmount);
    booking.transaction = { credits: { ...transaction.credits, amount: -creditsAmount } };
  } else if (paymentTypeIsBill(paymentType) && billItem)
    booking.billItem = { ...billItem, amount: price.moneyAmount, grossAmount: price.moneyGrossAmount ?? 0 };
  else if (paymentTypeIsExternal(paymentType) && hasPrice && transaction?.money)
    booking.transaction = { money: { ...transaction.money, amount: price.moneyGrossAmount ?? 0 } };
  else if (!isAdmin && paymentType !== PAYMENT_TYPE_FREE)
    throw new Refusal(
      exceptions.EXCEPTION_BOOKING_BILL_PRICE_CHANGE_NOT_ALLOWED,
      'The length of a booking that was paid by card stays.',
    );
}

/** Gives rooms free that nobody has paid for in time, or where nobody has checked in. */
function releaseBookings(data: Data) {
  const now = Date.now();
  removeWhere(
    data.roomBookings,
    ({ purchaseStatus, createDate }) =>
      purchaseStatus === BOOKING_PURCHASE_IN_PROCESS && Date.parse(createDate ?? '') + PAYMENT_TIME < now,
  );
  for (const booking of data.roomBookings) {
    if (!booking.isCheckInRequired || booking.isCheckedIn || booking.deleteDate) continue;
    const room = data.rooms.find(({ id }) => id === booking.roomRef);
    const minutes = autoReleaseMinutes[room?.bookingAutoReleaseInterval ?? ''] ?? 5;
    if (Date.parse(booking.dateStart) + minutes * MINUTE < now) booking.deleteDate = new Date(now).toISOString();
  }
}
