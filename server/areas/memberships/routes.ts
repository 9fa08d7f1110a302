import {
  EXCEPTION_MEMBERSHIP_ALREADY_EXISTS,
  EXCEPTION_MEMBERSHIP_HAS_BOOKINGS,
  EXCEPTION_MEMBERSHIP_HAS_OPEN_BILLS,
  EXCEPTION_USER_NOT_FOUND,
} from '@/data/api/exceptions';
import { hasSameValues } from '@/data/comparison/equivalence';
import {
  ADMIN_ROLE_TYPE,
  MEMBER_ROLE_TYPE,
  type Membership,
  USER_COMPANY_MANAGER,
  USER_COMPANY_MEMBER,
} from '@/data/records/membership';
import { NOTIFICATION_TYPE_MEMBERSHIP_REMOVED_FROM_COMPANY } from '@/data/records/notification';
import type { User } from '@/data/records/user';
import {
  assertAdministrator,
  assertAllowed,
  canSeeCommunity,
  findActiveMembership,
  findOrganization,
  isAdministrator,
  isCompanyManager,
  isCompanyMember,
  isLocationMember,
  type RequestContext,
} from '../../access';
import { findOrCreateAccount } from '../../accounts';
import type { AddAreaRoutes, Call } from '../../api';
import { assertAdministratorRemains, leaveCompany, leaveLocation } from '../../departures';
import { isBoolean, isOneOf, isSingleLineText, isText, parseFields, type Validators } from '../../fields';
import { normalizeEmail } from '../../mails';
import { addMember, findMemberAccount, findMembership, sendInvitation } from '../../members';
import { hasOpenInvoices } from '../../money/invoiceBalances';
import { hasPaidUpcomingBookings } from '../../money/refunds';
import { notifyAdministrators } from '../../notifications';
import { findRecord, parseObject, parseString, pickFields, removeWhere } from '../../records';
import { RequestError } from '../../requestError';
import { assertShownValuesUnchanged } from '../../shownValues';
import { findCompany, findNotDeletedCompany, listInvoiceManagers, storeFormerManagers } from '../companies/access';
import { serializeMembershipRequest } from '../membershipRequests/serialize';
import { serializeMembership } from './serialize';

const memberValidators: Validators<Membership> = { billingAddress: isText };
const administratorValidators: Validators<Membership> = {
  ...memberValidators,
  roleType: isOneOf([ADMIN_ROLE_TYPE, MEMBER_ROLE_TYPE]),
  companyPermission: isOneOf([USER_COMPANY_MANAGER, USER_COMPANY_MEMBER]),
  billAutoFinalize: isBoolean,
  billAutoPay: isBoolean,
  altCurrencyRef: isText,
  notes: isText,
};

export const addRoutes: AddAreaRoutes = ({ get, open, post, put, delete: remove }) => {
  get('/memberships/v1.3/my', (call) => {
    const { data, viewer, query } = call;
    const isMine = ({ userRef, organizationRef }: { userRef: string; organizationRef: string }) =>
      userRef === viewer.userRef && (!query.organizationRef || organizationRef === query.organizationRef);
    return {
      memberships: data.memberships.filter(isMine).map((membership) => serializeMembership(call, membership)),
      membershipRequests: data.membershipRequests
        .filter(isMine)
        .map((request) => serializeMembershipRequest(call, request)),
    };
  });

  get('/memberships/v1.4', (call) => {
    const { companyRef } = call.query;
    const organizationRef = companyRef ? findCompany(call, companyRef).organizationRef : call.query.organizationRef;
    const isOpen = canSeeCommunity(call, organizationRef);
    assertAllowed(isOpen || (companyRef ? isCompanyMember(call, companyRef) : isLocationMember(call, organizationRef)));
    return createMembershipsResponse(
      call,
      'member',
      (each) =>
        (companyRef ? each.companyRef === companyRef : each.organizationRef === organizationRef) &&
        (isOpen || canSeeMember(call, each)),
    );
  });

  get('/memberships/v1.3/nonmembers', (call) => {
    assertAdministrator(call, call.query.organizationRef);
    return createMembershipsResponse(
      call,
      'nonmember',
      ({ organizationRef }) => organizationRef === call.query.organizationRef,
    );
  });

  open.get('/memberships/v1.3/:membershipId', (call) => {
    const membership = findMembership(call);
    assertAllowed(canSeeMember(call, membership));
    return { membership: serializeMembership(call, membership) };
  });

  post('/memberships/v1.3', async (call) => {
    const { id } = parseObject(call.body.membership);
    const membership = id === undefined ? inviteByEmail(call) : resendInvitation(call, id);
    const organization = findOrganization(call, membership.organizationRef);
    await sendInvitation(call.data, organization, membership, parseString(call.body.locale));
    return { membership: serializeMembership(call, membership) };
  });

  put('/memberships/v1.2/:membershipId', (call) => {
    const membership = findMembership(call);
    const isAdmin = isAdministrator(call, membership.organizationRef);
    assertAllowed(isAdmin || membership.userRef === call.viewer.userRef);
    const changes = parseFields(call.body.membership, isAdmin ? administratorValidators : memberValidators);
    // Reject a role change if the user has left the location or the company since the page was opened.
    if (!hasSameValues(pickFields<Membership>(changes, ['companyPermission', 'roleType']), membership))
      assertShownValuesUnchanged(
        { ...pickFields<Membership>(call.body.membership, ['companyRef']), type: 'member' },
        membership,
      );
    if (changes.roleType === MEMBER_ROLE_TYPE)
      assertAdministratorRemains(call.data, membership.organizationRef, [membership]);
    if (membership.companyRef) storeFormerManagers(call.data, membership.companyRef);
    Object.assign(membership, changes);
    return { membership: serializeMembership(call, membership) };
  });

  post('/memberships/v1.2/:membershipId/delete', (call) => {
    const membership = findMembership(call);
    assertAdministrator(call, membership.organizationRef);
    assertAdministratorRemains(call.data, membership.organizationRef, [membership]);
    leaveLocation(call, membership);
    return { membership: serializeMembership(call, membership) };
  });

  remove('/memberships/v1.3/:membershipId/company', (call) => {
    const membership = findMembership(call);
    const { id, organizationRef, userRef } = membership;
    assertAllowed(isAdministrator(call, organizationRef) || isCompanyManager(call, membership.companyRef));
    assertShownValuesUnchanged(call.query, pickFields(membership, ['companyPermission', 'companyRef']));
    const company = call.data.companies.find((each) => each.id === membership.companyRef);
    leaveCompany(call, membership);
    notifyAdministrators(call, organizationRef, NOTIFICATION_TYPE_MEMBERSHIP_REMOVED_FROM_COMPANY, {
      company,
      membershipRemoved: { id: String(id), organizationRef },
      userRemoved: { id: userRef },
    });
  });

  remove('/memberships/v1.3/nonmembers/:membershipId', (call) => {
    const membership = findMembership(call);
    assertAdministrator(call, membership.organizationRef);
    // Reject the deletion if the user has become a member again.
    assertShownValuesUnchanged({ type: 'nonmember' }, membership);
    // The user's own invoices, and those of deleted companies that the user was the last to manage.
    const payers = [
      { membershipRef: String(membership.id) },
      ...call.data.companies
        .filter(
          ({ id, organizationRef }) =>
            organizationRef === membership.organizationRef &&
            listInvoiceManagers(call.data, id).includes(membership.userRef),
        )
        .map(({ id }) => ({ companyRef: id })),
    ];
    if (payers.some((payer) => hasOpenInvoices(call.data, payer)))
      throw new RequestError(EXCEPTION_MEMBERSHIP_HAS_OPEN_BILLS, 'There are open invoices.');
    if (hasPaidUpcomingBookings(call, membership))
      throw new RequestError(EXCEPTION_MEMBERSHIP_HAS_BOOKINGS, 'They have paid for what is still to come.');
    removeWhere(call.data.memberships, (each) => each === membership);
  });
};

/** Adds a member by email address. Creates an account if there is none. */
function inviteByEmail(call: Call): Membership {
  const { data, body } = call;
  const sent = pickFields<Membership>(body.membership, ['organizationRef', 'companyRef', 'roleType']);
  const organization = findOrganization(call, sent.organizationRef);
  assertAdministrator(call, organization.id);
  if (sent.companyRef) findNotDeletedCompany(call, sent.companyRef, organization.id);

  const email = normalizeEmail(parseObject(body.user).email);
  const { userRef } = findOrCreateAccount(
    data,
    email,
    parseFields<User>(body.user, { name: isSingleLineText, surname: isSingleLineText, phoneNumber: isSingleLineText }),
  );
  if (findActiveMembership(data, organization.id, userRef))
    throw new RequestError(EXCEPTION_MEMBERSHIP_ALREADY_EXISTS, 'This person is a member already.');

  return addMember(call, { ...sent, userRef, organizationRef: organization.id });
}

/** Sends the invitation again, and makes a former member a member again. Doesn't change their account. */
function resendInvitation(call: Call, membershipId: unknown): Membership {
  const { data } = call;
  const membership = findRecord(data.memberships, membershipId, EXCEPTION_USER_NOT_FOUND);
  assertAdministrator(call, membership.organizationRef);
  // Reject the request if the user was removed from the location since the page was opened.
  assertShownValuesUnchanged(pickFields<Membership>(call.body.membership, ['type']), membership);
  findMemberAccount(data, membership);
  return addMember(call, membership);
}

/** Users can always see themselves and the members of their company, even if the location hides its community. */
const canSeeMember = (context: RequestContext, { companyRef, organizationRef, userRef }: Membership) =>
  userRef === context.viewer?.userRef ||
  isCompanyMember(context, companyRef) ||
  canSeeCommunity(context, organizationRef);

const createMembershipsResponse = (
  call: Call,
  type: Membership['type'],
  isIncluded: (membership: Membership) => boolean,
) => ({
  memberships: call.data.memberships
    .filter((membership) => membership.type === type && isIncluded(membership))
    .map((membership) => serializeMembership(call, membership)),
});
