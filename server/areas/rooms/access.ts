import { hasMembershipRoleRoomsAccess } from '@/data/access/access';
import { EXCEPTION_ROOM_NOT_FOUND } from '@/data/api/exceptions';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { assertAllowed, type RequestContext } from '../../access';
import { findNotDeleted, findRecord } from '../../records';
import { isResourceVisible } from '../../resources';

export const findRoom = ({ data }: RequestContext, id: unknown) =>
  findNotDeleted(data.rooms, id, EXCEPTION_ROOM_NOT_FOUND);

/** The room of a booking, even if it was deleted. */
export const findRoomOfBooking = ({ data }: RequestContext, { roomRef }: RoomBooking) =>
  findRecord(data.rooms, roomRef, EXCEPTION_ROOM_NOT_FOUND);

export const isRoomVisible = (context: RequestContext, room: Room, time?: number) =>
  isResourceVisible(context, room, hasMembershipRoleRoomsAccess, time);

export function findVisibleRoom(context: RequestContext, id: unknown): Room {
  const room = findRoom(context, id);
  assertAllowed(isRoomVisible(context, room));
  return room;
}
