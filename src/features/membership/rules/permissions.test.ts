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
    'a member',
    { roleType: 'MEMBER_ROLE_TYPE', companyPermission: 'USER_TEAM_MEMBER' },
    {},
    'UserCredits UserPrintedPages',
  ],
  ['a manager', { roleType: 'MEMBER_NETWORK_ROLE_TYPE', companyPermission: 'USER_TEAM_ADMIN' }, {}, companyAreas],
  ['nobody', undefined, {}, ''],
])('%s', (_, fields, settings, areas) => {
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
  ['founds it', { companyRef: null }, true],
  ['manages it', { companyRef: 'acme', companyPermission: 'USER_TEAM_ADMIN' }, true],
  ['only belongs to it', { companyRef: 'acme', companyPermission: 'USER_TEAM_MEMBER' }, false],
])('who buys for a company, and %s, pays with its money: %j, %s', (_, membership, isItsMoney) => {
  expect(isPayingAsCompany({ membership: membership as Membership })).toBe(isItsMoney);
});

test.each([
  ['where there are invoices', {}, true, true],
  ['where there are none any more, once nothing is open', {}, false, false],
  ['where there are none any more, and something is open', { billBalanceToPay: -24 }, false, true],
])('whoever has a record at the location sees their invoices, %s', (_, balances, chargeCardEnabled, isOpen) => {
  const membershipReal = { type: 'nonmember', ...balances } as Membership;
  const place = { organization: { ...organization, chargeCardEnabled }, membershipReal };
  expect(permissions.isMembershipUserBillsMainPermission(place)).toBe(isOpen);
});

test.each([
  ['their own', { id: 7 }, { membershipRef: '7' }, true],
  ["somebody else's", { id: 8 }, { membershipRef: '7' }, false],
  ['none without a payer', undefined, {}, false],
  ["their company's", { companyRef: 'acme', companyPermission: 'USER_TEAM_ADMIN' }, { companyRef: 'acme' }, true],
  ["another company's", { companyRef: 'pier', companyPermission: 'USER_TEAM_ADMIN' }, { companyRef: 'acme' }, false],
  ['their company as a plain member', { companyRef: 'acme' }, { companyRef: 'acme' }, false],
  [
    'the company that they managed until it was deleted',
    { companyRef: null },
    { companyRef: 'acme', isOwn: true },
    true,
  ],
])('of invoices, a member reads %s', (_, membership, bill, isAllowed) => {
  expect(
    isMembershipBillPermission({ membership: membership as Membership | undefined, bill: bill as unknown as Bill }),
  ).toBe(isAllowed);
});
