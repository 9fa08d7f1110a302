/** @jest-environment node */
import { once } from 'node:events';
import { request } from 'node:http';
import { connect } from 'node:net';
import { WebSocket } from 'ws';
import {
  EXCEPTION_INTERNAL_ERROR,
  EXCEPTION_INVALID_PARAMS,
  EXCEPTION_USER_HAS_NO_PERMISSION,
} from '@/data/api/exceptions';
import { MAX_TEXT_LENGTH } from '@/data/forms/limits';
import { originPlaceholder } from './originPlaceholder';
import { handleOrSendError } from './sockets';
import { startTestServer } from './testClient';

const upgrade = { Connection: 'Upgrade', Upgrade: 'websocket' };

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeEach(async () => {
  server = await startTestServer();
});
afterEach(async () => {
  expect((await server.createClient()('GET', '/organizations/v1.0')).status).toBe(200);
});

test.each([
  ['//', 400],
  ['/elsewhere', 404],
])('rejects a WebSocket to %s without stopping the server', async (path, status) => {
  const response = await new Promise((resolve, reject) => {
    request({ port: new URL(server.address).port, path, headers: upgrade }, resolve)
      .on('error', reject)
      .end();
  });
  expect(response).toMatchObject({ statusCode: status });
});

test('keeps running when a client disconnects while it is being rejected', async () => {
  const connection = connect(Number(new URL(server.address).port), 'localhost');
  const headers = Object.entries(upgrade).map((header) => header.join(': '));
  connection.write(['GET /chats?token=wrong HTTP/1.1', 'Host: localhost', ...headers, '\r\n'].join('\r\n'));
  await once(connection, 'data');
  connection.resetAndDestroy();
  await once(connection, 'close');
});

async function open(path: string, person = 'anna') {
  const client = await server.signIn(`${person}@example.com`);
  const { token } = (await client('POST', '/auth/v1.0/ws/token')).body;
  const url = new URL(path, server.address.replace('http', 'ws'));
  url.searchParams.set('token', token);
  const socket = new WebSocket(url);
  await once(socket, 'open');
  return socket;
}

test('accepts the longest chat message, and closes the WebSocket if a message exceeds the size limit', async () => {
  const socket = await open('/chats');
  const write = (text: string) =>
    socket.send(JSON.stringify({ action: 'sendMessage', message: { userRefReceiver: 'user-ben', text } }));
  write('\u0001'.repeat(MAX_TEXT_LENGTH));
  expect(JSON.parse(String((await once(socket, 'message'))[0]))).toMatchObject({ type: 'message' });
  write('x'.repeat(MAX_TEXT_LENGTH + 1));
  expect(JSON.parse(String((await once(socket, 'message'))[0]))).toMatchObject({ type: 'error' });
  write('x'.repeat(200_000));
  expect((await once(socket, 'close'))[0]).toBe(1009);
});

const depth = 50_000;
test.each([
  ['/chats', '{"action":{"toString":1,"valueOf":1}}', EXCEPTION_INTERNAL_ERROR],
  ['/chats', `{"action":"x","requestId":${'['.repeat(depth)}${']'.repeat(depth)}}`, EXCEPTION_INVALID_PARAMS],
  ['/room_display?organizationRef=harbor-pier&roomRef=room-1', '{"action":"init"}', EXCEPTION_INTERNAL_ERROR],
])('sends an error message and keeps the WebSocket open when a handler throws: %s', async (path, message, type) => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  Object.assign(server.data.organizations[0] ?? {}, { timezoneId: 'Europe/Atlantis' });
  const socket = await open(path);
  for (const _ of ['once', 'again']) {
    socket.send(message);
    const [response] = await once(socket, 'message');
    expect(JSON.parse(String(response))).toMatchObject({ type: 'error', error: { type } });
  }
  log.mockRestore();
});

test('closes the WebSocket of a device when the user signs it out from another one', async () => {
  const socket = await open('/chats', 'ben');
  const closed = once(socket, 'close', { signal: AbortSignal.timeout(5000) });
  const other = await server.signIn('ben@example.com');
  await other('POST', '/auth/v1.0/signout/other');
  await closed;
});

test('opens a room display only for administrators of its location', async () => {
  const path = '/room_display?organizationRef=harbor-pier&roomRef=room-1';
  for (const [person, message] of [
    ['anna', { type: 'init' }],
    // Administers another location.
    ['mei', { type: 'error', error: { type: EXCEPTION_USER_HAS_NO_PERMISSION } }],
  ] as const) {
    const socket = await open(path, person);
    socket.send('{"action":"init"}');
    expect(JSON.parse(String((await once(socket, 'message'))[0]))).toMatchObject(message);
    socket.close();
  }
});

test("doesn't throw if an error message can't be sent to the client", () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const fail = () => {
    throw new Error('Gone');
  };
  expect(handleOrSendError({ send: fail }, fail)).toBe(false);
  log.mockRestore();
});

test.each(["$'".repeat(500), 'a b', 'pier.example/?'])('ignores the invalid host header %p', async (host) => {
  const { body } = await server.createClient()('GET', '/organizations/v1.0?networkRef=network-1', undefined, {
    host,
  });
  expect(new URL(body.organizations[0].media[0].url).origin).toBe(originPlaceholder);
});
