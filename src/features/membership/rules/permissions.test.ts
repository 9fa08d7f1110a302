import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import * as permissions from './permissions';

const organization = {
  chargeCardEnabled: true,
  printersIntegrationType: 'PRINTERS_INTEGRATION_SINDOH',
  stripeConnectionStatus: 'INTEGRATION_CONNECTION_STATUS_CONNECTED',
} as Organization;

const companyAreas = 'CompanyBillsMain CompanyPaymentMethods CompanyPayments CompanyPlan CompanySettings';

test.each([
  [
    'a member',
    { roleType: 'MEMBER_ROLE_TYPE', companyPermission: 'USER_TEAM_MEMBER' },
    {},
    'UserCredits UserDayPasses UserPrintedPages',
  ],
  ['a manager', { roleType: 'MEMBER_NETWORK_ROLE_TYPE', companyPermission: 'USER_TEAM_ADMIN' }, {}, companyAreas],
  [
    'a manager where nothing is invoiced or connected',
    { companyPermission: 'USER_TEAM_ADMIN' },
    { chargeCardEnabled: false, stripeConnectionStatus: undefined },
    'CompanyPayments CompanyPlan CompanySettings',
  ],
  ['nobody', undefined, {}, ''],
])('%s', (_, fields, settings, areas) => {
  const membership = fields as Membership | undefined;
  const place = { membership, membershipReal: undefined, organization: { ...organization, ...settings } };
  const allowed = Object.entries(permissions).filter(([, isAllowed]) => isAllowed(place));
  expect(
    allowed
      .map(([name]) => name.replace(/isMembership|Permission/g, ''))
      .sort()
      .join(' '),
  ).toBe(areas);
});

test('whoever has a record at the location has invoices there', () => {
  const membershipReal = { type: 'nonmember' } as Membership;
  expect(permissions.isMembershipUserBillsMainPermission({ membershipReal, organization })).toBe(true);
});
