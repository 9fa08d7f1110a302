import * as exceptions from '@/data/api/exceptions';
import { hasMembershipRoleRoomsAccess } from '@/data/helpers/access';
import { NOTIFICATION_TYPE_ROOM_BOOKING_CREATED } from '@/data/records/notification';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import type { RoomBooking } from '@/data/records/roomBooking';
import { allowAdministrator, allowIf, findBuyer, findOrganization, getRole, isAdministrator } from '../../access';
import type { Area, Call, OpenCall } from '../../api';
import { mayCancel, mayReadPayment, tellBooker } from '../../bookings';
import { cancelRoomBooking } from '../../cancellations';
import type { Data } from '../../data/data';
import { readName } from '../../fields';
import { filterHistory, isInWindow } from '../../history';
import { buy } from '../../money/purchases';
import { notify } from '../../notifications';
import { answerPage } from '../../paging';
import { findCurrent, findRecord, readDate, readObject, readText, removeWhere } from '../../records';
import { Refusal } from '../../refusal';
import { createId } from '../../secrets';
import { findRoom, findRoomOf, findVisibleRoom, isRoomVisible } from '../rooms/access';
import { isInvited, presentRoomBooking } from './present';
import { changePrice, getRoomOffer } from './prices';
import { remindBookers } from './reminders';
import { checkBooker, checkFreeBookings, checkMove, checkTimes, releaseRooms } from './rules';

type Booking = Data['roomBookings'][number];

export const calls: Area = ({ post, put, delete: remove, open, catchUp }) => {
  catchUp(releaseRooms);
  catchUp(remindBookers);

  open.get('/room_bookings/v1.0', (call) => {
    const { data, query } = call;
    if (query.userRef) return answerHistory(call);
    const bookings = filterBookings(data.roomBookings, query);
    const organization = findOrganization(call, query.organizationRef);
    allowIf(hasMembershipRoleRoomsAccess(getRole(call, organization.id), organization));
    const visibleRooms = data.rooms.filter(
      (room) => room.organizationRef === organization.id && isRoomVisible(call, room),
    );
    const roomIds = new Set(visibleRooms.map(({ id }) => id));
    const current = bookings.filter(({ deleteDate, roomRef }) => !deleteDate && roomIds.has(roomRef));
    return answerBookings(call, current);
  });

  open.get('/users/v1.1/:userRef/room_bookings', (call) =>
    answerHistory({ ...call, query: { ...call.query, userRef: call.parameters.userRef } }),
  );

  open.get('/rooms/v1.0/:roomId/bookings', (call) => {
    const { data, query, parameters } = call;
    const room = findVisibleRoom(call, parameters.roomId);
    const current = filterBookings(data.roomBookings, query).filter(
      ({ roomRef, deleteDate }) => roomRef === room.id && !deleteDate,
    );
    return answerBookings(call, current);
  });

  post('/room_bookings/v1.0', (call) => {
    const { data, viewer } = call;
    const sent = readObject(call.body.roomBooking);
    const room = findRoom(call, sent.roomRef);
    const organization = findOrganization(call, room.organizationRef);
    const isAdmin = isAdministrator(call, organization.id);
    const userRef = findBuyer(call, organization.id, sent.userRefOwner);

    const title = readName(sent.title);
    const times = readTimes(sent);
    const paymentType = readText(sent.paymentType);
    checkBooker(call, room, times);
    checkTimes(call, room, times);
    if (paymentType === PAYMENT_TYPE_FREE && !isAdmin) checkFreeBookings(call, room, userRef);

    const { item, paymentRequest } = buy<Booking>(call, {
      ...getRoomOffer(call, room, userRef, times),
      paymentType,
      sold: room,
      title: `${room.title}, ${organization.title}`,
      create: (payment) => {
        const booking: Booking = {
          id: createId(),
          organizationRef: organization.id,
          roomRef: room.id,
          userRefOwner: userRef,
          userCreator: { id: viewer.userRef },
          title,
          memo: readText(sent.memo),
          ...times,
          createDate: new Date().toISOString(),
          attendees: readAttendees(data, sent.attendees, []),
          refundThreshold: room.bookingRefundThreshold,
          isCheckInRequired: paymentType === PAYMENT_TYPE_FREE && room.bookingAutoReleaseEnabled,
          isCheckedIn: false,
          ...payment,
        };
        data.roomBookings.push(booking);
        return booking;
      },
      remove: ({ id }) => removeWhere(data.roomBookings, (booking) => booking.id === id),
      onBought: ({ id }) =>
        notify(call, organization.id, NOTIFICATION_TYPE_ROOM_BOOKING_CREATED, { room, roomBooking: { id } }),
    });
    return { roomBooking: presentRoomBooking(call, item), paymentRequest };
  });

  open.get('/room_bookings/v1.0/:bookingId', (call) => {
    const booking = findBooking(call.data, call.parameters.bookingId);
    allowIf(
      isInvited(call, booking) || mayReadPayment(call, booking) || isRoomVisible(call, findRoomOf(call, booking)),
    );
    return { roomBooking: presentRoomBooking(call, booking) };
  });

  put('/room_bookings/v1.0/:bookingId', (call) => {
    const { data, body, parameters } = call;
    const booking = findCurrentBooking(data, parameters.bookingId);
    allowIf(!booking.isGCalImported && (isOwner(call, booking) || isAdministrator(call, booking.organizationRef)));

    const sent = readObject(body.roomBooking);
    const times = readTimes(sent);
    const title = readName(sent.title);
    const invited = booking.attendees ?? [];
    const attendees = readAttendees(data, sent.attendees, invited);
    const room = findRoomOf(call, booking);
    const isMoved = times.dateStart !== booking.dateStart || times.dateEnd !== booking.dateEnd;
    if (isMoved) checkMove(call, room, booking, times);
    // Others read it: whoever has left the location writes nothing new there.
    if (title !== booking.title || attendees.some((attendee) => !invited.includes(attendee))) {
      const organization = findOrganization(call, booking.organizationRef);
      allowIf(hasMembershipRoleRoomsAccess(getRole(call, organization.id), organization));
    }
    const refund = changePrice(call, room, booking, times);
    Object.assign(booking, times, {
      title,
      memo: readText(sent.memo),
      attendees,
      // Whoever has come before it was moved comes again.
      ...(times.dateStart !== booking.dateStart && { isCheckedIn: false, moveDate: new Date().toISOString() }),
    });
    if (isMoved) tellBooker(call, booking, 'moved');
    return { roomBooking: presentRoomBooking(call, booking), refund };
  });

  post('/room_bookings/v1.0/:bookingId/check_in', (call) => {
    const booking = findCurrentBooking(call.data, call.parameters.bookingId);
    allowAdministrator(call, booking.organizationRef);
    booking.isCheckedIn = true;
  });

  remove('/room_bookings/v1.0/:bookingId', (call) => {
    const booking = findCurrentBooking(call.data, call.parameters.bookingId);
    allowIf(!booking.isGCalImported && mayCancel(call, booking));
    return { refund: cancelRoomBooking(call, booking) };
  });

  remove('/room_bookings/v1.0/attendees/:attendeeId', (call) => {
    const { data, parameters, viewer } = call;
    const isIt = ({ id }: { id: string }) => id === parameters.attendeeId;
    const booking = data.roomBookings.find(({ attendees }) => attendees?.some(isIt));
    // Somebody else was faster, and what was asked for is the case.
    if (!booking) return;
    const attendee = booking.attendees?.find(isIt);
    allowIf(
      isAdministrator(call, booking.organizationRef) || isOwner(call, booking) || attendee?.user?.id === viewer.userRef,
    );
    booking.attendees = booking.attendees?.filter((each) => each !== attendee);
  });
};

/** Somebody's bookings. */
function answerHistory(call: OpenCall) {
  const { data, query } = call;
  const bookings = filterHistory(call, filterBookings(data.roomBookings, query), ({ userRefOwner }) => userRefOwner);
  return answerBookings(call, bookings);
}

const answerBookings = (call: OpenCall, bookings: Booking[]) =>
  answerPage('roomBookings', bookings, call.query, getStart, (booking) => presentRoomBooking(call, booking));

const getStart = ({ dateStart }: RoomBooking) => dateStart;

const isOwner = ({ viewer }: Call, { userRefOwner }: Booking) => userRefOwner === viewer.userRef;

/** The query names its window in milliseconds. */
const filterBookings = (bookings: Booking[], { startDate, endDate }: Call['query']) =>
  bookings.filter(({ dateStart, dateEnd }) =>
    isInWindow(dateStart, dateEnd, { from: startDate && Number(startDate), until: endDate && Number(endDate) }),
  );

const findBooking = (data: Data, id: unknown) =>
  findRecord(data.roomBookings, id, exceptions.EXCEPTION_BOOKING_NOT_FOUND);

/** A cancelled booking can be read, and no more. */
const findCurrentBooking = (data: Data, id: unknown) =>
  findCurrent(data.roomBookings, id, exceptions.EXCEPTION_BOOKING_NOT_FOUND);

function readTimes(sent: Record<string, unknown>) {
  const [dateStart = '', dateEnd = ''] = [sent.dateStart, sent.dateEnd].map(readDate);
  if (!(Date.parse(dateStart) < Date.parse(dateEnd)))
    throw new Refusal(exceptions.EXCEPTION_BOOKING_UNALLOWED_TIME_PERIOD, 'The booking ends before it starts.');
  return { dateStart, dateEnd };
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
