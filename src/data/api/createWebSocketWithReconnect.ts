import { urlWs } from './addresses';
import type { ApiError } from './apiError';
import { readJson, writeJson } from './json';
import { plainCall } from './plainCall';
import { post } from './requests';

/** What the server says, as JSON; the type tells what else there is. */
export interface SocketFrame {
  type?: string;
}

interface SocketOptions<Frame extends SocketFrame> {
  /** Path and query of the socket; its token is good for one connection. */
  getPath: (token: string) => string;
  /** What the server has to answer, in whatever way. */
  getQuestion: () => object;
  onOpen: () => void;
  onFrame: (frame: Frame) => void;
  /** The connection is gone, for whatever reason. The next one comes by itself, unless it was stopped. */
  onClose?: () => void;
  /** The server takes the user for nobody. Attempts go on: somebody may sign in. */
  onUnauthorized?: () => void;
}

/** A question after so long a silence also keeps the connection alive. */
export const SILENCE_LIMIT = 60_000;
/** For the server to take the connection, and to answer. */
export const ANSWER_LIMIT = 15_000;
export const RECONNECT_DELAY = 5000;

/**
 * A socket to the server that opens again whenever it closes, from `connect` until `stop`. Networks may die without a
 * word: where nothing is heard for a while the server is asked, and without an answer the connection counts as closed.
 */
export function createWebSocketWithReconnect<Frame extends SocketFrame>({
  getPath,
  getQuestion,
  onOpen,
  onFrame,
  onClose,
  onUnauthorized,
}: SocketOptions<Frame>) {
  /** Counts the attempts. What comes from an earlier one is for nobody. */
  let current = 0;
  let socket: WebSocket | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let silence: ReturnType<typeof setTimeout> | undefined;
  /** Something was sent, and nothing has been heard since. */
  let isAnswerAwaited = false;

  const stop = () => {
    current += 1;
    clearTimeout(retry);
    clearTimeout(silence);
    isAnswerAwaited = false;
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
    silence = setTimeout(connect, ANSWER_LIMIT);
    socket.onopen = () => {
      if (!isCurrent()) return;
      askAfter(SILENCE_LIMIT);
      onOpen();
    };
    socket.onmessage = ({ data }) => {
      if (!isCurrent()) return;
      isAnswerAwaited = false;
      askAfter(SILENCE_LIMIT);
      const frame = readFrame<Frame>(data);
      if (frame) onFrame(frame);
    };
    socket.onclose = () => {
      if (!isCurrent()) return;
      stop();
      connectLater();
    };
  }

  const askAfter = (time: number) => {
    clearTimeout(silence);
    silence = setTimeout(() => {
      transmit(getQuestion());
      silence = setTimeout(connect, ANSWER_LIMIT);
    }, time);
  };

  const transmit = (frame: object): boolean => {
    if (socket?.readyState !== WebSocket.OPEN) return false;
    try {
      socket.send(writeJson(frame));
      return true;
    } catch {
      return false;
    }
  };

  /** Tells whether the frame went out; nothing waits for the next connection. */
  const send = (frame: object): boolean => {
    const isSent = transmit(frame);
    if (isSent && !isAnswerAwaited) {
      isAnswerAwaited = true;
      askAfter(ANSWER_LIMIT);
    }
    return isSent;
  };

  return { connect, send, stop };
}

function readFrame<Frame>(text: unknown): Frame | undefined {
  try {
    const frame = readJson<Frame>(String(text));
    return typeof frame === 'object' && frame ? frame : undefined;
  } catch {
    return undefined;
  }
}
