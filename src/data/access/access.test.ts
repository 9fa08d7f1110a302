import {
  INTEGRATION_CONNECTION_STATUS_CONNECTED,
  INTEGRATION_CONNECTION_STATUS_INCOMPLETE,
  type IntegrationConnectionStatus,
} from '@/data/records/integration';
import { ADMIN_ROLE_TYPE, MEMBER_NETWORK_ROLE_TYPE, MEMBER_ROLE_TYPE } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Resource } from '@/data/records/resources';
import * as access from './access';
import {
  hasMembershipRoleAccessKisiAccess,
  hasMembershipRoleMembershipAccess,
  hasMembershipRoleRoomsAccess,
  hasMembershipVisibilityAccess,
  hasResourcesAccess,
} from './access';

const organization: Organization = { id: 'o1', title: 'Harbour', timezoneId: 'UTC', currencyCode: 'EUR' };

test.each([
  ['public', [true, true, true, true]],
  ['networkMembers', [true, true, true, false]],
  ['members', [true, true, false, false]],
  ['admins', [true, false, false, false]],
  ['company', [false, false, false, false]],
  ['everybody', [false, false, false, false]],
  [undefined, [false, false, false, false]],
])('limits access by role for the visibility "%s"', (visibility, access) => {
  const roles = [ADMIN_ROLE_TYPE, MEMBER_ROLE_TYPE, MEMBER_NETWORK_ROLE_TYPE, undefined] as const;
  expect(roles.map((role) => hasMembershipVisibilityAccess(role, visibility))).toEqual(access);
});

test('access to each feature depends only on its own visibility setting', () => {
  const rules = {
    roomsVisibilityType: access.hasMembershipRoleRoomsAccess,
    desksVisibilityType: access.hasMembershipRoleDesksAccess,
    eventsVisibilityType: access.hasMembershipRoleEventsAccess,
    streamVisibilityType: access.hasMembershipRoleFeedAccess,
    streamPostPermissionType: access.hasMembershipRoleFeedPostPermission,
    streamCommentPermissionType: access.hasMembershipRoleFeedCommentPermission,
    streamCommentsVisibilityType: access.hasMembershipRoleFeedCommentsAccess,
    servicesVisibilityType: access.hasMembershipRoleShopAccess,
    supportVisibilityType: access.hasMembershipRoleSupportAccess,
    visitorsVisibilityType: access.hasMembershipRoleVisitorsAccess,
    benefitsVisibilityType: access.hasMembershipRoleBenefitsAccess,
    communityVisibilityType: access.hasMembershipRoleCommunityAccess,
    informationVisibilityType: access.hasMembershipRoleInformationAccess,
  };
  const switches = ['roomBooking', 'deskBooking', 'events', 'stream', 'services', 'support', 'visitors', 'benefits'];
  const everythingOn = Object.fromEntries(switches.map((name) => [`${name}Enabled`, true]));
  for (const field of Object.keys(rules)) {
    const open = Object.entries(rules).filter(([, isOpen]) =>
      isOpen(undefined, { ...organization, ...everythingOn, [field]: 'public' }),
    );
    expect(open.map(([name]) => name)).toEqual([field]);
  }
});

test('denies access to features that are off or not connected, even for admins', () => {
  const rooms = { ...organization, roomsVisibilityType: 'members' };
  expect(hasMembershipRoleRoomsAccess(ADMIN_ROLE_TYPE, { ...rooms, roomBookingEnabled: true })).toBe(true);
  expect(hasMembershipRoleRoomsAccess(ADMIN_ROLE_TYPE, { ...rooms, roomBookingEnabled: false })).toBe(false);
  expect(hasMembershipRoleRoomsAccess(ADMIN_ROLE_TYPE, undefined)).toBe(false);

  const doors = { ...organization, kisiAccessVisibilityType: 'public' };
  const withDoors = (kisiConnectionStatus: IntegrationConnectionStatus) =>
    hasMembershipRoleAccessKisiAccess(ADMIN_ROLE_TYPE, { ...doors, kisiConnectionStatus });
  expect(withDoors(INTEGRATION_CONNECTION_STATUS_CONNECTED)).toBe(true);
  expect(withDoors(INTEGRATION_CONNECTION_STATUS_INCOMPLETE)).toBe(false);
});

test('the membership page requires a signed-in user', () => {
  const open = { ...organization, membershipVisibilityType: 'public' };
  expect(hasMembershipRoleMembershipAccess(undefined, open, 'u1')).toBe(true);
  expect(hasMembershipRoleMembershipAccess(undefined, open, undefined)).toBe(false);
});

describe('rooms', () => {
  const ofCompanies = [{ id: 'c1', title: 'Acme' }];
  const admin = { roleType: ADMIN_ROLE_TYPE } as const;
  const member = { roleType: MEMBER_ROLE_TYPE, companyRef: 'c1' } as const;

  type ViewerMembership = Parameters<typeof hasResourcesAccess>[0]['membership'];
  type TestResource = Pick<Resource, 'companies' | 'visibilityType'>;
  const open: TestResource = { companies: [], visibilityType: 'members' };
  const assigned: TestResource = { companies: ofCompanies, visibilityType: 'members' };

  test.each<[string, ViewerMembership, TestResource]>([
    ['an admin, even if it is assigned to another company', admin, { ...assigned, visibilityType: 'admins' }],
    ['a member, if it is not assigned to a company', member, open],
    ['a member of the assigned company', member, assigned],
    ['a guest, if it is public', undefined, { ...open, visibilityType: 'public' }],
  ])('allows access to a room for %s', (_, membership, resource) => {
    expect(hasResourcesAccess({ membership, resource })).toBe(true);
  });

  test.each<[string, ViewerMembership, TestResource]>([
    ['a member of the assigned company, if only admins can see it', member, { ...assigned, visibilityType: 'admins' }],
    ['a member of another company', { ...member, companyRef: 'c2' }, assigned],
    ['a member without a company, if it is assigned to one', { ...member, companyRef: null }, assigned],
  ])('denies access to a room for %s', (_, membership, resource) => {
    expect(hasResourcesAccess({ membership, resource })).toBe(false);
  });
});
