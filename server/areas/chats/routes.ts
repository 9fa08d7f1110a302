import { EXCEPTION_INTERNAL_ERROR } from '@/data/api/exceptions';
import type { AddAreaRoutes } from '../../api';
import { assertWithinLimits } from '../../fields';
import { removeWhere } from '../../records';
import { RequestError } from '../../requestError';
import { handleOrSendError, parseSocketMessage, type SocketCall } from '../../sockets';
import { createUploadHandler } from '../../uploads';
import { actionHandlers, parseChatRequest } from './socketActions';

/** Chats between two users. Everything except uploads goes through a WebSocket. */
export const addRoutes: AddAreaRoutes = ({ post, socket: addSocket }) => {
  post('/chats/attachments/upload_url', createUploadHandler('attachment'));

  addSocket('/chats', (call) => {
    const { socket, data, viewer, send } = call;
    const connection = { userRef: viewer.userRef, send };
    data.chatConnections.push(connection);
    socket.on('close', () => removeWhere(data.chatConnections, (each) => each === connection));
    socket.on('message', (text) => handleMessage(call, parseSocketMessage(text) ?? { action: 'nothing that is JSON' }));
  });
};

function handleMessage(call: SocketCall, frame: Record<string, unknown>) {
  // Keep-alive messages have no action and need no response.
  if (frame.action === undefined) return;
  const request = parseChatRequest(frame);
  const { action = '', requestId } = request;
  const answerAction = () => {
    assertWithinLimits(frame);
    if (!Object.hasOwn(actionHandlers, action))
      throw new RequestError(EXCEPTION_INTERNAL_ERROR, `There is no "${action}".`);
    actionHandlers[action]?.(call, request);
  };
  handleOrSendError(call, answerAction, requestId);
}
