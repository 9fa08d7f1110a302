import type { FastifyInstance } from 'fastify';
import { type RawData, type WebSocket, WebSocketServer } from 'ws';
import { EXCEPTION_INTERNAL_ERROR } from '@/data/api/exceptions';
import type { Account } from './areas/users/data';
import type { Data, Session } from './data/data';
import { getOrigin, ownOrigin, replaceOwnOrigin } from './ownOrigin';
import { parseObject } from './records';
import { RequestError } from './requestError';
import { redeemToken } from './secrets';

/** A socket that somebody opened, signed in by a token from POST /auth/v1.0/ws/token. */
export interface SocketCall {
  socket: WebSocket;
  data: Data;
  viewer: Account;
  query: Record<string, string | undefined>;
  /** Sends a record as JSON. */
  send: (frame: object) => void;
}

/** In bytes. The longest text fits in, whatever is written in it. */
const MAX_MESSAGE_SIZE = 128 * 1024;

export type AddSocket = (path: string, connect: (call: SocketCall) => void) => void;

export function createSockets(
  server: FastifyInstance,
  data: Data,
  reduceFrame: (frame: object) => object = (frame) => frame,
): AddSocket {
  const connects = new Map<string, (call: SocketCall) => void>();
  const sockets = new WebSocketServer({ noServer: true, maxPayload: MAX_MESSAGE_SIZE });
  const sessions = new WeakMap<WebSocket, Session>();

  server.server.on('upgrade', (request, stream, head) => {
    // Whoever breaks the connection hears no answer, and that is all.
    stream.on('error', () => undefined);
    const refuse = (status: string) => stream.end(`HTTP/1.1 ${status}\r\nConnection: close\r\n\r\n`);
    // Browsers send no such address, but others do.
    if (!URL.canParse(request.url ?? '', ownOrigin)) return refuse('400 Bad Request');
    const { pathname, searchParams } = new URL(request.url ?? '', ownOrigin);
    const connect = connects.get(pathname);
    const sessionId = redeemToken(data, 'socket', searchParams.get('token'));
    const session = data.sessions.find(({ id }) => id === sessionId);
    const viewer = data.accounts.find(({ userRef }) => userRef === session?.userRef);
    if (!connect || !session || !viewer) return refuse(connect ? '401 Unauthorized' : '404 Not Found');
    sockets.handleUpgrade(request, stream, head, (socket) => {
      sessions.set(socket, session);
      // A close follows every error.
      socket.on('error', () => undefined);
      connect({
        socket,
        data,
        viewer,
        query: Object.fromEntries(searchParams),
        send: (frame) => socket.send(replaceOwnOrigin(JSON.stringify(reduceFrame(frame)), getOrigin(request))),
      });
    });
  });
  // Who was signed out, perhaps from afar, neither reads nor writes on.
  server.addHook('onResponse', async () => {
    for (const socket of sockets.clients) if (!data.sessions.includes(sessions.get(socket)!)) socket.close();
  });
  server.addHook('preClose', async () => {
    for (const socket of sockets.clients) socket.terminate();
  });

  return (path, connect) => connects.set(path, connect);
}

/**
 * Says something to a client, as `answer` does. What goes wrong there ends this answer alone: the client hears of it.
 * Gives whether all went well.
 */
export function answerOrSendError({ send }: Pick<SocketCall, 'send'>, answer: () => void, requestId?: string): boolean {
  try {
    answer();
    return true;
  } catch (error) {
    if (!(error instanceof RequestError)) console.error(error);
    const { message, type } =
      error instanceof RequestError ? error : { message: 'Something went wrong.', type: EXCEPTION_INTERNAL_ERROR };
    try {
      send({ type: 'error', requestId, error: { message, type } });
    } catch (unsaid) {
      console.error(unsaid);
    }
    return false;
  }
}

/** What a client said; nothing when that is no JSON. */
export function parseSocketMessage(text: RawData): Record<string, unknown> | undefined {
  try {
    return parseObject(JSON.parse(String(text)));
  } catch {
    return undefined;
  }
}
