import { hasMembershipRoleRoomsAccess } from '@/data/helpers/access';
import { allowIf, findOrganization, getRole } from '../access';
import type { Area, Call } from '../api';
import { filterHistory, sortByDate } from '../history';
import { answerPage } from '../paging';
import { presentRoomBooking } from '../present';

export const rooms: Area = ({ get }) => {
  get('/room_bookings/v1.0', (call) => {
    const bookings = call.query.userRef
      ? filterHistory(call, call.data.roomBookings, ({ userRefOwner }) => userRefOwner)
      : listForCalendar(call);
    const sorted = sortByDate(bookings, ({ dateStart }) => dateStart, call.query.order);
    return answerPage('roomBookings', sorted, call.query, (booking) => presentRoomBooking(call, booking));
  });
};

/** What takes place at a location between two instants. */
function listForCalendar(call: Call) {
  const { organizationRef, startDate, endDate } = call.query;
  const organization = findOrganization(call, organizationRef);
  allowIf(hasMembershipRoleRoomsAccess(getRole(call, organization.id), organization));
  return call.data.roomBookings.filter(
    (booking) =>
      booking.organizationRef === organizationRef &&
      !booking.deleteDate &&
      (!startDate || Date.parse(booking.dateEnd) > Number(startDate)) &&
      (!endDate || Date.parse(booking.dateStart) < Number(endDate)),
  );
}
