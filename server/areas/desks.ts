import { hasMembershipRoleDesksAccess } from '@/data/helpers/access';
import type { DeskBooking } from '@/data/records/deskBooking';
import { allowIf, findOrganization, getRole } from '../access';
import type { Area, Call } from '../api';
import { filterHistory, sortByDate } from '../history';
import { answerPage } from '../paging';
import { presentDeskBooking } from '../present';

export const desks: Area = ({ get }) => {
  get('/desk_bookings/v1.1', (call) => {
    const { data, query } = call;
    const present = (booking: DeskBooking) => presentDeskBooking(call, booking);
    if (!query.userRef) return { deskBookings: listForDay(call).map(present) };

    const bookings = filterHistory(call, data.deskBookings, ({ userRefOwner }) => userRefOwner);
    return answerPage(
      'deskBookings',
      sortByDate(bookings, ({ startDate }) => startDate, query.order),
      query,
      present,
    );
  });
};

/** Which seats of a location are taken between two instants. */
function listForDay(call: Call) {
  const { organizationRef, 'startDate[lt]': before, 'endDate[gt]': after } = call.query;
  const organization = findOrganization(call, organizationRef);
  allowIf(hasMembershipRoleDesksAccess(getRole(call, organization.id), organization));
  return call.data.deskBookings.filter(
    (booking) =>
      booking.organizationRef === organizationRef &&
      !booking.deleteDate &&
      (!before || Date.parse(booking.startDate) < Date.parse(before)) &&
      (!after || Date.parse(booking.endDate) > Date.parse(after)),
  );
}
