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
  findCurrentMember,
  findOrganization,
  isAdministrator,
  isCompanyManager,
  isInCompany,
  isMemberOfLocation,
  type RequestContext,
} from '../../access';
import { findOrCreateAccount } from '../../accounts';
import type { Area, Call } from '../../api';
import { assertAdministratorRemains, leaveCompany, leaveLocation } from '../../departures';
import { type Checks, isBoolean, isOneOf, isSingleLineText, isText, parseFields } from '../../fields';
import { normalizeEmail } from '../../mails';
import { findMemberAccount, findMembership, makeMember, sendInvitation } from '../../members';
import { hasOpenInvoices } from '../../money/invoiceBalances';
import { hasPaidForUpcoming } from '../../money/refunds';
import { notifyAdministrators } from '../../notifications';
import { findRecord, parseObject, parseString, pickFields, removeWhere } from '../../records';
import { RequestError } from '../../requestError';
import { assertShownValuesCurrent } from '../../shownValues';
import { findCompany, findCurrentCompany, listInvoiceManagers, storeFormerManagers } from '../companies/access';
import { presentMembershipRequest } from '../membershipRequests/present';
import { presentMembership } from './present';

const ownChecks: Checks<Membership> = { billingAddress: isText };
const administratorChecks: Checks<Membership> = {
  ...ownChecks,
  roleType: isOneOf([ADMIN_ROLE_TYPE, MEMBER_ROLE_TYPE]),
  companyPermission: isOneOf([USER_COMPANY_MANAGER, USER_COMPANY_MEMBER]),
  billAutoFinalize: isBoolean,
  billAutoPay: isBoolean,
  altCurrencyRef: isText,
  notes: isText,
};

/** People's ties to locations. */
export const calls: Area = ({ get, open, post, put, delete: remove }) => {
  get('/memberships/v1.3/my', (call) => {
    const { data, viewer, query } = call;
    const isMine = ({ userRef, organizationRef }: { userRef: string; organizationRef: string }) =>
      userRef === viewer.userRef && (!query.organizationRef || organizationRef === query.organizationRef);
    return {
      memberships: data.memberships.filter(isMine).map((membership) => presentMembership(call, membership)),
      membershipRequests: data.membershipRequests
        .filter(isMine)
        .map((request) => presentMembershipRequest(call, request)),
    };
  });

  get('/memberships/v1.4', (call) => {
    const { companyRef } = call.query;
    const organizationRef = companyRef ? findCompany(call, companyRef).organizationRef : call.query.organizationRef;
    const isOpen = canSeeCommunity(call, organizationRef);
    assertAllowed(isOpen || (companyRef ? isInCompany(call, companyRef) : isMemberOfLocation(call, organizationRef)));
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
    return { membership: presentMembership(call, membership) };
  });

  post('/memberships/v1.3', async (call) => {
    const { id } = parseObject(call.body.membership);
    const membership = id === undefined ? inviteByEmail(call) : resendInvitation(call, id);
    const organization = findOrganization(call, membership.organizationRef);
    await sendInvitation(call.data, organization, membership, parseString(call.body.locale));
    return { membership: presentMembership(call, membership) };
  });

  put('/memberships/v1.2/:membershipId', (call) => {
    const membership = findMembership(call);
    const isLedByViewer = isAdministrator(call, membership.organizationRef);
    assertAllowed(isLedByViewer || membership.userRef === call.viewer.userRef);
    const changes = parseFields(call.body.membership, isLedByViewer ? administratorChecks : ownChecks);
    // Rights are given to members, in the company where they were seen.
    if (!hasSameValues(pickFields<Membership>(changes, ['companyPermission', 'roleType']), membership))
      assertShownValuesCurrent(
        { ...pickFields<Membership>(call.body.membership, ['companyRef']), type: 'member' },
        membership,
      );
    if (changes.roleType === MEMBER_ROLE_TYPE)
      assertAdministratorRemains(call.data, membership.organizationRef, [membership]);
    if (membership.companyRef) storeFormerManagers(call.data, membership.companyRef);
    Object.assign(membership, changes);
    return { membership: presentMembership(call, membership) };
  });

  post('/memberships/v1.2/:membershipId/delete', (call) => {
    const membership = findMembership(call);
    assertAdministrator(call, membership.organizationRef);
    assertAdministratorRemains(call.data, membership.organizationRef, [membership]);
    leaveLocation(call, membership);
    return { membership: presentMembership(call, membership) };
  });

  remove('/memberships/v1.3/:membershipId/company', (call) => {
    const membership = findMembership(call);
    const { id, organizationRef, userRef } = membership;
    assertAllowed(isAdministrator(call, organizationRef) || isCompanyManager(call, membership.companyRef));
    assertShownValuesCurrent(call.query, pickFields(membership, ['companyPermission', 'companyRef']));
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
    // Who has come back meanwhile is a member again.
    assertShownValuesCurrent({ type: 'nonmember' }, membership);
    // Their own, or those of a company that they managed until it was deleted.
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
    if (hasPaidForUpcoming(call, membership))
      throw new RequestError(EXCEPTION_MEMBERSHIP_HAS_BOOKINGS, 'They have paid for what is still to come.');
    removeWhere(call.data.memberships, (each) => each === membership);
  });
};

/** Makes somebody a member by their address; who has no account yet gets one. */
function inviteByEmail(call: Call): Membership {
  const { data, body } = call;
  const sent = pickFields<Membership>(body.membership, ['organizationRef', 'companyRef', 'roleType']);
  const organization = findOrganization(call, sent.organizationRef);
  assertAdministrator(call, organization.id);
  if (sent.companyRef) findCurrentCompany(call, sent.companyRef, organization.id);

  const email = normalizeEmail(parseObject(body.user).email);
  const { userRef } = findOrCreateAccount(
    data,
    email,
    parseFields<User>(body.user, { name: isSingleLineText, surname: isSingleLineText, phoneNumber: isSingleLineText }),
  );
  if (findCurrentMember(data, organization.id, userRef))
    throw new RequestError(EXCEPTION_MEMBERSHIP_ALREADY_EXISTS, 'This person is a member already.');

  return makeMember(call, { ...sent, userRef, organizationRef: organization.id });
}

/** Who is known to the location gets the mail once more, and is a member from now on. Their account is their own. */
function resendInvitation(call: Call, membershipId: unknown): Membership {
  const { data } = call;
  const membership = findRecord(data.memberships, membershipId, EXCEPTION_USER_NOT_FOUND);
  assertAdministrator(call, membership.organizationRef);
  // Who was removed since doesn't come back because somebody else had their page open.
  assertShownValuesCurrent(pickFields<Membership>(call.body.membership, ['type']), membership);
  findMemberAccount(data, membership);
  return makeMember(call, membership);
}

/** Where the community is closed to members, they still see themselves and the people of their company. */
const canSeeMember = (asking: RequestContext, { companyRef, organizationRef, userRef }: Membership) =>
  userRef === asking.viewer?.userRef || isInCompany(asking, companyRef) || canSeeCommunity(asking, organizationRef);

const createMembershipsResponse = (
  call: Call,
  type: Membership['type'],
  isAsked: (membership: Membership) => boolean,
) => ({
  memberships: call.data.memberships
    .filter((membership) => membership.type === type && isAsked(membership))
    .map((membership) => presentMembership(call, membership)),
});
