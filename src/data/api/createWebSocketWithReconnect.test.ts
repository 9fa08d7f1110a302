import {
  createWebSocketWithReconnect,
  PING_INTERVAL,
  RECONNECT_DELAY,
  RESPONSE_TIMEOUT,
} from './createWebSocketWithReconnect';
import { waitForResponses } from './lateResponsesForTests';
import { MockWebSocket as Socket } from './mockWebSocket';

global.WebSocket = Socket as never;

let responses: (() => void)[] = [];
let tokens = 0;
global.fetch = () =>
  new Promise((resolve) => {
    responses.push(() => resolve(new Response(JSON.stringify({ token: `t/${++tokens}` }))));
  });
const answerToken = async () => {
  responses.shift()?.();
  await waitForResponses();
};
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);
const getSocket = () => Socket.all.at(-1)!;

const received: unknown[] = [];
const connection = createWebSocketWithReconnect({
  getPath: (token) => `/chats?token=${encodeURIComponent(token)}`,
  getPingMessage: () => ({ question: true }),
  onOpen: () => received.push('open'),
  onMessage: (message) => received.push(message),
  onClose: () => received.push('close'),
});

beforeEach(() => {
  jest.useFakeTimers();
  responses = [];
  tokens = 0;
  Socket.all = [];
});
afterEach(() => {
  connection.stop();
  received.length = 0;
});

test('reconnects when the server stops responding without closing the socket', async () => {
  const isLast = (socket: Socket) => socket === getSocket();
  const open = async () => {
    await answerToken();
    getSocket().open();
    return getSocket();
  };
  connection.connect();
  await answerToken();
  const unopened = getSocket();
  await pass(RESPONSE_TIMEOUT);
  const idle = await open();
  expect(isLast(unopened)).toBe(false);

  await pass(PING_INTERVAL);
  idle.onmessage?.({ data: '{"type":"answer"}' });
  await pass(PING_INTERVAL);
  expect(idle.sent).toEqual(['{"question":true}', '{"question":true}']);
  await pass(RESPONSE_TIMEOUT);
  const written = await open();
  expect([isLast(idle), received.at(-2)]).toEqual([false, 'close']);

  // Sending more frames doesn't postpone the ping.
  for (let second = 0; second < (2 * RESPONSE_TIMEOUT) / 1000; second++) {
    connection.send({ second });
    await pass(1000);
  }
  expect(received.at(-1)).toBe('close');
  await open();
  expect(isLast(written)).toBe(false);
});

test('pings the server when idle, and reconnects with a new token when the socket closes', async () => {
  connection.connect();
  await answerToken();
  expect(connection.send({ a: 1 })).toBe(false);
  getSocket().open();
  expect(connection.send({ a: 1 })).toBe(true);
  getSocket().onmessage?.({ data: 'no JSON' });
  getSocket().onmessage?.({ data: '{"type":"x","text":null}' });
  await pass(PING_INTERVAL);
  expect(getSocket().sent).toEqual(['{"a":1}', '{"question":true}']);

  getSocket().onclose?.();
  expect(received).toEqual(['open', { type: 'x' }, 'close']);
  await pass(RECONNECT_DELAY - 1);
  expect(responses).toHaveLength(0);
  await pass(1);
  await answerToken();
  expect(Socket.all.map(({ address }) => address.split('/chats')[1])).toEqual(['?token=t%2F1', '?token=t%2F2']);
});

test('keeps retrying without calling any callback when the token request fails', async () => {
  const { fetch } = global;
  const attempt = jest.fn().mockRejectedValue(new TypeError('Network request failed'));
  global.fetch = attempt;
  connection.connect();
  await pass(10 * RECONNECT_DELAY);
  expect(attempt).toHaveBeenCalledTimes(11);
  expect(received).toEqual([]);
  global.fetch = fetch;
});

test.each<[string, () => Promise<void>]>([
  ['while the token is fetched', async () => undefined],
  ['while the socket opens', answerToken],
  [
    'while the socket is open',
    async () => {
      await answerToken();
      getSocket().open();
    },
  ],
  [
    'while a reconnect is scheduled',
    async () => {
      await answerToken();
      getSocket().onclose?.();
    },
  ],
])('stays closed, and ignores events of the old socket, when stopped %s', async (_, reach) => {
  connection.connect();
  await reach();
  const [stopped] = Socket.all;
  connection.stop();
  const countBefore = received.length;
  await answerToken();
  stopped?.onopen?.();
  stopped?.onmessage?.({ data: '{}' });
  await pass(2 * RECONNECT_DELAY);
  expect([responses.length, received.length]).toEqual([0, countBefore]);

  connection.connect();
  await answerToken();
  getSocket().open();
  stopped?.onclose?.();
  await pass(2 * RECONNECT_DELAY);
  expect(received.slice(countBefore)).toEqual(['open']);
  expect(responses).toHaveLength(0);
});
