import { EXCEPTION_ROOM_NOT_FOUND } from '@/data/api/exceptions';
import { hasMembershipRoleRoomsAccess } from '@/data/helpers/access';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { type Asking, allowIf } from '../../access';
import { findCurrent, findRecord } from '../../records';
import { isResourceVisible } from '../../resources';

export const findRoom = ({ data }: Asking, id: unknown) => findCurrent(data.rooms, id, EXCEPTION_ROOM_NOT_FOUND);

/** The room of a booking, which may have been deleted since. */
export const findRoomOf = ({ data }: Asking, { roomRef }: RoomBooking) =>
  findRecord(data.rooms, roomRef, EXCEPTION_ROOM_NOT_FOUND);

export const isRoomVisible = (asking: Asking, room: Room, time?: number) =>
  isResourceVisible(asking, room, hasMembershipRoleRoomsAccess, time);

export function findVisibleRoom(asking: Asking, id: unknown): Room {
  const room = findRoom(asking, id);
  allowIf(isRoomVisible(asking, room));
  return room;
}
