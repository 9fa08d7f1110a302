import { EXCEPTION_INTERNAL_ERROR } from '@/data/api/exceptions';
import type { Area } from '../../api';
import { checkSent } from '../../fields';
import { removeWhere } from '../../records';
import { Refusal } from '../../refusal';
import { readFrame, type SocketCall, tryToAnswer } from '../../sockets';
import { offerUpload } from '../../uploads';
import { answers, readRequest } from './answers';

/** Conversations of two. All of it goes over one socket, except the files. */
export const calls: Area = ({ post, socket: addSocket }) => {
  post('/chats/attachments/upload_url', offerUpload('attachment'));

  addSocket('/chats', (call) => {
    const { socket, data, viewer, send } = call;
    const connection = { userRef: viewer.userRef, send };
    data.chatConnections.push(connection);
    socket.on('close', () => removeWhere(data.chatConnections, (each) => each === connection));
    socket.on('message', (text) => answer(call, readFrame(text) ?? { action: 'nothing that is JSON' }));
  });
};

function answer(call: SocketCall, frame: Record<string, unknown>) {
  // What keeps the connection alive asks for nothing.
  if (frame.action === undefined) return;
  const request = readRequest(frame);
  const { action = '', requestId } = request;
  const answerAction = () => {
    checkSent(frame);
    if (!Object.hasOwn(answers, action)) throw new Refusal(EXCEPTION_INTERNAL_ERROR, `There is no "${action}".`);
    answers[action]?.(call, request);
  };
  tryToAnswer(call, answerAction, requestId);
}
