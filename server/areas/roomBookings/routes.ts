/*
 * Serves room bookings over HTTP: listing, creating, moving, checking in, cancelling and removing
 * attendees, and registers two recurring jobs for bookings. Handlers look up the record, check the
 * viewer's rights, parse the input and only then change anything, so a failed check leaves the
 * booking as it was. They all work on the shared roomBookings array in the call's data, changing
 * bookings in place. Payment, cancellation and time rules are delegated to helpers, while the
 * functions at the bottom turn request input into times, attendees and filtered lists.
 */
import { hasMembershipRoleRoomsAccess } from '@/data/access/access';
import * as exceptions from '@/data/api/exceptions';
import { NOTIFICATION_TYPE_ROOM_BOOKING_CREATED } from '@/data/records/notification';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import type { RoomBooking } from '@/data/records/roomBooking';
import {
  assertAdministrator,
  assertAllowed,
  findBuyerRef,
  findOrganization,
  getRole,
  isAdministrator,
} from '../../access';
import type { AddAreaRoutes, Call, PublicCall } from '../../api';
import { canCancelBooking, canReadPayment, notifyBooker } from '../../bookings';
import { cancelRoomBooking } from '../../cancellations';
import type { Data } from '../../data/data';
import { parseSingleLineText } from '../../fields';
import { filterHistory, overlapsRange } from '../../history';
import { buy } from '../../money/purchases';
import { notifyAdministrators } from '../../notifications';
import { paginate } from '../../paging';
import { findNotDeleted, findRecord, parseDate, parseObject, parseString, removeWhere } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { findRoom, findRoomOfBooking, findVisibleRoom, isRoomVisible } from '../rooms/access';
import { changeBookingPrice, getRoomOffer } from './prices';
import { sendBookingReminders } from './reminders';
import {
  assertCanBook,
  assertCanChangeTimes,
  assertFreeBookingAllowed,
  assertRoomAvailable,
  cancelBookingsWithoutCheckIn,
} from './rules';
import { isAttendee, serializeRoomBooking } from './serialize';

type Booking = Data['roomBookings'][number];

export const addRoutes: AddAreaRoutes = ({ post, put, delete: remove, open, scheduleUpdate }) => {
  scheduleUpdate(cancelBookingsWithoutCheckIn);
  scheduleUpdate(sendBookingReminders);

  open.get('/room_bookings/v1.0', (call) => {
    const { data, query } = call;
    // Branches off before the organization lookup, so a user's history needs neither an
    // organizationRef nor a role in one organization.
    if (query.userRef) return createHistoryResponse(call);
    // Both range bounds are optional. filterBookings hands on a missing bound unchanged, because
    // Number(undefined) would turn it into NaN.
    const bookings = filterBookings(data.roomBookings, query);
    const organization = findOrganization(call, query.organizationRef);
    assertAllowed(hasMembershipRoleRoomsAccess(getRole(call, organization.id), organization));
    const visibleRooms = data.rooms.filter(
      (room) => room.organizationRef === organization.id && isRoomVisible(call, room),
    );
    // Bookings are matched through their rooms, so this set limits the list both to the
    // organization and to the rooms the viewer may see.
    const roomIds = new Set(visibleRooms.map(({ id }) => id));
    const current = bookings.filter(({ deleteDate, roomRef }) => !deleteDate && roomIds.has(roomRef));
    return createBookingsResponse(call, current);
  });

  // The path's userRef is spread in last and therefore wins over a userRef in the query string.
  open.get('/users/v1.1/:userRef/room_bookings', (call) =>
    createHistoryResponse({ ...call, query: { ...call.query, userRef: call.parameters.userRef } }),
  );

  open.get('/rooms/v1.0/:roomId/bookings', (call) => {
    const { data, query, parameters } = call;
    const room = findVisibleRoom(call, parameters.roomId);
    const current = filterBookings(data.roomBookings, query).filter(
      ({ roomRef, deleteDate }) => roomRef === room.id && !deleteDate,
    );
    return createBookingsResponse(call, current);
  });

  post('/room_bookings/v1.0', (call) => {
    const { data, viewer } = call;
    const sent = parseObject(call.body.roomBooking);
    const room = findRoom(call, sent.roomRef);
    const organization = findOrganization(call, room.organizationRef);
    const isAdmin = isAdministrator(call, organization.id);
    // The owner can differ from the viewer, which is why the booking below stores userRefOwner and
    // userCreator separately.
    const userRef = findBuyerRef(call, organization.id, sent.userRefOwner);

    const title = parseSingleLineText(sent.title);
    const times = parseTimes(sent);
    const paymentType = parseString(sent.paymentType);
    // These checks must stay ahead of buy, so that a rejected time or payment type never starts a
    // purchase.
    assertCanBook(call, room, times);
    assertRoomAvailable(call, room, times);
    // Administrators skip only this check; the two above run for them as well.
    if (paymentType === PAYMENT_TYPE_FREE && !isAdmin) assertFreeBookingAllowed(call, room, userRef);

    // buy receives the offer together with callbacks to store the booking, take it out again and
    // announce it. The booking's id links the three steps.
    const { item, paymentRequest } = buy<Booking>(call, {
      ...getRoomOffer(call, room, userRef, times),
      paymentType,
      sold: room,
      title: `${room.title}, ${organization.title}`,
      // The payment fields are spread last, so they win over fields of the same name. The room's
      // refund threshold is stored on the booking, so assigning the room a new one later doesn't
      // change this booking. Check-in is required only for free bookings in rooms with
      // auto-release enabled; a paid booking gets false whatever the room's setting.
      create: (payment) => {
        const booking: Booking = {
          id: createId(),
          organizationRef: organization.id,
          roomRef: room.id,
          userRefOwner: userRef,
          userCreator: { id: viewer.userRef },
          title,
          memo: parseString(sent.memo),
          ...times,
          createDate: new Date().toISOString(),
          attendees: parseAttendees(data, sent.attendees, []),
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
        notifyAdministrators(call, organization.id, NOTIFICATION_TYPE_ROOM_BOOKING_CREATED, {
          room,
          roomBooking: { id },
        }),
    });
    return { roomBooking: serializeRoomBooking(call, item), paymentRequest };
  });

  open.get('/room_bookings/v1.0/:bookingId', (call) => {
    const booking = findBooking(call.data, call.parameters.bookingId);
    // Any one of these is enough, so an attendee can open the booking even if the room is hidden
    // from them. The room is looked up only when the first two fail.
    assertAllowed(
      isAttendee(call, booking) ||
        canReadPayment(call, booking) ||
        isRoomVisible(call, findRoomOfBooking(call, booking)),
    );
    return { roomBooking: serializeRoomBooking(call, booking) };
  });

  put('/room_bookings/v1.0/:bookingId', (call) => {
    const { data, body, parameters } = call;
    const booking = findUncancelledBooking(data, parameters.bookingId);
    // Imported bookings are refused here even for administrators.
    assertAllowed(
      !booking.isGCalImported && (isOwner(call, booking) || isAdministrator(call, booking.organizationRef)),
    );

    const sent = parseObject(body.roomBooking);
    const times = parseTimes(sent);
    const title = parseSingleLineText(sent.title);
    const invited = booking.attendees ?? [];
    // Invitations that are kept come back as the same objects, which lets the includes check below
    // recognize new attendees by identity. The sent list replaces the old one, so leaving it out
    // removes everyone.
    const attendees = parseAttendees(data, sent.attendees, invited);
    const room = findRoomOfBooking(call, booking);
    const isMoved = times.dateStart !== booking.dateStart || times.dateEnd !== booking.dateEnd;
    // Unchanged times aren't checked again, so a title can still be edited when the existing times
    // would no longer pass the rules.
    if (isMoved) assertCanChangeTimes(call, room, booking, times);
    // Other users can see the title and attendees, so users who have lost access to the rooms can't change them.
    if (title !== booking.title || attendees.some((attendee) => !invited.includes(attendee))) {
      const organization = findOrganization(call, booking.organizationRef);
      assertAllowed(hasMembershipRoleRoomsAccess(getRole(call, organization.id), organization));
    }
    // Must run before Object.assign, while the booking still holds its old times to compare with
    // the new ones.
    const refund = changeBookingPrice(call, room, booking, times);
    // The arguments are evaluated before anything is assigned, so the dateStart comparison still
    // sees the old start. Moving 10:00–11:00 to 10:30–11:30 resets the check-in, while extending
    // it to 10:00–12:00 keeps it. Assigning the times in a separate, earlier statement would make
    // the comparison always false.
    Object.assign(booking, times, {
      title,
      memo: parseString(sent.memo),
      attendees,
      // If the booking is moved after a check-in, another check-in is necessary.
      ...(times.dateStart !== booking.dateStart && { isCheckedIn: false, moveDate: new Date().toISOString() }),
    });
    if (isMoved) notifyBooker(call, booking, 'moved');
    return { roomBooking: serializeRoomBooking(call, booking), refund };
  });

  post('/room_bookings/v1.0/:bookingId/check_in', (call) => {
    const booking = findUncancelledBooking(call.data, call.parameters.bookingId);
    assertAdministrator(call, booking.organizationRef);
    // Repeating a check-in has no further effect.
    booking.isCheckedIn = true;
  });

  remove('/room_bookings/v1.0/:bookingId', (call) => {
    const booking = findUncancelledBooking(call.data, call.parameters.bookingId);
    assertAllowed(!booking.isGCalImported && canCancelBooking(call, booking));
    return { refund: cancelRoomBooking(call, booking) };
  });

  remove('/room_bookings/v1.0/attendees/:attendeeId', (call) => {
    const { data, parameters, viewer } = call;
    // The id is that of the invitation, not of the user, so it identifies the booking as well as
    // the entry in it.
    const isRequested = ({ id }: { id: string }) => id === parameters.attendeeId;
    const booking = data.roomBookings.find(({ attendees }) => attendees?.some(isRequested));
    // The attendee was already removed.
    if (!booking) return;
    const attendee = booking.attendees?.find(isRequested);
    // Besides administrators and the owner, attendees may remove themselves, but not each other.
    assertAllowed(
      isAdministrator(call, booking.organizationRef) || isOwner(call, booking) || attendee?.user?.id === viewer.userRef,
    );
    booking.attendees = booking.attendees?.filter((each) => each !== attendee);
  });
};

/** Bookings of a single user. */
function createHistoryResponse(call: PublicCall) {
  const { data, query } = call;
  // Unlike the lists by organization and room, no deleteDate condition is applied here;
  // filterHistory gets the owner of each booking to select by.
  const bookings = filterHistory(call, filterBookings(data.roomBookings, query), ({ userRefOwner }) => userRefOwner);
  return createBookingsResponse(call, bookings);
}

const createBookingsResponse = (call: PublicCall, bookings: Booking[]) =>
  paginate('roomBookings', bookings, call.query, getStart, (booking) => serializeRoomBooking(call, booking));

const getStart = ({ dateStart }: RoomBooking) => dateStart;

/**
 * Having created a booking for someone else doesn't make the viewer its owner.
 */
const isOwner = ({ viewer }: Call, { userRefOwner }: Booking) => userRefOwner === viewer.userRef;

/** Keeps bookings within the time range of the query, whose timestamps are in milliseconds. */
const filterBookings = (bookings: Booking[], { startDate, endDate }: Call['query']) =>
  bookings.filter(({ dateStart, dateEnd }) =>
    overlapsRange(dateStart, dateEnd, { from: startDate && Number(startDate), until: endDate && Number(endDate) }),
  );

/**
 * Also finds cancelled bookings, so it suits reading; handlers that change a booking use
 * findUncancelledBooking.
 */
const findBooking = (data: Data, id: unknown) =>
  findRecord(data.roomBookings, id, exceptions.EXCEPTION_BOOKING_NOT_FOUND);

/** Finds a booking to change. Cancelled bookings can only be read. */
const findUncancelledBooking = (data: Data, id: unknown) =>
  findNotDeleted(data.roomBookings, id, exceptions.EXCEPTION_BOOKING_NOT_FOUND);

function parseTimes(sent: Record<string, unknown>) {
  const [dateStart = '', dateEnd = ''] = [sent.dateStart, sent.dateEnd].map(parseDate);
  // The negated comparison also rejects dates that can't be parsed, since any comparison with NaN
  // is false; a plain >= would let them through. Equal times, such as 10:00 to 10:00, are rejected
  // too.
  if (!(Date.parse(dateStart) < Date.parse(dateEnd)))
    throw new RequestError(exceptions.EXCEPTION_BOOKING_UNALLOWED_TIME_PERIOD, 'The booking ends before it starts.');
  return { dateStart, dateEnd };
}

/** Users who were already invited keep the id of their invitation. */
function parseAttendees(data: Data, sent: unknown, invited: NonNullable<Booking['attendees']>) {
  // Anything other than an array counts as an empty list.
  const userRefs = (Array.isArray(sent) ? sent : []).map((attendee) => parseObject(parseObject(attendee).user).id);
  // Going through the accounts instead of the sent list drops unknown users and merges duplicates.
  // With accounts A and B, sending B, B and X gives a single entry for B, and the result follows
  // the order of the accounts.
  return data.accounts
    .filter(({ userRef }) => userRefs.includes(userRef))
    .map(
      ({ userRef }) => invited.find(({ user }) => user?.id === userRef) ?? { id: createId(), user: { id: userRef } },
    );
}
