import { EXCEPTION_ROOM_NOT_FOUND, EXCEPTION_USER_HAS_NO_PERMISSION } from '@/data/api/exceptions';
import type { RoomDisplayMessage } from '@/data/records/roomDisplay';
import { isAdministrator } from '../../access';
import type { Area } from '../../api';
import { findCurrent } from '../../records';
import { RequestError } from '../../requestError';
import { answerOrSendError, parseSocketMessage, type SocketCall } from '../../sockets';
import { cancelBookingsWithoutCheckIn } from '../roomBookings/rules';
import { presentRoomDisplay } from './present';

/** Much has a say in what a door shows, time included. Looking again costs little, and misses nothing. */
const REFRESH_INTERVAL = 250;

/** Keeps the displays at the doors of meeting rooms up to date. */
export const calls: Area = ({ socket: addSocket }) => {
  addSocket('/room_display', (call) => {
    const { socket } = call;
    const send = (frame: RoomDisplayMessage) => call.send(frame);
    let timer: ReturnType<typeof setInterval> | undefined;
    /** What the display was told last, as texts. */
    let known: string[] = [];

    const look = ({ isAsked = false } = {}) => {
      const { organization, ...ofRoom } = createDisplayMessage(call);
      const current = [organization, ofRoom].map((part) => JSON.stringify(part));
      if (isAsked) send({ type: 'init', organization, ...ofRoom });
      else {
        if (current[0] !== known[0]) send({ type: 'organizationUpdated', organization });
        if (current[1] !== known[1]) send({ type: 'roomUpdated', ...ofRoom });
      }
      known = current;
    };
    /** After a failure the display asks again. */
    const tryToLook = (options?: { isAsked: boolean }) => {
      if (!answerOrSendError(call, () => look(options))) clearInterval(timer);
    };

    socket.on('close', () => clearInterval(timer));
    socket.on('message', (text) => {
      if (parseSocketMessage(text)?.action !== 'init') return;
      clearInterval(timer);
      timer = setInterval(tryToLook, REFRESH_INTERVAL);
      tryToLook({ isAsked: true });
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
  const room = findCurrent(rooms, query.roomRef, EXCEPTION_ROOM_NOT_FOUND);
  return presentRoomDisplay(data, organization, room);
}
