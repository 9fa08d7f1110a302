import { hasMembershipRoleDesksAccess } from '@/data/helpers/access';
import { allowIf, findOrganization, getRole } from '../access';
import type { Area, Call } from '../api';
import { filterHistory, sortByDate } from '../history';
import { answerPage } from '../paging';
import { presentDeskBooking } from '../present';

export const desks: Area = ({ get }) => {
  get('/desk_bookings/v1.1', (call) => {
    const bookings = call.query.userRef
      ? filterHistory(call, call.data.deskBookings, ({ userRefOwner }) => userRefOwner)
      : listForDay(call);
    const sorted = sortByDate(bookings, ({ startDate }) => startDate, call.query.order);
    return answerPage('deskBookings', sorted, call.query, (booking) => presentDeskBooking(call, booking));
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
