import { EXCEPTION_ROOM_NOT_FOUND } from '@/data/api/exceptions';
import { hasMembershipRoleRoomsAccess, hasResourcesAccess } from '@/data/helpers/access';
import type { Room } from '@/data/records/room';
import { type Asking, allowIf, findOrganization, getMembership, isAdministrator } from '../../access';
import { findRecord } from '../../records';

export const findRoom = ({ data }: Asking, id: unknown) => findRecord(data.rooms, id, EXCEPTION_ROOM_NOT_FOUND);

export function isRoomVisible(asking: Asking, room: Room) {
  const organization = findOrganization(asking, room.organizationRef);
  const membership = getMembership(asking, organization.id);
  return (
    isAdministrator(asking, organization.id) ||
    (hasMembershipRoleRoomsAccess(membership?.roleType, organization) &&
      hasResourcesAccess({ membership, resource: room }))
  );
}

export function findVisibleRoom(asking: Asking, id: unknown): Room {
  const room = findRoom(asking, id);
  allowIf(isRoomVisible(asking, room));
  return room;
}
