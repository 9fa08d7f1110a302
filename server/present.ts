import { hasMembershipInNetwork, hasMembershipVisibilityAccess } from '@/data/helpers/access';
import { transactionMoneyStatusIsPending } from '@/data/helpers/moneyTransactions';
import type { BenefitApplication } from '@/data/records/benefitApplication';
import type { Company } from '@/data/records/company';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { EventUser } from '@/data/records/eventUser';
import { ADMIN_ROLE_TYPE, type Membership } from '@/data/records/membership';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { Order } from '@/data/records/order';
import type { Organization } from '@/data/records/organization';
import { BOOKING_PURCHASE_IN_PROCESS, type RoomBooking } from '@/data/records/roomBooking';
import { nameVisibilities, type User } from '@/data/records/user';
import { VISIBILITY_TYPE_COMPANY, VISIBILITY_TYPE_MEMBERS, VISIBILITY_TYPE_PUBLIC } from '@/data/records/visibility';
import type { Visit } from '@/data/records/visit';
import { type Asking, getRole, isAdministrator, isInCompany } from './access';
import type { Data } from './data/data';
import { pickFields } from './records';

/*
 * Records as the answers carry them: with the records inside that they refer to, and without what the viewer
 * may not read.
 */

export function presentUser(asking: Asking, userRef: string | undefined): User | undefined {
  const user = asking.data.accounts.find((account) => account.userRef === userRef)?.user;
  if (!user) return undefined;
  const { email, phoneNumber, ...open } = user;
  return {
    ...open,
    ...(mayRead(asking, user, user.emailVisibilityType) && { email }),
    ...(mayRead(asking, user, user.phoneNumberVisibilityType) && { phoneNumber }),
  };
}

/** Whether somebody shows the viewer what has this visibility. Their administrators see everything. */
function mayRead(asking: Asking, { id }: User, visibilityType: string | undefined) {
  return (
    id === asking.viewer?.userRef ||
    visibilityType === VISIBILITY_TYPE_PUBLIC ||
    asking.data.memberships.some(({ userRef, organizationRef, companyRef }) => {
      if (userRef !== id) return false;
      const role = getRole(asking, organizationRef);
      return (
        role === ADMIN_ROLE_TYPE ||
        hasMembershipVisibilityAccess(role, visibilityType) ||
        (visibilityType === VISIBILITY_TYPE_COMPANY && isInCompany(asking, companyRef))
      );
    })
  );
}

const membershipFieldsForOthers = [
  'id',
  'type',
  'userRef',
  'organizationRef',
  'companyRef',
  'companyPermission',
  'roleType',
  'isSupportManager',
  'createDate',
] as const satisfies readonly (keyof Membership)[];

export function presentMembership(asking: Asking, membership: Membership): Membership {
  const isOwn = membership.userRef === asking.viewer?.userRef;
  const { notes, ...own } = membership;
  return {
    ...(isAdministrator(asking, membership.organizationRef)
      ? membership
      : isOwn
        ? own
        : (pickFields(membership, membershipFieldsForOthers) as Membership)),
    user: presentUser(asking, membership.userRef),
    company: pickTitle(asking.data.companies, membership.companyRef),
  };
}

export function presentCompany(asking: Asking, company: Company): Company {
  const { id, organizationRef, title, createDate, deleteDate } = company;
  const { notes, ...forMembers } = company;
  const membershipsCount = asking.data.memberships.filter(({ companyRef }) => companyRef === id).length;
  if (isAdministrator(asking, organizationRef)) return { ...company, membershipsCount };
  if (isInCompany(asking, id)) return { ...forMembers, membershipsCount };
  return { id, organizationRef, title, createDate, deleteDate, membershipsCount };
}

export function presentMembershipRequest(
  asking: Asking,
  { userRefCreator, ...request }: Data['membershipRequests'][number],
): MembershipRequest {
  return {
    ...request,
    user: presentUser(asking, request.userRef),
    userCreator: presentUser(asking, userRefCreator),
    company: pickTitle(asking.data.companies, request.companyRef),
  };
}

/** The Wi-Fi's password is for people who belong to the network. */
export function presentOrganization(asking: Asking, organization: Organization): Organization {
  const { wifiSSID, wifiPassword, bankDetails, ...open } = organization;
  if (isAdministrator(asking, organization.id)) return organization;
  return hasMembershipInNetwork(getRole(asking, organization.id)) ? { ...open, wifiSSID, wifiPassword } : open;
}

export function presentRoomBooking(asking: Asking, booking: RoomBooking): RoomBooking {
  const room = asking.data.rooms.find(({ id }) => id === booking.roomRef);
  const owner = asking.data.accounts.find(({ userRef }) => userRef === booking.userRefOwner)?.user;
  const isTitled = owner && mayRead(asking, owner, owner.bookingTitleVisibilityType ?? VISIBILITY_TYPE_MEMBERS);
  const isPrivy = isPrivyTo(asking, booking);
  return {
    ...presentOwned(asking, booking),
    title: isTitled ? booking.title : '',
    purchaseStatus: transactionMoneyStatusIsPending(booking.transaction) ? BOOKING_PURCHASE_IN_PROCESS : undefined,
    attendees: booking.attendees?.flatMap((attendee) => {
      const person = presentPerson(asking, booking.organizationRef, attendee.user?.id);
      return person && (isPrivy || isNamed(asking, person.user)) ? { ...attendee, ...person } : [];
    }),
    room: room && { ...room, organization: pickPlace(asking.data, room.organizationRef) },
  };
}

export function presentDeskBooking(asking: Asking, booking: DeskBooking): DeskBooking {
  const desk = asking.data.desks.find(({ id }) => id === booking.deskRef);
  return {
    ...presentOwned(asking, booking),
    desk: desk && { ...desk, organization: pickPlace(asking.data, desk.organizationRef) },
  };
}

export function presentEventUser(asking: Asking, eventUser: EventUser): EventUser {
  const event = asking.data.events.find(({ id }) => id === eventUser.eventRef);
  const user = presentUser(asking, eventUser.userRef);
  return {
    ...eventUser,
    user,
    userOwner: user,
    event: event && { ...event, organization: pickPlace(asking.data, event.organizationRef) },
  };
}

export function presentOrder(asking: Asking, order: Data['orders'][number]): Order {
  const service = asking.data.products.find(({ id }) => id === order.serviceRef);
  return {
    ...order,
    user: presentUser(asking, order.userRef),
    service,
    serviceOption: service?.options.find(({ id }) => id === order.serviceOptionRef),
  };
}

export function presentBenefitApplication(asking: Asking, application: BenefitApplication): BenefitApplication {
  return {
    ...application,
    user: presentUser(asking, application.userRef),
    benefit: asking.data.benefits.find(({ id }) => id === application.benefitRef),
  };
}

export function presentVisit(asking: Asking, visit: Visit): Visit {
  return {
    ...visit,
    userHost: presentUser(asking, visit.userRefHost),
    organization: asking.data.organizations
      .filter(({ id }) => id === visit.organizationRef)
      .map((organization) => presentOrganization(asking, organization))[0],
  };
}

/** Whether people show the viewer that it is they who come. */
const isNamed = (asking: Asking, user: User) =>
  mayRead(asking, user, nameVisibilities.get(user.profileInBookingsVisibility ?? '') ?? VISIBILITY_TYPE_MEMBERS);

const isPrivyTo = (asking: Asking, { userRefOwner, organizationRef }: RoomBooking | DeskBooking) =>
  userRefOwner === asking.viewer?.userRef || isAdministrator(asking, organizationRef);

/** Others see of a booking what its owner shows them; its note is between the owner and the administrators. */
function presentOwned<Booking extends RoomBooking | DeskBooking>(asking: Asking, booking: Booking) {
  const { memo, userRefOwner, userCreator, userDeletedBy, paymentType, transaction, billItem, ...open } = booking;
  const { organizationRef } = booking;
  const owner = presentPerson(asking, organizationRef, userRefOwner);
  return {
    ...open,
    ...(isPrivyTo(asking, booking) && {
      memo,
      paymentType,
      transaction,
      billItem,
      userCreator: presentUser(asking, userCreator?.id),
      userDeletedBy: presentUser(asking, userDeletedBy?.id),
      membershipRefDeletedBy: presentPerson(asking, organizationRef, userDeletedBy?.id)?.membershipRef,
    }),
    ...(owner &&
      isNamed(asking, owner.user) && {
        userRefOwner,
        userOwner: owner.user,
        membershipRefOwner: owner.membershipRef,
      }),
  };
}

/** Somebody at a booking, with what they are at its location. */
function presentPerson(asking: Asking, organizationRef: string, userRef: string | undefined) {
  const user = presentUser(asking, userRef);
  const membership = asking.data.memberships.find(
    (each) => each.organizationRef === organizationRef && each.userRef === userRef,
  );
  const company = pickTitle(asking.data.companies, membership?.companyRef);
  return user && { user: { ...user, company }, membershipRef: membership && String(membership.id) };
}

function pickPlace(data: Data, organizationRef: string) {
  const organization = data.organizations.find(({ id }) => id === organizationRef);
  return organization && { title: organization.title, timezoneId: organization.timezoneId };
}

function pickTitle(companies: Company[], companyRef: string | null | undefined) {
  const company = companies.find(({ id }) => id === companyRef);
  return company && { id: company.id, title: company.title };
}
