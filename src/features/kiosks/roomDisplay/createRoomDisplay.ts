import { createWebSocketWithReconnect } from '@/data/api/createWebSocketWithReconnect';
import {
  EXCEPTION_ROOM_NOT_FOUND,
  EXCEPTION_UNAUTHORIZED,
  EXCEPTION_USER_HAS_NO_PERMISSION,
} from '@/data/api/exceptions';
import { query } from '@/data/api/path';
import { getServerTime } from '@/data/api/serverClock';
import { MINUTE } from '@/data/dates/durations';
import { isDatesEqual } from '@/data/dates/timeZones';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import type { RoomDisplayMessage, RoomDisplayRecords } from '@/data/records/roomDisplay';
import { getSortedBookingsAsc } from '@/data/selectors/roomBookings';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { fetchRoomBookingCheckIn } from '../api/fetchRoomBookingCheckIn';

interface RoomDisplayOptions {
  defaultOrganization: Organization;
  defaultRoom: Room;
  /** Hears that the room may not be shown any longer. */
  onBookingsFetchError: (failure: { error: { type?: string } }) => void;
}

export interface RoomDisplayState extends RoomDisplayRecords {
  nowDate: number;
  /** When the server last told what is booked; 0 until it does. */
  bookingsDate: number;
  /** Time of the latest request for the bookings. */
  requestDate: number;
}

const initMessage = { action: 'init' };

/** Between two looks at the clock. Browsers let a page that nobody sees look once a minute. */
const MAX_CLOCK_INTERVAL = 2 * MINUTE;

const accessErrors: unknown[] = [EXCEPTION_ROOM_NOT_FOUND, EXCEPTION_USER_HAS_NO_PERMISSION];

/**
 * What the display at a room's door knows: the time, and the records that the server keeps up to date. Without a
 * connection it goes on with those that it has.
 */
export function createRoomDisplay({ defaultOrganization, defaultRoom, onBookingsFetchError }: RoomDisplayOptions) {
  let state: RoomDisplayState = {
    nowDate: getServerTime(),
    bookingsDate: 0,
    requestDate: getServerTime(),
    organization: defaultOrganization,
    room: defaultRoom,
    roomBookings: [],
  };
  let tell = () => {};
  /** By the tablet's own clock. */
  let lastTick = Date.now();

  const change = (changes: Partial<RoomDisplayState>) => {
    state = { ...state, ...changes };
    tell();
  };

  const connection = createWebSocketWithReconnect<RoomDisplayMessage>({
    getPath: (token) =>
      `/room_display${query({ organizationRef: state.organization.id, roomRef: state.room.id, token })}`,
    getPingMessage: () => initMessage,
    onOpen: askForAll,
    onMessage: takeFrame,
    onUnauthorized: () => onBookingsFetchError({ error: { type: EXCEPTION_UNAUTHORIZED } }),
  });

  function askForAll() {
    change({ requestDate: getServerTime() });
    connection.send(initMessage);
  }

  function takeFrame(frame: RoomDisplayMessage) {
    switch (frame.type) {
      case 'init':
      case 'organizationUpdated':
      case 'roomUpdated': {
        animateEaseInEaseOutIOS();
        change({
          organization: frame.organization ?? state.organization,
          room: frame.room ?? state.room,
          roomBookings: getSortedBookingsAsc(frame.roomBookings ?? state.roomBookings),
          bookingsDate: frame.roomBookings ? state.nowDate : state.bookingsDate,
        });
        break;
      }
      case 'error':
        if (frame.error && accessErrors.includes(frame.error.type)) onBookingsFetchError({ error: frame.error });
    }
  }

  function tick() {
    const pause = Date.now() - lastTick;
    lastTick += pause;
    // The tablet's clock was set, or it has slept. Whoever connects hears from the server what time it is.
    if (Math.abs(pause) > MAX_CLOCK_INTERVAL) connection.connect();

    const { nowDate, organization } = state;
    change({ nowDate: getServerTime() });
    const { timezoneId } = organization;
    // Another day has other bookings.
    const isNewDay = !isDatesEqual({ dateLeft: nowDate, dateRight: state.nowDate, timezoneId });
    if (isNewDay) askForAll();
  }

  return {
    getState: () => state,

    /** Tells of every change, until the function that it returns is called. */
    run(onChange: () => void) {
      tell = onChange;
      const clock = setInterval(tick, 1000);
      connection.connect();
      return () => {
        clearInterval(clock);
        connection.stop();
      };
    },

    async checkIn(roomBookingId: string) {
      await fetchRoomBookingCheckIn({ roomBookingId });
      change({
        roomBookings: state.roomBookings.map((booking) =>
          booking.id === roomBookingId ? { ...booking, isCheckedIn: true } : booking,
        ),
      });
    },
  };
}
