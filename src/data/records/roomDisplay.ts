import type { Organization } from './organization';
import type { Room } from './room';
import type { RoomBooking } from './roomBooking';

/** A booking as the display at the room's door shows it. */
export interface RoomDisplayBooking
  extends Pick<RoomBooking, 'id' | 'title' | 'dateStart' | 'dateEnd' | 'isCheckInRequired' | 'isCheckedIn'> {
  userName?: string;
}

/** What the display shows. The server says all of it at first, then what has changed. */
export interface RoomDisplayRecords {
  organization: Organization;
  room: Room;
  /** Those of today. */
  roomBookings: RoomDisplayBooking[];
}

export type RoomDisplayFrame =
  | ({ type: 'init' | 'organizationUpdated' | 'roomUpdated' } & Partial<RoomDisplayRecords>)
  | { type: 'error'; error?: { type?: string } };
