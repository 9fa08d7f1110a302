import { EXCEPTION_USER_NOT_FOUND } from '@/data/api/exceptions';
import {
  ADMIN_ROLE_TYPE,
  MEMBER_ROLE_TYPE,
  type Membership,
  USER_COMPANY_MANAGER,
  USER_COMPANY_MEMBER,
} from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { join } from '@/data/texts/texts';
import { findMembershipOfUser, findOrganization, type RequestContext } from './access';
import type { PublicCall } from './api';
import type { Account } from './areas/users/data';
import type { Data } from './data/data';
import { leaveCompany } from './departures';
import { loadIntl } from './intl';
import { createSignInLink, sendMail } from './mails';
import { removeFulfilledRequests } from './membershipRequests';
import { findRecord } from './records';
import { RequestError } from './requestError';
import { createId } from './secrets';

export const findMembership = ({ data, parameters }: PublicCall<{ membershipId: string }>) =>
  findRecord(data.memberships, parameters.membershipId, EXCEPTION_USER_NOT_FOUND);

type MembershipKey = Pick<Membership, 'userRef' | 'organizationRef'>;

/** Makes a user a member of a location. Reuses the record of a nonmember. */
export function addMember(
  context: RequestContext,
  { companyRef, roleType, ...tie }: MembershipKey & Pick<Membership, 'companyRef' | 'roleType'>,
): Membership {
  const { data } = context;
  const membership = findOrCreateMembership(data, tie);
  Object.assign(membership, { type: 'member', deleteDate: null });
  membership.roleType = roleType === ADMIN_ROLE_TYPE ? ADMIN_ROLE_TYPE : (membership.roleType ?? MEMBER_ROLE_TYPE);
  if (companyRef) moveToCompany(context, membership, companyRef);
  removeFulfilledRequests(data, membership);
  return membership;
}

/** Returns the user's record at a location. Creates it as a nonmember's if there is none. */
export function findOrCreateMembership(data: Data, { userRef, organizationRef }: MembershipKey): Membership {
  const known = findMembershipOfUser(data, organizationRef, userRef);
  if (known) return known;
  const membership: Membership = {
    id: createId(),
    type: 'nonmember',
    userRef,
    organizationRef,
    createDate: new Date().toISOString(),
    creditsBalance: 0,
    dayPassesBalance: 0,
  };
  data.memberships.push(membership);
  return membership;
}

/**
 * Moves a member to another company. The first member of a company becomes its manager, because the company needs a
 * recipient for its invoices. All other members start without that role, even if they managed their former company.
 */
export function moveToCompany(context: RequestContext, membership: Membership, companyRef: string): Membership {
  if (membership.companyRef === companyRef) return membership;
  const isFirst = !context.data.memberships.some((each) => each.companyRef === companyRef);
  leaveCompany(context, membership, {
    companyRef,
    companyPermission: isFirst ? USER_COMPANY_MANAGER : USER_COMPANY_MEMBER,
  });
  return membership;
}

/** Invites a user by email, in the given language, or else in the language of their account or location. */
export async function sendInvitation(
  data: Data,
  organization: Organization,
  membership: Membership,
  chosenLocale?: string,
) {
  const { email, locale } = findMemberAccount(data, membership);
  const intl = await loadIntl(chosenLocale || locale || organization.locale);
  sendMail(data, {
    to: email,
    subject: intl.formatMessage({ defaultMessage: 'Welcome to {networkTitle}' }, { networkTitle: organization.title }),
    text: intl.formatMessage({ defaultMessage: 'You are now a member. Follow the link to log in.' }),
    link: createSignInLink(data, email),
  });
  membership.isEmailDeliveryFailed = false;
}

/** Moves a member to another company. Notifies them by email, unless they have done it themselves. */
export async function moveMemberAndNotify(context: RequestContext, membership: Membership, companyRef: string) {
  const { data, viewer } = context;
  const formerRef = membership.companyRef;
  if (formerRef === companyRef) return;
  moveToCompany(context, membership, companyRef);
  removeFulfilledRequests(data, membership);
  if (membership.userRef === viewer?.userRef) return;

  const { email, locale } = findMemberAccount(data, membership);
  const intl = await loadIntl(locale || findOrganization(context, membership.organizationRef).locale);
  const findTitle = (id: string | null | undefined) => data.companies.find((each) => each.id === id)?.title;
  const [company, former] = [findTitle(companyRef) ?? '', findTitle(formerRef)];
  sendMail(data, {
    to: email,
    subject: intl.formatMessage({ defaultMessage: 'Welcome to {networkTitle}' }, { networkTitle: company }),
    text: join([
      intl.formatMessage({ defaultMessage: 'You are now a member of {company}.' }, { company }),
      former && intl.formatMessage({ defaultMessage: 'You are no longer a member of {company}.' }, { company: former }),
    ]),
    link: createSignInLink(data, email),
  });
}

export function findMemberAccount(data: Data, { userRef }: Membership): Account {
  const account = data.accounts.find((each) => each.userRef === userRef);
  if (!account?.email) throw new RequestError(EXCEPTION_USER_NOT_FOUND, 'They have deleted their account.', 404);
  return account;
}
