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
  /** Called when the room can no longer be shown, such as after the admin has lost access. */
  onBookingsFetchError: (failure: { error: { type?: string } }) => void;
}

export interface RoomDisplayState extends RoomDisplayRecords {
  nowDate: number;
  /** Time of the last response with bookings. 0 before the first one. */
  bookingsDate: number;
  /** Time of the latest request for the bookings. */
  requestDate: number;
}

const initMessage = { action: 'init' };

/**
 * Longest interval between two ticks of the clock while the device is awake: browsers throttle the timers of hidden
 * pages to one a minute.
 */
const MAX_CLOCK_INTERVAL = 2 * MINUTE;

const accessErrors: unknown[] = [EXCEPTION_ROOM_NOT_FOUND, EXCEPTION_USER_HAS_NO_PERMISSION];

/**
 * Creates the state of a room display: the current time, and records that the server updates through a WebSocket.
 * Without a connection, the last records stay.
 */
export function createRoomDisplayStore({ defaultOrganization, defaultRoom, onBookingsFetchError }: RoomDisplayOptions) {
  let state: RoomDisplayState = {
    nowDate: getServerTime(),
    bookingsDate: 0,
    requestDate: getServerTime(),
    organization: defaultOrganization,
    room: defaultRoom,
    roomBookings: [],
  };
  let notify = () => {};
  /** Device time of the last tick. */
  let lastTick = Date.now();

  const change = (changes: Partial<RoomDisplayState>) => {
    state = { ...state, ...changes };
    notify();
  };

  const connection = createWebSocketWithReconnect<RoomDisplayMessage>({
    getPath: (token) =>
      `/room_display${query({ organizationRef: state.organization.id, roomRef: state.room.id, token })}`,
    getPingMessage: () => initMessage,
    onOpen: requestRecords,
    onMessage: handleMessage,
    onUnauthorized: () => onBookingsFetchError({ error: { type: EXCEPTION_UNAUTHORIZED } }),
  });

  function requestRecords() {
    change({ requestDate: getServerTime() });
    connection.send(initMessage);
  }

  function handleMessage(message: RoomDisplayMessage) {
    switch (message.type) {
      case 'init':
      case 'organizationUpdated':
      case 'roomUpdated': {
        animateEaseInEaseOutIOS();
        change({
          organization: message.organization ?? state.organization,
          room: message.room ?? state.room,
          roomBookings: getSortedBookingsAsc(message.roomBookings ?? state.roomBookings),
          bookingsDate: message.roomBookings ? state.nowDate : state.bookingsDate,
        });
        break;
      }
      case 'error':
        if (message.error && accessErrors.includes(message.error.type)) onBookingsFetchError({ error: message.error });
    }
  }

  function tick() {
    const pause = Date.now() - lastTick;
    lastTick += pause;
    // The device has been asleep, or its clock was changed. Reconnecting also updates the server time.
    if (Math.abs(pause) > MAX_CLOCK_INTERVAL) connection.connect();

    const { nowDate, organization } = state;
    change({ nowDate: getServerTime() });
    const { timezoneId } = organization;
    // The server only sends the bookings of one day.
    const isNewDay = !isDatesEqual({ dateLeft: nowDate, dateRight: state.nowDate, timezoneId });
    if (isNewDay) requestRecords();
  }

  return {
    getState: () => state,

    /**
     * Starts the clock and the connection, and calls `onChange` after each change. Returns a function that stops them.
     */
    run(onChange: () => void) {
      notify = onChange;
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
