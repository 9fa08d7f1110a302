import type { Organization } from './organization';
import type { Room } from './room';
import type { RoomBooking } from './roomBooking';

/** A booking on the room display. */
export interface RoomDisplayBooking
  extends Pick<RoomBooking, 'id' | 'title' | 'dateStart' | 'dateEnd' | 'isCheckInRequired' | 'isCheckedIn'> {
  userName?: string;
}

/** Content of the room display. The first message contains all of it, later ones only changes. */
export interface RoomDisplayRecords {
  organization: Organization;
  room: Room;
  /** Today's bookings. */
  roomBookings: RoomDisplayBooking[];
}

export type RoomDisplayMessage =
  | ({ type: 'init' | 'organizationUpdated' | 'roomUpdated' } & Partial<RoomDisplayRecords>)
  | { type: 'error'; error?: { type?: string } };
