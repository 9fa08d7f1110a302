import { type IncomingMessage, request } from 'node:http';
import { text } from 'node:stream/consumers';
import { TextDecoder } from 'node:util';
import { createSampleData } from './data/sampleData';
import { startServer } from './startServer';

/** Jest's is that of phones, which lack what fonts need. */
Object.defineProperty(globalThis, 'TextDecoder', { value: TextDecoder });

interface TestResponse {
  status: number;
  /** The answer's JSON, or the text of a file; tests know what they asked for. */
  // biome-ignore lint/suspicious/noExplicitAny: a test fails when a member is not there.
  body: any;
}

export type TestClient = (
  method: string,
  path: string,
  body?: object,
  headers?: Record<string, string>,
) => Promise<TestResponse>;

/** Jest replaces `fetch` by one that reaches no server. */
export const send = (address: string, method: string, headers: Record<string, string>, body?: string) =>
  new Promise<IncomingMessage>((resolve, reject) => {
    request(address, { method, headers, agent: false }, resolve).on('error', reject).end(body);
  });

const closeServers: (() => Promise<void>)[] = [];
afterAll(() => Promise.all(closeServers.map((close) => close())));

/** A server of the test's own, until the file is through, and clients that keep their cookie like a phone does. */
export async function startTestServer(data = createSampleData(), { isPlain = false } = {}) {
  const { address, close } = await startServer({ port: 0, data, isPlain });
  closeServers.push(close);

  const createClient = (): TestClient => {
    let cookie = '';
    return async (method, path, body, given = {}) => {
      const headers = { ...given, cookie, ...(body && { 'Content-Type': 'application/json' }) };
      const answer = await send(`${address}/api${path}`, method, headers, body && JSON.stringify(body));
      cookie = answer.headers['set-cookie']?.[0]?.split(';')[0] ?? cookie;
      const isFile = /^text|pdf$/.test(answer.headers['content-type'] ?? '');
      const content = await text(answer);
      return { status: answer.statusCode ?? 0, body: isFile || !content ? content : JSON.parse(content) };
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

/** Lets only the date stand still: the server goes on working. `jest.setSystemTime` moves it. */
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
