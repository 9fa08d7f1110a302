import type { Bill } from '@/data/records/bill';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import * as permissions from './permissions';

const organization = {
  chargeCardEnabled: true,
  printersIntegrationType: 'PRINTERS_INTEGRATION_SINDOH',
} as Organization;

const { isBillOfManagedCompany, isCompanyManager, isMembershipBillPermission, isPayingAsCompany, ...areaRules } =
  permissions;

const companyAreas = 'CompanyBillsMain CompanyPayments CompanyPlan CompanySettings';

test.each([
  [
    'a member has access to their credits and printed pages',
    { roleType: 'MEMBER_ROLE_TYPE', companyPermission: 'USER_TEAM_MEMBER' },
    {},
    'UserCredits UserPrintedPages',
  ],
  [
    'a company manager has access to all pages of the company',
    { roleType: 'MEMBER_NETWORK_ROLE_TYPE', companyPermission: 'USER_TEAM_ADMIN' },
    {},
    companyAreas,
  ],
  ['a user without a membership has no access', undefined, {}, ''],
])('pages of the membership area: %s', (_, fields, settings, areas) => {
  const membership = fields as Membership | undefined;
  const place = { membership, membershipReal: undefined, organization: { ...organization, ...settings } };
  const allowed = Object.entries(areaRules).filter(([, isAllowed]) => isAllowed(place));
  expect(
    allowed
      .map(([name]) => name.replace(/isMembership|Permission/g, ''))
      .sort()
      .join(' '),
  ).toBe(areas);
});

test.each([
  ['a buyer without a company pays as the company that they are founding', { companyRef: null }, true],
  ['a company manager pays as the company', { companyRef: 'acme', companyPermission: 'USER_TEAM_ADMIN' }, true],
  [
    'an ordinary company member does not pay as the company',
    { companyRef: 'acme', companyPermission: 'USER_TEAM_MEMBER' },
    false,
  ],
])('payer of a purchase for a company: %s', (_, membership, isItsMoney) => {
  expect(isPayingAsCompany({ membership: membership as Membership })).toBe(isItsMoney);
});

test.each([
  ['users have access to their invoices if the location uses invoicing', {}, true, true],
  ['users have no access to invoices if invoicing is off and nothing is unpaid', {}, false, false],
  [
    'users have access to their invoices if invoicing is off, but something is unpaid',
    { billBalanceToPay: -24 },
    false,
    true,
  ],
])('list of invoices: %s', (_, balances, chargeCardEnabled, isOpen) => {
  const membershipReal = { type: 'nonmember', ...balances } as Membership;
  const place = { organization: { ...organization, chargeCardEnabled }, membershipReal };
  expect(permissions.isMembershipUserBillsMainPermission(place)).toBe(isOpen);
});

test.each([
  ['a member can open their own invoice', { id: 7 }, { membershipRef: '7' }, true],
  ["a member can't open another member's invoice", { id: 8 }, { membershipRef: '7' }, false],
  ["a user without a membership can't open an invoice without a payer", undefined, {}, false],
  [
    'a company manager can open an invoice of the company',
    { companyRef: 'acme', companyPermission: 'USER_TEAM_ADMIN' },
    { companyRef: 'acme' },
    true,
  ],
  [
    "a company manager can't open an invoice of another company",
    { companyRef: 'pier', companyPermission: 'USER_TEAM_ADMIN' },
    { companyRef: 'acme' },
    false,
  ],
  [
    "an ordinary company member can't open an invoice of the company",
    { companyRef: 'acme' },
    { companyRef: 'acme' },
    false,
  ],
  [
    'a manager can still open an invoice of the company after it was deleted',
    { companyRef: null },
    { companyRef: 'acme', isOwn: true },
    true,
  ],
])('access to an invoice: %s', (_, membership, bill, isAllowed) => {
  expect(
    isMembershipBillPermission({ membership: membership as Membership | undefined, bill: bill as unknown as Bill }),
  ).toBe(isAllowed);
});
