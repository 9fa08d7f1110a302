import { WebSocket } from 'ws';
import type { AppRuntime } from '../AppRuntime';
import { type PersistentState, storeCookies } from '../PersistentState';
import { SharedObject } from './expoClasses';

/** Simulated state of the connection. Can change while the app runs. */
export interface ConnectionState {
  isOffline?: boolean;
  /** Whether requests never get a response. */
  isHanging?: boolean;
  /** Whether the connection is lost after the next mutation, before its response arrives. */
  isBreaking?: boolean;
  delay?: number;
}

interface RequestOptions {
  method: string;
  headers: [string, string][];
  credentials: string;
  redirect: 'error' | 'follow' | 'manual';
}

/** A text field of a form, or a file. */
interface FormPart {
  fieldName: string;
  string?: string;
  name: string;
}

const SOCKET_IDLE_TIME = 200;

/** Mocks requests and WebSockets. Cookies are stored in `memory`. */
export function createNetwork(
  isIos: boolean,
  connection: ConnectionState,
  memory: PersistentState,
  runtime: AppRuntime,
) {
  const { realm, emit, report } = runtime;
  class NativeResponse extends SharedObject {
    /** Set by the request, as is `content`. */
    fetchResponse?: Response;
    content = new Uint8Array();
    startStreaming = async () => new realm.Uint8Array(this.content);
    cancelStreaming = () => undefined;
    arrayBuffer = async () => new realm.Uint8Array(this.content).buffer;
    text = async () => new TextDecoder().decode(this.content);
    get bodyUsed() {
      return false;
    }
    get status() {
      return this.fetchResponse?.status ?? -1;
    }
    get statusText() {
      return this.fetchResponse?.statusText ?? '';
    }
    get url() {
      return this.fetchResponse?.url ?? '';
    }
    get redirected() {
      return this.fetchResponse?.redirected ?? false;
    }
    get _rawHeaders() {
      return [...(this.fetchResponse?.headers ?? [])];
    }
  }

  /** Number of requests in flight. */
  let waiting = 0;

  class NativeRequest extends SharedObject {
    private readonly aborter = new AbortController();
    constructor(private readonly response: NativeResponse) {
      super();
    }
    async start(url: string, options: RequestOptions, body?: Uint8Array) {
      const name = `${options.method} ${new URL(url).pathname}${new URL(url).search}`;
      try {
        await simulateConnection(connection, this.aborter.signal);
        waiting += 1;
        await this.send(url, options, body).finally(() => {
          waiting -= 1;
        });
        report('request', `${name} ${this.response.status}`);
        return this.response;
      } catch (error) {
        const { message } = error as Error;
        report('request', `${name} failed: ${message}`);
        throw new realm.Error(message);
      }
    }
    private async send(url: string, { method, headers, credentials, redirect }: RequestOptions, body?: Uint8Array) {
      const cookie = [...memory.cookies].map((pair) => pair.join('=')).join('; ');
      const fetchResponse = await fetch(url, {
        method,
        redirect,
        signal: this.aborter.signal,
        body: body ? Buffer.from(body) : undefined,
        headers: credentials === 'omit' || !cookie ? headers : [...headers, ['cookie', cookie]],
      });
      if (connection.isBreaking && method !== 'GET') {
        Object.assign(connection, { isBreaking: false, isOffline: true });
        throw new Error('The response got lost.');
      }
      storeCookies(memory, fetchResponse);
      this.response.fetchResponse = fetchResponse;
      this.response.content = new Uint8Array(await fetchResponse.arrayBuffer());
    }
    cancel = () => this.aborter.abort();
  }

  const sockets = new Map<number, WebSocket>();
  /**
   * Time of the last message. WebSocket messages can't be matched with responses, so a socket counts as idle after some
   * time without any.
   */
  let lastFrameTime = Number.NEGATIVE_INFINITY;
  const noteFrame = () => {
    lastFrameTime = performance.now();
  };
  const isTalking = () =>
    performance.now() - lastFrameTime < SOCKET_IDLE_TIME ||
    [...sockets.values()].some(({ readyState }) => readyState === WebSocket.CONNECTING);
  const WebSocketModule = {
    connect(url: string, protocols: string[] | null, _options: unknown, id: number) {
      const socket = new WebSocket(url, protocols ?? []);
      sockets.set(id, socket);
      report('socket', url.replace(/token=[^&]+/, 'token=...'));
      socket.onopen = () => emit('websocketOpen', { id, protocol: '' });
      socket.onmessage = ({ data }) => {
        noteFrame();
        emit('websocketMessage', { id, type: 'text', data });
      };
      socket.onclose = ({ code, reason }) => emit('websocketClosed', { id, code, reason });
      socket.onerror = () => emit('websocketFailed', { id, message: 'The connection failed.' });
    },
    send(message: string, id: number) {
      noteFrame();
      sockets.get(id)?.send(message);
    },
    close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
    addListener: () => undefined,
    removeListeners: () => undefined,
  };

  let lastUpload = 0;
  /** Mocks uploads, which use `XMLHttpRequest` and its event-based module. */
  async function upload(id: number, url: string, parts: FormPart[]) {
    const form = new FormData();
    for (const { fieldName, string, name } of parts) form.append(fieldName, string ?? new File(['A picture'], name));
    waiting += 1;
    try {
      await simulateConnection(connection, new AbortController().signal);
      const fetchResponse = await fetch(url, { method: 'POST', body: form });
      report('request', `POST ${new URL(url).pathname} ${fetchResponse.status}`);
      emit('didReceiveNetworkResponse', [id, fetchResponse.status, {}, url]);
      emit('didReceiveNetworkData', [id, await fetchResponse.text()]);
      emit('didCompleteNetworkResponse', [id, '', false]);
    } catch (error) {
      emit('didCompleteNetworkResponse', [id, (error as Error).message, false]);
    }
    waiting -= 1;
  }
  const Networking = isIos
    ? {
        sendRequest({ url, data }: { url: string; data: { formData: FormPart[] } }, onStart: (id: number) => void) {
          lastUpload += 1;
          onStart(lastUpload);
          upload(lastUpload, url, data.formData);
        },
      }
    : {
        sendRequest: (_method: string, url: string, id: number, _headers: unknown, data: { formData: FormPart[] }) =>
          void upload(id, url, data.formData),
      };

  return {
    ExpoFetchModule: { NativeRequest, NativeResponse },
    WebSocketModule,
    Networking,
    isBusy: () => waiting > 0 || isTalking(),
    closeAll() {
      for (const socket of sockets.values()) socket.close();
    },
  };
}

async function simulateConnection({ isOffline, isHanging, delay = 0 }: ConnectionState, signal: AbortSignal) {
  if (isOffline) throw new Error('The phone is offline.');
  if (isHanging)
    await new Promise((_, reject) =>
      signal.addEventListener('abort', () => reject(new Error('The request was aborted.'))),
    );
  await new Promise((resolve) => setTimeout(resolve, delay));
}
