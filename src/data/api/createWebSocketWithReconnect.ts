import { urlWs } from './addresses';
import type { ApiError } from './apiError';
import { plainCall } from './plainCall';
import { post } from './requests';

/** What the server says, as JSON; the type tells what else there is. */
export interface SocketFrame {
  type?: string;
}

interface SocketOptions<Frame extends SocketFrame> {
  /** Path and query of the socket; its token is good for one connection. */
  getPath: (token: string) => string;
  onOpen: () => void;
  onFrame: (frame: Frame) => void;
  /** The connection is gone, for whatever reason. The next one comes by itself, unless it was stopped. */
  onClose?: () => void;
  /** The server takes the user for nobody. Attempts go on: somebody may sign in. */
  onUnauthorized?: () => void;
}

export const KEEP_ALIVE_PERIOD = 300_000;
export const RECONNECT_DELAY = 5000;

/** A socket to the server that opens again whenever it closes, from `connect` until `stop`. */
export function createWebSocketWithReconnect<Frame extends SocketFrame>({
  getPath,
  onOpen,
  onFrame,
  onClose,
  onUnauthorized,
}: SocketOptions<Frame>) {
  /** Counts the attempts. What comes from an earlier one is for nobody. */
  let current = 0;
  let socket: WebSocket | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let keepAlive: ReturnType<typeof setInterval> | undefined;

  const stop = () => {
    current += 1;
    clearTimeout(retry);
    clearInterval(keepAlive);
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
      const { token } = await plainCall<{ token?: string }>(post('/auth/v1.0/ws/token'));
      if (!isCurrent()) return;
      if (!token) return connectLater();
      socket = new WebSocket(urlWs + getPath(token));
    } catch (error) {
      if (!isCurrent()) return;
      connectLater();
      if ((error as ApiError).status === 401) onUnauthorized?.();
      return;
    }
    socket.onopen = () => {
      if (!isCurrent()) return;
      keepAlive = setInterval(() => send({}), KEEP_ALIVE_PERIOD);
      onOpen();
    };
    socket.onmessage = ({ data }) => {
      const frame = isCurrent() && readFrame<Frame>(data);
      if (frame) onFrame(frame);
    };
    socket.onclose = () => {
      if (!isCurrent()) return;
      stop();
      connectLater();
    };
  }

  /** Tells whether the frame went out; nothing waits for the next connection. */
  const send = (frame: object): boolean => {
    if (socket?.readyState !== WebSocket.OPEN) return false;
    try {
      socket.send(JSON.stringify(frame));
      return true;
    } catch {
      return false;
    }
  };

  return { connect, send, stop };
}

function readFrame<Frame>(text: unknown): Frame | undefined {
  try {
    const frame = JSON.parse(String(text));
    return typeof frame === 'object' && frame ? frame : undefined;
  } catch {
    return undefined;
  }
}
