import { EXCEPTION_BOOKING_ALREADY_STARTED, EXCEPTION_BOOKING_NOT_FOUND } from '@/data/api/exceptions';
import { hasMembershipRoleDesksAccess } from '@/data/helpers/access';
import { NOTIFICATION_TYPE_DESK_BOOKING_CREATED } from '@/data/records/notification';
import { allowIf, findBuyer, findOrganization, getRole, isAdministrator } from '../../access';
import type { Area, Call } from '../../api';
import { checkPayer, mayCancel, mayReadPayment, tellBooker } from '../../bookings';
import { cancelDeskBooking } from '../../cancellations';
import type { Data } from '../../data/data';
import { filterHistory, isAhead, isInWindow } from '../../history';
import { buy } from '../../money/purchases';
import { notify } from '../../notifications';
import { answerPage } from '../../paging';
import { findCurrent, findRecord, readObject, readText, removeWhere } from '../../records';
import { Refusal } from '../../refusal';
import { createId } from '../../secrets';
import { findDesk, findDeskOf, isDeskVisible } from '../desks/access';
import { getDeskOffer } from '../desks/prices';
import { presentDeskBooking } from './present';
import { checkBooker, checkDay, readDay, readSeats } from './rules';

type Booking = Data['deskBookings'][number];

export const calls: Area = ({ post, put, delete: remove, open }) => {
  open.get('/desk_bookings/v1.1', (call) => {
    const { data, query, viewer } = call;
    const answer = (found: Booking[]) =>
      answerPage(
        'deskBookings',
        found,
        query,
        ({ startDate }) => startDate,
        (booking) => presentDeskBooking(call, booking),
      );
    const { 'startDate[lt]': until, 'endDate[gt]': from } = query;
    const bookings = data.deskBookings.filter(({ startDate, endDate }) =>
      isInWindow(startDate, endDate, { from, until }),
    );
    if (query.userRef) return answer(filterHistory(call, bookings, ({ userRefOwner }) => userRefOwner));
    const organization = findOrganization(call, query.organizationRef);
    allowIf(hasMembershipRoleDesksAccess(getRole(call, organization.id), organization));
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
    return answer(current);
  });

  post('/desk_bookings/v1.1', (call) => {
    const { data, viewer } = call;
    const sent = readObject(call.body.deskBooking);
    const desk = findDesk(call, sent.deskRef);
    const organization = findOrganization(call, desk.organizationRef);
    const userRef = findBuyer(call, organization.id, sent.userRefOwner);

    const seats = readSeats(sent.seats);
    const day = readDay(sent.startDate, organization);
    checkBooker(call, desk, day, userRef);
    checkDay(call, desk, { ...day, seats });

    const { item, paymentRequest } = buy<Booking>(call, {
      ...getDeskOffer(call, desk, userRef, seats),
      paymentType: readText(sent.paymentType),
      sold: desk,
      title: `${desk.title}, ${organization.title}`,
      create: (payment) => {
        const booking: Booking = {
          id: createId(),
          organizationRef: organization.id,
          deskRef: desk.id,
          userRefOwner: userRef,
          userCreator: { id: viewer.userRef },
          memo: readText(sent.memo),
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
        notify(call, organization.id, NOTIFICATION_TYPE_DESK_BOOKING_CREATED, { desk, deskBooking: { id } }),
    });
    return { deskBooking: presentDeskBooking(call, item), paymentRequest };
  });

  open.get('/desk_bookings/v1.1/:deskBookingId', (call) => {
    const booking = findRecord(call.data.deskBookings, call.parameters.deskBookingId, EXCEPTION_BOOKING_NOT_FOUND);
    allowIf(mayReadPayment(call, booking) || isDeskVisible(call, findDeskOf(call, booking)));
    return { deskBooking: presentDeskBooking(call, booking) };
  });

  put('/desk_bookings/v1.1/:deskBookingId', (call) => {
    const booking = findCurrentBooking(call.data, call.parameters.deskBookingId);
    const isAdmin = isAdministrator(call, booking.organizationRef);
    allowIf(isAdmin || isOwner(call, booking));
    if (!isAdmin && !isAhead(booking.startDate))
      throw new Refusal(EXCEPTION_BOOKING_ALREADY_STARTED, 'It is too late to move the booking.');

    const sent = readObject(call.body.deskBooking);
    const day = readDay(sent.startDate, findOrganization(call, booking.organizationRef));
    const isMoved = day.startDate !== booking.startDate;
    if (isMoved) {
      const desk = findDesk(call, booking.deskRef);
      checkBooker(call, desk, day, booking.userRefOwner);
      if (!isAdmin) checkPayer(call.data, booking, 'DeskBooking');
      checkDay(call, desk, { ...day, seats: booking.seats });
    }
    Object.assign(booking, day, { memo: readText(sent.memo) });
    if (isMoved) tellBooker(call, booking, 'moved');
    return { deskBooking: presentDeskBooking(call, booking) };
  });

  remove('/desk_bookings/v1.1/:deskBookingId', (call) => {
    const booking = findCurrentBooking(call.data, call.parameters.deskBookingId);
    allowIf(mayCancel(call, booking));
    return { refund: cancelDeskBooking(call, booking) };
  });
};

const isOwner = ({ viewer }: Call, { userRefOwner }: Booking) => userRefOwner === viewer.userRef;

/** A cancelled booking can be read, and no more. */
const findCurrentBooking = (data: Data, id: unknown) => findCurrent(data.deskBookings, id, EXCEPTION_BOOKING_NOT_FOUND);
