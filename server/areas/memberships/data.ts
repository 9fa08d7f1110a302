import { INTEGRATION_SYNC_STATUS_ERROR } from '@/data/records/integration';
import {
  ADMIN_ROLE_TYPE,
  MEMBER_ROLE_TYPE,
  type Membership,
  USER_COMPANY_MANAGER,
  USER_COMPANY_MEMBER,
} from '@/data/records/membership';
import { getUserRef, type Person } from '../../data/people';
import { createLocalDateGetter } from '../../data/sampleDates';
import {
  createRunningSubscriptionDates,
  createUpcomingSubscriptionDates,
  flexPlan,
  payByInvoiceFields,
} from '../../data/subscriptions';

interface MembershipsData {
  memberships: Membership[];
}
declare module '../../data/data' {
  interface Data extends MembershipsData {}
}

type Role = Pick<Membership, 'roleType' | 'companyRef' | 'companyPermission' | 'isSupportManager'>;

const administrator: Role = { roleType: ADMIN_ROLE_TYPE, isSupportManager: true };
const member: Role = { roleType: MEMBER_ROLE_TYPE };
const brightsideMember: Role = { ...member, companyRef: 'brightside', companyPermission: USER_COMPANY_MEMBER };

const roles: [Person, string, Role][] = [
  ['anna', 'harbor-pier', administrator],
  ['anna', 'old-town-studios', administrator],
  ['ben', 'harbor-pier', member],
  ['ben', 'old-town-studios', member],
  ['daniel', 'harbor-pier', { ...brightsideMember, companyPermission: USER_COMPANY_MANAGER }],
  ['jonas', 'harbor-pier', brightsideMember],
  ['kateryna', 'harbor-pier', brightsideMember],
  ['elif', 'harbor-pier', { ...member, companyRef: 'tidewater', companyPermission: USER_COMPANY_MANAGER }],
  ['felix', 'harbor-pier', member],
  ['grace', 'harbor-pier', member],
  ['hugo', 'harbor-pier', member],
  ['ines', 'old-town-studios', member],
  ['liam', 'old-town-studios', member],
  ['mei', 'riverside-lofts', { roleType: ADMIN_ROLE_TYPE }],
  ['seoyeon', 'garden-house', { roleType: ADMIN_ROLE_TYPE }],
];

/** Additional fields of some members. */
const createMembershipDetails = (): { [Name in Person]?: Partial<Membership> } => ({
  ben: {
    creditsBalanceExpiring: 10,
    creditsBalancePermanent: 14,
    ...flexPlan,
    ...createRunningSubscriptionDates(),
    notes: 'Wants the desk by the window as soon as it is free.',
    billingAddress: 'Ben Carter\nHafenstraße 4\n20457 Hamburg',
    stripeCustomer: { link: 'https://dashboard.stripe.com/customers/cus_ben' },
    kisiGroupSyncStatus: INTEGRATION_SYNC_STATUS_ERROR,
    kisiGroupSyncError: 'User limit reached',
  },
  felix: { isActivated: false },
  hugo: {
    isActivated: false,
    isEmailDeliveryFailed: true,
    billAutoFinalize: true,
    ...flexPlan,
    ...createUpcomingSubscriptionDates(),
  },
});

export function createData(): MembershipsData {
  const at = createLocalDateGetter('UTC');
  const particulars = createMembershipDetails();
  const memberships: Membership[] = roles.map(([person, organizationRef, role], index) => ({
    id: index + 1,
    type: 'member',
    userRef: getUserRef(person),
    organizationRef,
    companyRef: null,
    createDate: at(-190 + index * 5),
    creditsBalance: 24,
    creditsBalanceExpiring: 0,
    creditsBalancePermanent: 24,
    dayPassesBalance: 3,
    dayPassesBalanceExpiring: 3,
    billAutoPay: true,
    ...payByInvoiceFields,
    ...(organizationRef === 'harbor-pier' && particulars[person]),
    ...role,
  }));
  memberships.push({
    id: memberships.length + 1,
    type: 'nonmember',
    userRef: getUserRef('liam'),
    organizationRef: 'harbor-pier',
    roleType: MEMBER_ROLE_TYPE,
    createDate: at(-300),
    deleteDate: at(-40, 16),
    notes: 'Moved to London. Left a plant.',
  });
  return { memberships };
}
