import { EXCEPTION_ORGANIZATION_NEEDS_ADMINISTRATOR } from '@/data/api/exceptions';
import type { Company } from '@/data/records/company';
import { DESK_TYPE_OFFICE } from '@/data/records/desk';
import { MEMBER_ROLE_TYPE, type Membership } from '@/data/records/membership';
import { listAdministrators, type RequestContext } from './access';
import { storeFormerManagers } from './areas/companies/access';
import { findDeskOfBooking } from './areas/desks/access';
import { cancelVisitsOfHost } from './areas/visitors/hosting';
import { cancelBookingsOfUser, cancelDeskBooking } from './cancellations';
import type { Data } from './data/data';
import { isUpcoming } from './history';
import { cancelPendingPurchases } from './money/refunds';
import { endSubscription } from './money/subscriptions';
import { isNotDeleted, removeWhere } from './records';
import { RequestError } from './requestError';
import { findCompaniesAssignedDuring } from './resources';

/** Rejects the last administrator's departure from a location, because nobody could appoint a new one. */
export function assertAdministratorRemains(data: Data, organizationRef: string, resigning: Membership[]) {
  const administrators = listAdministrators(data, organizationRef);
  if (administrators.length > 0 && administrators.every((each) => resigning.includes(each)))
    throw new RequestError(EXCEPTION_ORGANIZATION_NEEDS_ADMINISTRATOR, 'There is no other administrator.');
}

/** Turns a member into a nonmember, and ends everything that only members have. */
export function leaveLocation(context: RequestContext, membership: Membership) {
  const { data } = context;
  leaveCompany(context, membership);
  endSubscription(data, membership);
  Object.assign(membership, {
    type: 'nonmember',
    roleType: MEMBER_ROLE_TYPE,
    isSupportManager: false,
    deleteDate: new Date().toISOString(),
  });
  cancelVisitsOfHost(context, membership);
  // Nonmembers can't open the pages that clear these badges.
  const { organizationRef, userRef } = membership;
  removeWhere(data.badges, (badge) => badge.userRef === userRef && badge.organizationRef === organizationRef);
}

/** Removes a member from their company, or moves them to the `next` one. */
export function leaveCompany(
  context: RequestContext,
  membership: Membership,
  next: Pick<Membership, 'companyPermission' | 'companyRef'> = { companyRef: null, companyPermission: undefined },
) {
  const { companyRef, userRef } = membership;
  const company = context.data.companies.find(({ id }) => id === companyRef);
  // Skip a company whose first plan isn't paid yet: the payment will still make its founder a member.
  if (company && isNotDeleted(company)) {
    storeFormerManagers(context.data, company.id);
    cancelPendingPurchases(context.data, { companyRef: company.id, userRef });
  }
  Object.assign(membership, next);
  if (companyRef) cancelBookingsOfCompanyResources(context, membership, companyRef);
}

/** Cancels upcoming bookings of rooms and desks that are assigned to the former company, but not to the new one. */
function cancelBookingsOfCompanyResources(
  context: RequestContext,
  { companyRef, userRef }: Membership,
  formerRef: string,
) {
  cancelBookingsOfUser(context, userRef, (resource, { start }) => {
    const holders = isUpcoming(start) ? findCompaniesAssignedDuring(context.data, resource, Date.parse(start)) : [];
    return holders.some(({ id }) => id === formerRef) && !holders.some(({ id }) => id === companyRef);
  });
}

/**
 * Cancels bookings by a company's members in offices that are no longer assigned to the company, such as after the end
 * of its plan.
 */
export function cancelBookingsInOffices(context: RequestContext, { id: companyRef, organizationRef }: Company) {
  const { data } = context;
  const userRefs = new Set(
    data.memberships.filter((each) => each.companyRef === companyRef).map((each) => each.userRef),
  );
  for (const booking of data.deskBookings) {
    const { endDate, startDate, userRefOwner } = booking;
    const isTheirs = booking.organizationRef === organizationRef && userRefs.has(userRefOwner);
    if (!isTheirs || !isNotDeleted(booking) || !isUpcoming(startDate)) continue;
    const desk = findDeskOfBooking(context, booking);
    const holders = findCompaniesAssignedDuring(data, desk, Date.parse(startDate), Date.parse(endDate));
    if (desk.type === DESK_TYPE_OFFICE && !holders.some(({ id }) => id === companyRef))
      cancelDeskBooking(context, booking);
  }
}
