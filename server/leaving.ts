import { EXCEPTION_ORGANIZATION_NEEDS_ADMINISTRATOR } from '@/data/api/exceptions';
import type { Company } from '@/data/records/company';
import { DESK_TYPE_OFFICE } from '@/data/records/desk';
import { MEMBER_ROLE_TYPE, type Membership } from '@/data/records/membership';
import { type Asking, listAdministrators } from './access';
import { keepManagers } from './areas/companies/access';
import { findDeskOf } from './areas/desks/access';
import { dismissVisitors } from './areas/visitors/hosting';
import { cancelBookings, cancelDeskBooking } from './cancellations';
import type { Data } from './data/data';
import { isAhead } from './history';
import { endPurchases } from './money/refunds';
import { unsubscribe } from './money/subscriptions';
import { isCurrent, removeWhere } from './records';
import { Refusal } from './refusal';
import { findHoldersAt } from './resources';

/** Turns down what would leave a location without an administrator: nobody could appoint another one. */
export function keepAdministrator(data: Data, organizationRef: string, resigning: Membership[]) {
  const administrators = listAdministrators(data, organizationRef);
  if (administrators.length > 0 && administrators.every((each) => resigning.includes(each)))
    throw new Refusal(EXCEPTION_ORGANIZATION_NEEDS_ADMINISTRATOR, 'There is no other administrator.');
}

/** Somebody is no longer a member of a location. Their record stays, without what only members have. */
export function leaveLocation(asking: Asking, membership: Membership) {
  const { data } = asking;
  leaveCompany(asking, membership);
  unsubscribe(data, membership);
  Object.assign(membership, {
    type: 'nonmember',
    roleType: MEMBER_ROLE_TYPE,
    isSupportManager: false,
    deleteDate: new Date().toISOString(),
  });
  dismissVisitors(asking, membership);
  // They could no longer look at what is new there, and so never take the marks off.
  const { organizationRef, userRef } = membership;
  removeWhere(data.badges, (badge) => badge.userRef === userRef && badge.organizationRef === organizationRef);
}

/** Somebody belongs to no company any more, or to the next one. */
export function leaveCompany(
  asking: Asking,
  membership: Membership,
  next: Pick<Membership, 'companyPermission' | 'companyRef'> = { companyRef: null, companyPermission: undefined },
) {
  const { companyRef, userRef } = membership;
  const company = asking.data.companies.find(({ id }) => id === companyRef);
  // Who is still founding a company comes back to it with the payment.
  if (company && isCurrent(company)) {
    keepManagers(asking.data, company.id);
    endPurchases(asking.data, { companyRef: company.id, userRef });
  }
  Object.assign(membership, next);
  if (companyRef) giveUpBookings(asking, membership, companyRef);
}

/** What a company holds is for its people: who has left it doesn't come there any more. */
function giveUpBookings(asking: Asking, { companyRef, userRef }: Membership, formerRef: string) {
  cancelBookings(asking, userRef, (resource, { start }) => {
    const holders = isAhead(start) ? findHoldersAt(asking.data, resource, Date.parse(start)) : [];
    return holders.some(({ id }) => id === formerRef) && !holders.some(({ id }) => id === companyRef);
  });
}

/** An office is for its tenant alone: what people have booked there ends with their company's plan. */
export function vacateOffices(asking: Asking, { id: companyRef, organizationRef }: Company) {
  const { data } = asking;
  const userRefs = new Set(
    data.memberships.filter((each) => each.companyRef === companyRef).map((each) => each.userRef),
  );
  for (const booking of data.deskBookings) {
    const { endDate, startDate, userRefOwner } = booking;
    const isTheirs = booking.organizationRef === organizationRef && userRefs.has(userRefOwner);
    if (!isTheirs || !isCurrent(booking) || !isAhead(startDate)) continue;
    const desk = findDeskOf(asking, booking);
    const holders = findHoldersAt(data, desk, Date.parse(startDate), Date.parse(endDate));
    if (desk.type === DESK_TYPE_OFFICE && !holders.some(({ id }) => id === companyRef))
      cancelDeskBooking(asking, booking);
  }
}
