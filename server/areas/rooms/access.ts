import { hasMembershipRoleRoomsAccess } from '@/data/access/access';
import { EXCEPTION_ROOM_NOT_FOUND } from '@/data/api/exceptions';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { assertAllowed, type RequestContext } from '../../access';
import { findCurrent, findRecord } from '../../records';
import { isResourceVisible } from '../../resources';

export const findRoom = ({ data }: RequestContext, id: unknown) =>
  findCurrent(data.rooms, id, EXCEPTION_ROOM_NOT_FOUND);

/** The room of a booking, which may have been deleted since. */
export const findRoomOfBooking = ({ data }: RequestContext, { roomRef }: RoomBooking) =>
  findRecord(data.rooms, roomRef, EXCEPTION_ROOM_NOT_FOUND);

export const isRoomVisible = (asking: RequestContext, room: Room, time?: number) =>
  isResourceVisible(asking, room, hasMembershipRoleRoomsAccess, time);

export function findVisibleRoom(asking: RequestContext, id: unknown): Room {
  const room = findRoom(asking, id);
  assertAllowed(isRoomVisible(asking, room));
  return room;
}
