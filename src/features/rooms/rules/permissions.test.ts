import { ADMIN_ROLE_TYPE, MEMBER_ROLE_TYPE } from '@/data/records/membership';
import type { RoomBooking } from '@/data/records/roomBooking';
import { getUserHasBookingPrivateInfoPermission } from '@/features/bookings/rules/permissions';
import {
  getRoomIsAssignedNotToMe,
  getUserHasRoomBookingDeletePermission,
  getUserHasRoomBookingEditPermission,
} from './permissions';

const booking = { userOwner: { id: 'me' }, paymentType: 'PAYMENT_TYPE_FREE' } as RoomBooking;
const external = { ...booking, paymentType: 'PAYMENT_TYPE_EXTERNAL' };
const imported = { ...booking, isGCalImported: true };
const ofNobody = { ...booking, userOwner: undefined };

test.each([
  ['the booker', MEMBER_ROLE_TYPE, 'me', booking, 'edit cancel read'],
  ['the booker, paid outside', MEMBER_ROLE_TYPE, 'me', external, 'edit read'],
  ['the booker, in Google Calendar', MEMBER_ROLE_TYPE, 'me', imported, 'read'],
  ['an administrator', ADMIN_ROLE_TYPE, 'you', external, 'edit cancel read'],
  ['an administrator, in Google Calendar', ADMIN_ROLE_TYPE, 'you', imported, 'read'],
  ['another member', MEMBER_ROLE_TYPE, 'you', booking, ''],
  ['a stranger, of nobody', undefined, undefined, ofNobody, ''],
] as const)('%s', (_, roleType, userRef, roomBooking, allowed) => {
  const viewed = { membership: roleType && { roleType }, roomBooking, userRef };
  const permissions = {
    edit: getUserHasRoomBookingEditPermission(viewed),
    cancel: getUserHasRoomBookingDeletePermission(viewed),
    read: getUserHasBookingPrivateInfoPermission({ ...viewed, booking: roomBooking }),
  };
  const names = Object.entries(permissions).flatMap(([name, isAllowed]) => (isAllowed ? name : []));
  expect(names.join(' ')).toBe(allowed);
});

test('a room of another company is not to be booked, not even by an administrator', () => {
  const room = { companies: [{ id: 'c1', title: 'Acme' }] } as never;
  expect(getRoomIsAssignedNotToMe({ membership: { roleType: ADMIN_ROLE_TYPE }, room })).toBe(true);
  expect(getRoomIsAssignedNotToMe({ membership: { companyRef: 'c1' }, room })).toBe(false);
  expect(getRoomIsAssignedNotToMe({ membership: undefined, room: { companies: [] } as never })).toBe(false);
});
