import {
  ADMIN_ROLE_TYPE,
  MEMBER_ROLE_TYPE,
  type Membership,
  USER_COMPANY_MANAGER,
  USER_COMPANY_MEMBER,
} from '@/data/records/membership';
import type { RoomBooking } from '@/data/records/roomBooking';
import { getUserHasBookingPrivateInfoPermission } from '@/features/bookings/rules/permissions';
import {
  getRoomIsAssignedNotToMe,
  getUserHasRoomBookingDeletePermission,
  getUserHasRoomBookingEditPermission,
} from './permissions';

const booking = { organizationRef: 'pier', userOwner: { id: 'me' }, paymentType: 'PAYMENT_TYPE_FREE' } as RoomBooking;
const external = { ...booking, paymentType: 'PAYMENT_TYPE_EXTERNAL' };
const imported = { ...booking, isGCalImported: true };
const ofNobody = { ...booking, userOwner: undefined };
const company = { id: 'acme', title: 'Acme' };
const byCompany = [
  { billItem: { company } },
  { transaction: { credits: { amount: -6, company } } },
  { transaction: { dayPasses: { amount: -1, company } } },
  { transaction: { money: { amount: 9, company } } },
].map((payment) => ({ ...booking, ...payment }) as RoomBooking);

const member = { organizationRef: 'pier', roleType: MEMBER_ROLE_TYPE } as Membership;
const administrator: Membership = { ...member, roleType: ADMIN_ROLE_TYPE };
/** At another location, because company managers can cancel what their company pays for at any location. */
const manager: Membership = {
  ...administrator,
  organizationRef: 'elsewhere',
  companyRef: 'acme',
  companyPermission: USER_COMPANY_MANAGER,
};
const colleague: Membership = { ...manager, companyPermission: USER_COMPANY_MEMBER };

test.each([
  ['the booker', member, 'me', booking, 'edit cancel read'],
  ['the booker, if the payment was outside the app', member, 'me', external, 'edit read'],
  ['the booker, if the booking is from Google Calendar', member, 'me', imported, 'read'],
  ['an admin, if the payment was outside the app', administrator, 'you', external, 'edit cancel read'],
  ['an admin, if the booking is from Google Calendar', administrator, 'you', imported, 'read'],
  ['another member', member, 'you', booking, ''],
  ['a guest, if the booking has no owner', undefined, undefined, ofNobody, ''],
  ...byCompany.map((paid) => ['a manager of the company that pays', manager, 'you', paid, 'cancel'] as const),
  ["a company manager, if the company doesn't pay", manager, 'you', booking, ''],
  ['another member of the company that pays', colleague, 'you', byCompany[0], ''],
] as const)('returns the permissions of %s', (_, membership, userRef, roomBooking = booking, allowed) => {
  const viewed = { memberships: membership ? [membership] : [], roomBooking, userRef };
  const permissions = {
    edit: getUserHasRoomBookingEditPermission(viewed),
    cancel: getUserHasRoomBookingDeletePermission(viewed),
    read: getUserHasBookingPrivateInfoPermission({ ...viewed, booking: roomBooking }),
  };
  const names = Object.entries(permissions).flatMap(([name, isAllowed]) => (isAllowed ? name : []));
  expect(names.join(' ')).toBe(allowed);
});

test('prevents even admins from booking a room that is assigned to another company', () => {
  const room = { companies: [{ id: 'c1', title: 'Acme' }] } as never;
  expect(getRoomIsAssignedNotToMe({ membership: { roleType: ADMIN_ROLE_TYPE }, room })).toBe(true);
  expect(getRoomIsAssignedNotToMe({ membership: { companyRef: 'c1' }, room })).toBe(false);
  expect(getRoomIsAssignedNotToMe({ membership: undefined, room: { companies: [] } as never })).toBe(false);
});
