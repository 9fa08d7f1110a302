import type { FastifyInstance } from 'fastify';
import { type RawData, type WebSocket, WebSocketServer } from 'ws';
import { EXCEPTION_INTERNAL_ERROR } from '@/data/api/exceptions';
import type { Account } from './areas/users/data';
import type { Data, Session } from './data/data';
import { getOrigin, originPlaceholder, replaceOriginPlaceholder } from './originPlaceholder';
import { parseObject } from './records';
import { RequestError } from './requestError';
import { redeemToken } from './secrets';

/** An open WebSocket of a signed-in user. Its URL contains a token from POST /auth/v1.0/ws/token. */
export interface SocketCall {
  socket: WebSocket;
  data: Data;
  viewer: Account;
  query: Record<string, string | undefined>;
  /** Sends an object as JSON. */
  send: (message: object) => void;
}

/** In bytes. Enough for the longest text, even if JSON escapes every character. */
const MAX_MESSAGE_SIZE = 128 * 1024;

export type AddSocket = (path: string, connect: (call: SocketCall) => void) => void;

export function createSockets(
  server: FastifyInstance,
  data: Data,
  reduceMessage: (message: object) => object = (message) => message,
): AddSocket {
  const connects = new Map<string, (call: SocketCall) => void>();
  const sockets = new WebSocketServer({ noServer: true, maxPayload: MAX_MESSAGE_SIZE });
  const sessions = new WeakMap<WebSocket, Session>();

  server.server.on('upgrade', (request, stream, head) => {
    // The client may have disconnected. Without a listener, that error would stop the server.
    stream.on('error', () => undefined);
    const reject = (status: string) => stream.end(`HTTP/1.1 ${status}\r\nConnection: close\r\n\r\n`);
    // Browsers never send invalid URLs, but other clients may.
    if (!URL.canParse(request.url ?? '', originPlaceholder)) return reject('400 Bad Request');
    const { pathname, searchParams } = new URL(request.url ?? '', originPlaceholder);
    const connect = connects.get(pathname);
    const sessionId = redeemToken(data, 'socket', searchParams.get('token'));
    const session = data.sessions.find(({ id }) => id === sessionId);
    const viewer = data.accounts.find(({ userRef }) => userRef === session?.userRef);
    if (!connect || !session || !viewer) return reject(connect ? '401 Unauthorized' : '404 Not Found');
    sockets.handleUpgrade(request, stream, head, (socket) => {
      sessions.set(socket, session);
      // The `close` event follows, so errors need no handling.
      socket.on('error', () => undefined);
      connect({
        socket,
        data,
        viewer,
        query: Object.fromEntries(searchParams),
        send: (message) =>
          socket.send(replaceOriginPlaceholder(JSON.stringify(reduceMessage(message)), getOrigin(request))),
      });
    });
  });
  // Close the WebSockets of ended sessions. Users can sign out their other devices.
  server.addHook('onResponse', async () => {
    for (const socket of sockets.clients) if (!data.sessions.includes(sessions.get(socket)!)) socket.close();
  });
  server.addHook('preClose', async () => {
    for (const socket of sockets.clients) socket.terminate();
  });

  return (path, connect) => connects.set(path, connect);
}

/**
 * Runs a message handler. If it throws, the client gets an error message and the WebSocket stays open. Returns whether
 * the handler succeeded.
 */
export function handleOrSendError(
  { send }: Pick<SocketCall, 'send'>,
  handler: () => void,
  requestId?: string,
): boolean {
  try {
    handler();
    return true;
  } catch (error) {
    if (!(error instanceof RequestError)) console.error(error);
    const { message, type } =
      error instanceof RequestError ? error : { message: 'Something went wrong.', type: EXCEPTION_INTERNAL_ERROR };
    try {
      send({ type: 'error', requestId, error: { message, type } });
    } catch (sendError) {
      console.error(sendError);
    }
    return false;
  }
}

/** Returns a client's message, or undefined if it isn't valid JSON. */
export function parseSocketMessage(text: RawData): Record<string, unknown> | undefined {
  try {
    return parseObject(JSON.parse(String(text)));
  } catch {
    return undefined;
  }
}
