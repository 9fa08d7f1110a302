import type { Bill } from '@/data/records/bill';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import * as permissions from './permissions';

const organization = {
  chargeCardEnabled: true,
  printersIntegrationType: 'PRINTERS_INTEGRATION_SINDOH',
} as Organization;

const {
  isBillOfManagedCompany,
  isCompanyManager,
  canViewMembershipBill: isMembershipBillPermission,
  isPayingAsCompany,
  ...pageRules
} = permissions;

test.each([
  ['a member', 'UserCredits UserPrintedPages', { roleType: 'MEMBER_ROLE_TYPE', companyPermission: 'USER_TEAM_MEMBER' }],
  [
    'a company manager',
    'CompanyBillsMain CompanyPayments CompanyPlan CompanySettings',
    { roleType: 'MEMBER_NETWORK_ROLE_TYPE', companyPermission: 'USER_TEAM_ADMIN' },
  ],
  ['a user without a membership', '', undefined],
])('lets %s open the pages "%s"', (_, pages, fields) => {
  const viewer = { membership: fields as Membership | undefined, membershipReal: undefined, organization };
  const allowed = Object.entries(pageRules).filter(([, isAllowed]) => isAllowed(viewer));
  expect(
    allowed
      .map(([name]) => name.replace(/isMembership|Permission/g, ''))
      .sort()
      .join(' '),
  ).toBe(pages);
});

test.each([
  ['is founding the company', { companyRef: null }],
  ['manages the company', { companyRef: 'acme', companyPermission: 'USER_TEAM_ADMIN' }],
])('pays as the company when the buyer %s', (_, membership) => {
  expect(isPayingAsCompany({ membership: membership as Membership })).toBe(true);
});

test('does not pay as the company when the buyer is an ordinary company member', () => {
  const membership = { companyRef: 'acme', companyPermission: 'USER_TEAM_MEMBER' } as Membership;
  expect(isPayingAsCompany({ membership })).toBe(false);
});

test('shows users their invoices if the location uses invoicing, or if something is unpaid', () => {
  const canOpenInvoices = (chargeCardEnabled: boolean, balances: Partial<Membership> = {}) =>
    permissions.isMembershipUserBillsMainPermission({
      organization: { ...organization, chargeCardEnabled },
      membershipReal: { type: 'nonmember', ...balances } as Membership,
    });
  expect(canOpenInvoices(true)).toBe(true);
  expect(canOpenInvoices(false, { billBalanceToPay: -24 })).toBe(true);
  expect(canOpenInvoices(false)).toBe(false);
});

const canOpen = (membership: object | undefined, bill: object) =>
  isMembershipBillPermission({ membership: membership as Membership | undefined, bill: bill as Bill });
const manager = { companyRef: 'acme', companyPermission: 'USER_TEAM_ADMIN' };

test.each([
  ['the member who pays it', { id: 7 }, { membershipRef: '7' }],
  ['a manager of the company', manager, { companyRef: 'acme' }],
  ['the former manager of a deleted company', { companyRef: null }, { companyRef: 'acme', isOwn: true }],
])('allows access to an invoice for %s', (_, membership, bill) => {
  expect(canOpen(membership, bill)).toBe(true);
});

test.each([
  ['another member', { id: 8 }, { membershipRef: '7' }],
  ['a user without a membership if it has no payer', undefined, {}],
  ['a manager of another company', { ...manager, companyRef: 'pier' }, { companyRef: 'acme' }],
  ['an ordinary company member', { companyRef: 'acme' }, { companyRef: 'acme' }],
])('denies access to an invoice for %s', (_, membership, bill) => {
  expect(canOpen(membership, bill)).toBe(false);
});
