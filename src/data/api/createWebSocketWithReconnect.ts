import { urlWs } from './addresses';
import type { ApiError } from './apiError';
import { fetchJson } from './fetchJson';
import { parseJsonWithoutNulls, stringifyTrimmed } from './json';
import { post } from './requests';

/** A JSON message from the server. `type` determines its other fields. */
export interface SocketMessage {
  type?: string;
}

interface SocketOptions<Message extends SocketMessage> {
  /** Returns the path and query of the socket's URL. A token is only valid for one connection. */
  getPath: (token: string) => string;
  /** Returns a message that the server always responds to, used as a ping. */
  getPingMessage: () => object;
  onOpen: () => void;
  onMessage: (message: Message) => void;
  /** Called whenever a socket closes or fails to open, including through `stop`. */
  onClose?: () => void;
  /** Called if the user isn't signed in. Reconnecting continues, in case they sign in. */
  onUnauthorized?: () => void;
}

/** Time without messages after which the server is pinged. The ping also keeps the connection alive. */
export const PING_INTERVAL = 60_000;
/** Timeout for opening the socket, and for responses. */
export const RESPONSE_TIMEOUT = 15_000;
export const RECONNECT_DELAY = 5000;

/**
 * Creates a WebSocket that reconnects whenever it closes, from `connect` until `stop`. Networks can drop a connection
 * without a close event, so the server is pinged after some silence. Without a response, the socket reconnects.
 */
export function createWebSocketWithReconnect<Message extends SocketMessage>({
  getPath,
  getPingMessage,
  onOpen,
  onMessage,
  onClose,
  onUnauthorized,
}: SocketOptions<Message>) {
  /** Number of the latest connection attempt. Events of earlier sockets are ignored. */
  let current = 0;
  let socket: WebSocket | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let silence: ReturnType<typeof setTimeout> | undefined;
  /** Whether a message was sent, but none received since. */
  let isResponsePending = false;

  const stop = () => {
    current += 1;
    clearTimeout(retry);
    clearTimeout(silence);
    isResponsePending = false;
    const stopped = socket;
    socket = undefined;
    stopped?.close();
    if (stopped) onClose?.();
  };

  const connectLater = () => {
    retry = setTimeout(connect, RECONNECT_DELAY);
  };

  async function connect(): Promise<void> {
    stop();
    const attempt = current;
    const isCurrent = () => attempt === current;

    try {
      const { token } = await fetchJson<{ token?: string }>(post('/auth/v1.0/ws/token'));
      if (!isCurrent()) return;
      if (!token) return connectLater();
      socket = new WebSocket(urlWs + getPath(token));
    } catch (error) {
      if (!isCurrent()) return;
      connectLater();
      if ((error as ApiError).status === 401) onUnauthorized?.();
      return;
    }
    silence = setTimeout(connect, RESPONSE_TIMEOUT);
    socket.onopen = () => {
      if (!isCurrent()) return;
      schedulePing(PING_INTERVAL);
      onOpen();
    };
    socket.onmessage = ({ data }) => {
      if (!isCurrent()) return;
      isResponsePending = false;
      schedulePing(PING_INTERVAL);
      const message = parseSocketMessage<Message>(data);
      if (message) onMessage(message);
    };
    socket.onclose = () => {
      if (!isCurrent()) return;
      stop();
      connectLater();
    };
  }

  const schedulePing = (time: number) => {
    clearTimeout(silence);
    silence = setTimeout(() => {
      transmit(getPingMessage());
      silence = setTimeout(connect, RESPONSE_TIMEOUT);
    }, time);
  };

  const transmit = (message: object): boolean => {
    if (socket?.readyState !== WebSocket.OPEN) return false;
    try {
      socket.send(stringifyTrimmed(message));
      return true;
    } catch {
      return false;
    }
  };

  /** Returns whether the message was sent. If not, it isn't queued for the next connection. */
  const send = (message: object): boolean => {
    const isSent = transmit(message);
    if (isSent && !isResponsePending) {
      isResponsePending = true;
      schedulePing(RESPONSE_TIMEOUT);
    }
    return isSent;
  };

  return { connect, send, stop };
}

function parseSocketMessage<Message>(text: unknown): Message | undefined {
  try {
    const message = parseJsonWithoutNulls<Message>(String(text));
    return typeof message === 'object' && message ? message : undefined;
  } catch {
    return undefined;
  }
}
