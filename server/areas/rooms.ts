import { hasMembershipRoleRoomsAccess } from '@/data/helpers/access';
import type { RoomBooking } from '@/data/records/roomBooking';
import { allowIf, findOrganization, getRole } from '../access';
import type { Area, Call } from '../api';
import { filterHistory, sortByDate } from '../history';
import { answerPage } from '../paging';
import { presentRoomBooking } from '../present';

export const rooms: Area = ({ get }) => {
  get('/room_bookings/v1.0', (call) => {
    const { data, query } = call;
    const present = (booking: RoomBooking) => presentRoomBooking(call, booking);
    if (!query.userRef) return { roomBookings: listForCalendar(call).map(present) };

    const bookings = filterHistory(call, data.roomBookings, ({ userRefOwner }) => userRefOwner);
    return answerPage(
      'roomBookings',
      sortByDate(bookings, ({ dateStart }) => dateStart, query.order),
      query,
      present,
    );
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
