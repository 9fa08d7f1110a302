import { hasMembershipRoleDesksAccess } from '@/data/access/access';
import { EXCEPTION_BOOKING_ALREADY_STARTED, EXCEPTION_BOOKING_NOT_FOUND } from '@/data/api/exceptions';
import { NOTIFICATION_TYPE_DESK_BOOKING_CREATED } from '@/data/records/notification';
import { assertAllowed, findBuyerRef, findOrganization, getRole, isAdministrator } from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import { assertBookerCanUsePayer, canCancelBooking, canReadPayment, notifyBooker } from '../../bookings';
import { cancelDeskBooking } from '../../cancellations';
import type { Data } from '../../data/data';
import { filterHistory, isUpcoming, overlapsRange } from '../../history';
import { buy } from '../../money/purchases';
import { notifyAdministrators } from '../../notifications';
import { paginate } from '../../paging';
import { findNotDeleted, findRecord, parseObject, parseString, removeWhere } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { findDesk, findDeskOfBooking, isDeskVisible } from '../desks/access';
import { getDeskOffer } from '../desks/prices';
import { assertCanBook, assertSeatsAvailable, parseDay, parseSeats } from './rules';
import { serializeDeskBooking } from './serialize';

type Booking = Data['deskBookings'][number];

export const addRoutes: AddAreaRoutes = ({ post, put, delete: remove, open }) => {
  open.get('/desk_bookings/v1.1', (call) => {
    const { data, query, viewer } = call;
    const response = (found: Booking[]) =>
      paginate(
        'deskBookings',
        found,
        query,
        ({ startDate }) => startDate,
        (booking) => serializeDeskBooking(call, booking),
      );
    const { 'startDate[lt]': until, 'endDate[gt]': from } = query;
    const bookings = data.deskBookings.filter(({ startDate, endDate }) =>
      overlapsRange(startDate, endDate, { from, until }),
    );
    if (query.userRef) return response(filterHistory(call, bookings, ({ userRefOwner }) => userRefOwner));
    const organization = findOrganization(call, query.organizationRef);
    assertAllowed(hasMembershipRoleDesksAccess(getRole(call, organization.id), organization));
    const visibleDesks = data.desks.filter(
      (desk) => desk.organizationRef === organization.id && isDeskVisible(call, desk),
    );
    const deskIds = new Set(visibleDesks.map(({ id }) => id));
    const current = bookings.filter(
      ({ deleteDate, deskRef, organizationRef, userRefOwner }) =>
        !deleteDate &&
        organizationRef === organization.id &&
        (deskIds.has(deskRef) || userRefOwner === viewer?.userRef),
    );
    return response(current);
  });

  post('/desk_bookings/v1.1', (call) => {
    const { data, viewer } = call;
    const sent = parseObject(call.body.deskBooking);
    const desk = findDesk(call, sent.deskRef);
    const organization = findOrganization(call, desk.organizationRef);
    const userRef = findBuyerRef(call, organization.id, sent.userRefOwner);

    const seats = parseSeats(sent.seats);
    const day = parseDay(sent.startDate, organization);
    assertCanBook(call, desk, day, userRef);
    assertSeatsAvailable(call, desk, { ...day, seats });

    const { item, paymentRequest } = buy<Booking>(call, {
      ...getDeskOffer(call, desk, userRef, seats),
      paymentType: parseString(sent.paymentType),
      sold: desk,
      title: `${desk.title}, ${organization.title}`,
      create: (payment) => {
        const booking: Booking = {
          id: createId(),
          organizationRef: organization.id,
          deskRef: desk.id,
          userRefOwner: userRef,
          userCreator: { id: viewer.userRef },
          memo: parseString(sent.memo),
          seats,
          ...day,
          createDate: new Date().toISOString(),
          ...payment,
        };
        data.deskBookings.push(booking);
        return booking;
      },
      remove: ({ id }) => removeWhere(data.deskBookings, (booking) => booking.id === id),
      onBought: ({ id }) =>
        notifyAdministrators(call, organization.id, NOTIFICATION_TYPE_DESK_BOOKING_CREATED, {
          desk,
          deskBooking: { id },
        }),
    });
    return { deskBooking: serializeDeskBooking(call, item), paymentRequest };
  });

  open.get('/desk_bookings/v1.1/:deskBookingId', (call) => {
    const booking = findRecord(call.data.deskBookings, call.parameters.deskBookingId, EXCEPTION_BOOKING_NOT_FOUND);
    assertAllowed(canReadPayment(call, booking) || isDeskVisible(call, findDeskOfBooking(call, booking)));
    return { deskBooking: serializeDeskBooking(call, booking) };
  });

  put('/desk_bookings/v1.1/:deskBookingId', (call) => {
    const booking = findUncancelledBooking(call.data, call.parameters.deskBookingId);
    const isAdmin = isAdministrator(call, booking.organizationRef);
    assertAllowed(isAdmin || isOwner(call, booking));
    if (!isAdmin && !isUpcoming(booking.startDate))
      throw new RequestError(EXCEPTION_BOOKING_ALREADY_STARTED, 'It is too late to move the booking.');

    const sent = parseObject(call.body.deskBooking);
    const day = parseDay(sent.startDate, findOrganization(call, booking.organizationRef));
    const isMoved = day.startDate !== booking.startDate;
    if (isMoved) {
      const desk = findDesk(call, booking.deskRef);
      assertCanBook(call, desk, day, booking.userRefOwner);
      if (!isAdmin) assertBookerCanUsePayer(call.data, booking, 'DeskBooking');
      assertSeatsAvailable(call, desk, { ...day, seats: booking.seats });
    }
    Object.assign(booking, day, { memo: parseString(sent.memo) });
    if (isMoved) notifyBooker(call, booking, 'moved');
    return { deskBooking: serializeDeskBooking(call, booking) };
  });

  remove('/desk_bookings/v1.1/:deskBookingId', (call) => {
    const booking = findUncancelledBooking(call.data, call.parameters.deskBookingId);
    assertAllowed(canCancelBooking(call, booking));
    return { refund: cancelDeskBooking(call, booking) };
  });
};

const isOwner = ({ viewer }: Call, { userRefOwner }: Booking) => userRefOwner === viewer.userRef;

/** Finds a booking to change. Cancelled bookings can only be read. */
const findUncancelledBooking = (data: Data, id: unknown) =>
  findNotDeleted(data.deskBookings, id, EXCEPTION_BOOKING_NOT_FOUND);
