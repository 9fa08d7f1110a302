import { hasMembershipRoleDesksAccess } from '@/data/helpers/access';
import type { DeskBooking } from '@/data/records/deskBooking';
import { allowIf, findOrganization, getRole } from '../../access';
import type { Area } from '../../api';
import { filterHistory, isInWindow, sortByDate } from '../../history';
import { answerPage } from '../../paging';
import { presentDeskBooking } from './present';

export const calls: Area = ({ get }) => {
  get('/desk_bookings/v1.1', (call) => {
    const { data, query } = call;
    const present = (booking: DeskBooking) => presentDeskBooking(call, booking);
    const { 'startDate[lt]': until, 'endDate[gt]': from } = query;
    const bookings = data.deskBookings.filter(({ startDate, endDate }) =>
      isInWindow(startDate, endDate, { from, until }),
    );
    if (query.userRef) {
      const history = filterHistory(call, bookings, ({ userRefOwner }) => userRefOwner);
      return answerPage(
        'deskBookings',
        sortByDate(history, ({ startDate }) => startDate, query.order),
        query,
        present,
      );
    }
    const organization = findOrganization(call, query.organizationRef);
    allowIf(hasMembershipRoleDesksAccess(getRole(call, organization.id), organization));
    const current = bookings.filter((each) => each.organizationRef === organization.id && !each.deleteDate);
    return { deskBookings: current.map(present) };
  });
};
