import { EXCEPTION_ROOM_NOT_FOUND, EXCEPTION_USER_HAS_NO_PERMISSION } from '@/data/api/exceptions';
import type { RoomDisplayMessage } from '@/data/records/roomDisplay';
import { isAdministrator } from '../../access';
import type { AddAreaRoutes } from '../../api';
import { findNotDeleted } from '../../records';
import { RequestError } from '../../requestError';
import { handleOrSendError, parseSocketMessage, type SocketCall } from '../../sockets';
import { cancelBookingsWithoutCheckIn } from '../roomBookings/rules';
import { serializeRoomDisplay } from './serialize';

/** Polls for changes, because the display depends on many records and on the current time. */
const REFRESH_INTERVAL = 250;

/** Sends updates to the displays at the doors of meeting rooms. */
export const addRoutes: AddAreaRoutes = ({ socket: addSocket }) => {
  addSocket('/room_display', (call) => {
    const { socket } = call;
    const send = (frame: RoomDisplayMessage) => call.send(frame);
    let timer: ReturnType<typeof setInterval> | undefined;
    /** The records that were last sent, as JSON. */
    let lastSent: string[] = [];

    const sendUpdates = ({ isRequested = false } = {}) => {
      const { organization, ...ofRoom } = createDisplayMessage(call);
      const current = [organization, ofRoom].map((part) => JSON.stringify(part));
      if (isRequested) send({ type: 'init', organization, ...ofRoom });
      else {
        if (current[0] !== lastSent[0]) send({ type: 'organizationUpdated', organization });
        if (current[1] !== lastSent[1]) send({ type: 'roomUpdated', ...ofRoom });
      }
      lastSent = current;
    };
    /** Stops polling after an error. The display then sends a new request. */
    const tryToSendUpdates = (options?: { isRequested: boolean }) => {
      if (!handleOrSendError(call, () => sendUpdates(options))) clearInterval(timer);
    };

    socket.on('close', () => clearInterval(timer));
    socket.on('message', (text) => {
      if (parseSocketMessage(text)?.action !== 'init') return;
      clearInterval(timer);
      timer = setInterval(tryToSendUpdates, REFRESH_INTERVAL);
      tryToSendUpdates({ isRequested: true });
    });
  });
};

function createDisplayMessage(call: SocketCall) {
  const { data, query } = call;
  cancelBookingsWithoutCheckIn(data);
  const organization = data.organizations.find(({ id }) => id === query.organizationRef);
  if (!organization || !isAdministrator(call, organization.id))
    throw new RequestError(EXCEPTION_USER_HAS_NO_PERMISSION, 'Only administrators show rooms at their doors.');
  const rooms = data.rooms.filter(({ organizationRef }) => organizationRef === organization.id);
  const room = findNotDeleted(rooms, query.roomRef, EXCEPTION_ROOM_NOT_FOUND);
  return serializeRoomDisplay(data, organization, room);
}
