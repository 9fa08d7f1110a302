import {
  EXCEPTION_MEMBERSHIP_ALREADY_EXISTS,
  EXCEPTION_MEMBERSHIP_HAS_BOOKINGS,
  EXCEPTION_MEMBERSHIP_HAS_OPEN_BILLS,
  EXCEPTION_USER_NOT_FOUND,
} from '@/data/api/exceptions';
import { isAsSeen } from '@/data/helpers/sameness';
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
  type Asking,
  allowAdministrator,
  allowIf,
  canSeeCommunity,
  findMemberOf,
  findOrganization,
  isAdministrator,
  isAtLocation,
  isCompanyManager,
  isInCompany,
} from '../../access';
import { findOrCreateAccount } from '../../accounts';
import type { Area, Call } from '../../api';
import { type Checks, isName, isOneOf, isSwitch, isText, readFields } from '../../fields';
import { keepAdministrator, leaveCompany, leaveLocation } from '../../leaving';
import { readEmail } from '../../mails';
import { admitMember, findMemberAccount, findMembership, sendInvitation } from '../../members';
import { hasOpenInvoices } from '../../money/invoiceBalances';
import { hasPaidAhead } from '../../money/refunds';
import { notify } from '../../notifications';
import { findRecord, pickFields, readObject, readText, removeWhere } from '../../records';
import { Refusal } from '../../refusal';
import { checkSeen } from '../../seen';
import { findCompany, findCurrentCompany, keepManagers, listInvoiceManagers } from '../companies/access';
import { presentMembershipRequest } from '../membershipRequests/present';
import { presentMembership } from './present';

const ownChecks: Checks<Membership> = { billingAddress: isText };
const administratorChecks: Checks<Membership> = {
  ...ownChecks,
  roleType: isOneOf([ADMIN_ROLE_TYPE, MEMBER_ROLE_TYPE]),
  companyPermission: isOneOf([USER_COMPANY_MANAGER, USER_COMPANY_MEMBER]),
  billAutoFinalize: isSwitch,
  billAutoPay: isSwitch,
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
    allowIf(isOpen || (companyRef ? isInCompany(call, companyRef) : isAtLocation(call, organizationRef)));
    return list(
      call,
      'member',
      (each) =>
        (companyRef ? each.companyRef === companyRef : each.organizationRef === organizationRef) &&
        (isOpen || canSeeMember(call, each)),
    );
  });

  get('/memberships/v1.3/nonmembers', (call) => {
    allowAdministrator(call, call.query.organizationRef);
    return list(call, 'nonmember', ({ organizationRef }) => organizationRef === call.query.organizationRef);
  });

  open.get('/memberships/v1.3/:membershipId', (call) => {
    const membership = findMembership(call);
    allowIf(canSeeMember(call, membership));
    return { membership: presentMembership(call, membership) };
  });

  post('/memberships/v1.3', async (call) => {
    const { id } = readObject(call.body.membership);
    const membership = id === undefined ? inviteNew(call) : inviteAgain(call, id);
    const organization = findOrganization(call, membership.organizationRef);
    await sendInvitation(call.data, organization, membership, readText(call.body.locale));
    return { membership: presentMembership(call, membership) };
  });

  put('/memberships/v1.2/:membershipId', (call) => {
    const membership = findMembership(call);
    const isLedByViewer = isAdministrator(call, membership.organizationRef);
    allowIf(isLedByViewer || membership.userRef === call.viewer.userRef);
    const changes = readFields(call.body.membership, isLedByViewer ? administratorChecks : ownChecks);
    // Rights are given to members, in the company where they were seen.
    if (!isAsSeen(pickFields<Membership>(changes, ['companyPermission', 'roleType']), membership))
      checkSeen({ ...pickFields<Membership>(call.body.membership, ['companyRef']), type: 'member' }, membership);
    if (changes.roleType === MEMBER_ROLE_TYPE) keepAdministrator(call.data, membership.organizationRef, [membership]);
    if (membership.companyRef) keepManagers(call.data, membership.companyRef);
    Object.assign(membership, changes);
    return { membership: presentMembership(call, membership) };
  });

  post('/memberships/v1.2/:membershipId/delete', (call) => {
    const membership = findMembership(call);
    allowAdministrator(call, membership.organizationRef);
    keepAdministrator(call.data, membership.organizationRef, [membership]);
    leaveLocation(call, membership);
    return { membership: presentMembership(call, membership) };
  });

  remove('/memberships/v1.3/:membershipId/company', (call) => {
    const membership = findMembership(call);
    const { id, organizationRef, userRef } = membership;
    allowIf(isAdministrator(call, organizationRef) || isCompanyManager(call, membership.companyRef));
    checkSeen(call.query, pickFields(membership, ['companyPermission', 'companyRef']));
    const company = call.data.companies.find((each) => each.id === membership.companyRef);
    leaveCompany(call, membership);
    notify(call, organizationRef, NOTIFICATION_TYPE_MEMBERSHIP_REMOVED_FROM_COMPANY, {
      company,
      membershipRemoved: { id: String(id), organizationRef },
      userRemoved: { id: userRef },
    });
  });

  remove('/memberships/v1.3/nonmembers/:membershipId', (call) => {
    const membership = findMembership(call);
    allowAdministrator(call, membership.organizationRef);
    // Who has come back meanwhile is a member again.
    checkSeen({ type: 'nonmember' }, membership);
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
      throw new Refusal(EXCEPTION_MEMBERSHIP_HAS_OPEN_BILLS, 'There are open invoices.');
    if (hasPaidAhead(call, membership))
      throw new Refusal(EXCEPTION_MEMBERSHIP_HAS_BOOKINGS, 'They have paid for what is still to come.');
    removeWhere(call.data.memberships, (each) => each === membership);
  });
};

/** Makes somebody a member by their address; who has no account yet gets one. */
function inviteNew(call: Call): Membership {
  const { data, body } = call;
  const sent = pickFields<Membership>(body.membership, ['organizationRef', 'companyRef', 'roleType']);
  const organization = findOrganization(call, sent.organizationRef);
  allowAdministrator(call, organization.id);
  if (sent.companyRef) findCurrentCompany(call, sent.companyRef, organization.id);

  const email = readEmail(readObject(body.user).email);
  const { userRef } = findOrCreateAccount(
    data,
    email,
    readFields<User>(body.user, { name: isName, surname: isName, phoneNumber: isName }),
  );
  if (findMemberOf(data, organization.id, userRef))
    throw new Refusal(EXCEPTION_MEMBERSHIP_ALREADY_EXISTS, 'This person is a member already.');

  return admitMember(call, { ...sent, userRef, organizationRef: organization.id });
}

/** Who is known to the location gets the mail once more, and is a member from now on. Their account is their own. */
function inviteAgain(call: Call, membershipId: unknown): Membership {
  const { data } = call;
  const membership = findRecord(data.memberships, membershipId, EXCEPTION_USER_NOT_FOUND);
  allowAdministrator(call, membership.organizationRef);
  // Who was removed since doesn't come back because somebody else had their page open.
  checkSeen(pickFields<Membership>(call.body.membership, ['type']), membership);
  findMemberAccount(data, membership);
  return admitMember(call, membership);
}

/** Where the community is closed to members, they still see themselves and the people of their company. */
const canSeeMember = (asking: Asking, { companyRef, organizationRef, userRef }: Membership) =>
  userRef === asking.viewer?.userRef || isInCompany(asking, companyRef) || canSeeCommunity(asking, organizationRef);

const list = (call: Call, type: Membership['type'], isAsked: (membership: Membership) => boolean) => ({
  memberships: call.data.memberships
    .filter((membership) => membership.type === type && isAsked(membership))
    .map((membership) => presentMembership(call, membership)),
});
