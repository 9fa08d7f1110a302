import { type IncomingMessage, request } from 'node:http';
import { text } from 'node:stream/consumers';
import { TextDecoder } from 'node:util';
import { createSampleData } from './data/sampleData';
import { startServer } from './startServer';

/** Jest uses the `TextDecoder` of the phone app, which lacks encodings that fonts need. */
Object.defineProperty(globalThis, 'TextDecoder', { value: TextDecoder });

interface TestResponse {
  status: number;
  /** The parsed JSON, or the text of a file. */
  // biome-ignore lint/suspicious/noExplicitAny: tests fail if a field is missing.
  body: any;
}

export type TestClient = (
  method: string,
  path: string,
  body?: object,
  headers?: Record<string, string>,
) => Promise<TestResponse>;

/** Sends a request with Node.js, because `fetch` can't reach a server in Jest. */
export const send = (address: string, method: string, headers: Record<string, string>, body?: string) =>
  new Promise<IncomingMessage>((resolve, reject) => {
    request(address, { method, headers, agent: false }, resolve).on('error', reject).end(body);
  });

const closeFunctions: (() => Promise<void>)[] = [];
afterAll(() => Promise.all(closeFunctions.map((close) => close())));

/** Starts a server until the end of the test file. Its clients keep their session cookie. */
export async function startTestServer(data = createSampleData(), { isPlain = false } = {}) {
  const { address, close } = await startServer({ port: 0, data, isPlain });
  closeFunctions.push(close);

  const createClient = (): TestClient => {
    let cookie = '';
    return async (method, path, body, given = {}) => {
      const headers = { ...given, cookie, ...(body && { 'Content-Type': 'application/json' }) };
      const response = await send(`${address}/api${path}`, method, headers, body && JSON.stringify(body));
      cookie = response.headers['set-cookie']?.[0]?.split(';')[0] ?? cookie;
      const isFile = /^text|pdf$/.test(response.headers['content-type'] ?? '');
      const content = await text(response);
      return { status: response.statusCode ?? 0, body: isFile || !content ? content : JSON.parse(content) };
    };
  };

  const readCode = (email: string) => data.mails.find(({ to, code }) => to === email && code)?.code;

  const signIn = async (email: string) => {
    const client = createClient();
    await client('POST', '/auth/v1.0/code', { email });
    await client('POST', '/auth/v1.0/signin', { email, code: readCode(email) });
    return client;
  };

  return { address, data, createClient, readCode, signIn };
}

/** Freezes the date without stopping the timers, which the server needs. `jest.setSystemTime` changes the date. */
export const freezeDate = (now: number | Date) =>
  jest.useFakeTimers({
    now,
    doNotFake: [
      'hrtime',
      'nextTick',
      'performance',
      'queueMicrotask',
      'setImmediate',
      'clearImmediate',
      'setInterval',
      'clearInterval',
      'setTimeout',
      'clearTimeout',
    ],
  });
