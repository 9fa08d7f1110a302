/** @jest-environment node */
import { once } from 'node:events';
import { WebSocket } from 'ws';
import type { TestClient } from '../../testClient';
import { startTestServer } from '../../testClient';

// biome-ignore lint/suspicious/noExplicitAny: a test fails when a member is not there.
type Frame = Record<string, any>;

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeEach(async () => {
  server = await startTestServer();
});

/** Opens a WebSocket for a user. `ask` sends a message and returns the responses. */
async function connect(client: TestClient) {
  const { token } = (await client('POST', '/auth/v1.0/ws/token')).body;
  const socket = new WebSocket(`${server.address.replace('http', 'ws')}/chats?token=${token}`);
  const frames: Frame[] = [];
  socket.on('message', (text) => frames.push(JSON.parse(String(text))));
  await once(socket, 'open');

  const settle = async () => {
    socket.ping();
    await once(socket, 'pong');
    return frames.splice(0);
  };
  const ask = async (frame: Frame) => {
    socket.send(JSON.stringify(frame));
    return settle();
  };
  return { socket, ask, settle, write: (text: string, extra?: Frame) => ask(write('user-anna', text, extra)) };
}

const write = (userRefReceiver: string, text: string, extra: Frame = {}): Frame => ({
  action: 'sendMessage',
  requestId: 'r1',
  message: { userRefReceiver, text, tempId: text, ...extra },
});

test('stores a message once when it is sent twice, with the sender and date set by the server', async () => {
  const [ben, anna] = [await server.signIn('ben@example.com'), await server.signIn('anna@example.com')];
  await anna('PUT', '/push_notifications/v1.0/device_token', { deviceToken: 'phone of anna' });
  const [benSocket, annaSocket] = [await connect(ben), await connect(anna)];
  const forged = { userRefSender: 'user-hugo', createDate: '2001-01-01T00:00:00.000Z', isFailed: true, id: 'x' };

  const [response] = await benSocket.write(' Hello ', forged);
  expect(response).toMatchObject({ type: 'message', requestId: 'r1', chat: { userRefInterlocutor: 'user-anna' } });
  expect(response?.message).toMatchObject({ text: 'Hello', tempId: ' Hello ', userRefSender: 'user-ben' });
  expect(Date.parse(response?.message.createDate)).toBeGreaterThan(Date.now() - 60_000);
  expect([response?.message.id === 'x', 'isFailed' in (response?.message ?? {})]).toEqual([false, false]);
  const [heard] = await annaSocket.settle();
  expect(heard).toMatchObject({ message: response?.message, chat: { userRefInterlocutor: 'user-ben' } });
  expect(heard?.chat.userInterlocutor.photoUrl).toContain(server.address);

  expect((await benSocket.write(' Hello '))[0]?.message.id).toBe(response?.message.id);
  expect(server.data.chatMessages.filter(({ text }) => text === 'Hello')).toHaveLength(1);
  expect(server.data.pushes).toEqual([
    {
      deviceToken: 'phone of anna',
      title: 'Ben Carter',
      body: 'Hello',
      payload: { type: 'CHAT_MESSAGE_PUSH', userId: 'user-ben' },
    },
  ]);
});

test('sends push notifications only to the user who is signed in on the phone', async () => {
  const [ben, hugo, anna] = await Promise.all(
    ['ben', 'hugo', 'anna'].map((name) => server.signIn(`${name}@example.com`)),
  );
  const deviceToken = 'the phone';
  await anna!('PUT', '/push_notifications/v1.0/device_token', { deviceToken });
  await hugo!('PUT', '/push_notifications/v1.0/device_token', { deviceToken });
  const socket = await connect(ben!);
  await socket.write('for Anna');
  await socket.ask(write('user-hugo', 'for Hugo'));
  await hugo!('GET', '/auth/v1.0/signout');
  await socket.ask(write('user-hugo', 'too late'));
  expect(server.data.pushes.map(({ body }) => body)).toEqual(['for Hugo']);
});

test('closes the WebSocket of a session that was signed out on another device', async () => {
  const [lost, kept] = [await server.signIn('ben@example.com'), await server.signIn('ben@example.com')];
  const [lostSocket, keptSocket] = [await connect(lost), await connect(kept)];
  const closing = once(lostSocket.socket, 'close');
  await kept('POST', '/auth/v1.0/signout/other');
  await closing;
  expect((await keptSocket.write('Mine'))[0]?.type).toBe('message');
});

test('hides users from those they have blocked, and rejects messages between them', async () => {
  const [ben, anna] = [await server.signIn('ben@example.com'), await server.signIn('anna@example.com')];
  expect((await anna('POST', '/users/v1.1/user-ben/block')).body.user).toMatchObject({ name: 'Ben', blocked: true });
  const [benSocket, annaSocket] = [await connect(ben), await connect(anna)];

  expect((await ben('GET', '/users/v1.0/user-anna')).body.user).toEqual({ id: 'user-anna', restricted: true });
  expect(await benSocket.write('Please')).toEqual([expect.objectContaining({ type: 'error', requestId: 'r1' })]);
  expect(await annaSocket.ask(write('user-ben', 'No'))).toEqual([expect.objectContaining({ type: 'error' })]);
  expect(await annaSocket.ask({ action: 'getChat', userRefInterlocutor: 'user-ben' })).toEqual([]);
  const getChats = async () => (await annaSocket.ask({ action: 'init' }))[0]?.chats;
  expect(await getChats()).not.toContainEqual(expect.objectContaining({ userRefInterlocutor: 'user-ben' }));

  await anna('POST', '/users/v1.1/user-ben/unblock');
  expect(await annaSocket.settle()).toMatchObject([{ type: 'chat', chat: { userRefInterlocutor: 'user-ben' } }]);
  expect(await benSocket.settle()).toMatchObject([{ type: 'chat', chat: { userInterlocutor: { name: 'Anna' } } }]);
  expect((await benSocket.write('Thanks'))[0]?.type).toBe('message');

  // Administrators can still see users who have blocked them, but can't send them messages.
  await annaSocket.settle();
  await ben('POST', '/users/v1.1/user-anna/block');
  expect((await anna('GET', '/users/v1.0/user-ben')).body.user.name).toBe('Ben');
  expect(await annaSocket.ask({ action: 'getChat', userRefInterlocutor: 'user-ben' })).toMatchObject([
    { chat: { userInterlocutor: { id: 'user-ben', restricted: true } } },
  ]);
});

test('rejects messages to a deleted account, but keeps the messages it sent', async () => {
  const [ben, hugo] = [await server.signIn('ben@example.com'), await server.signIn('hugo@example.com')];
  const [benSocket, hugoSocket] = [await connect(ben), await connect(hugo)];
  await hugoSocket.ask(write('user-ben', 'So long'));
  await hugo('DELETE', '/users/v1.1/user-hugo');
  await benSocket.settle();
  expect(await benSocket.ask(write('user-hugo', 'Wait'))).toMatchObject([{ type: 'error', requestId: 'r1' }]);
  const [response] = await benSocket.ask({ action: 'getMessages', userRefInterlocutor: 'user-hugo' });
  expect(response?.messages.at(-1)).toMatchObject({ text: 'So long' });
});

test('returns every message once when new messages arrive during pagination', async () => {
  const socket = await connect(await server.signIn('ben@example.com'));
  const all = server.data.chatMessages.filter((message) => JSON.stringify(message).includes('user-grace'));
  const ids: string[] = [];
  let searchQuery: string | undefined;
  do {
    const ask = { action: 'getMessages', userRefInterlocutor: 'user-grace', searchQuery };
    const [page] = await socket.ask(ask);
    expect(page).toMatchObject({ type: 'messages', userRefInterlocutor: 'user-grace', userRefOwner: 'user-ben' });
    ids.unshift(...(page?.messages ?? []).map(({ id }: Frame) => id));
    searchQuery = page?.searchQueryNext;
    await socket.ask(write('user-grace', `meanwhile ${ids.length}`));
  } while (searchQuery);
  expect(ids).toEqual(all.map(({ id }) => id));
});

test('deletes only messages of the signed-in user', async () => {
  const socket = await connect(await server.signIn('ben@example.com'));
  const getOf = (userRef: string) => server.data.chatMessages.filter((message) => message.userRefSender === userRef);
  const [mine, other] = [getOf('user-ben')[0]?.id, getOf('user-grace')[0]?.id];
  expect(await socket.ask({ action: 'deleteMessage', messageId: other })).toMatchObject([{ type: 'error' }]);
  expect(await socket.ask({ action: 'deleteMessage', messageId: mine })).toEqual([
    { type: 'messageDeleted', messageId: mine },
  ]);
  expect(server.data.chatMessages.map(({ id }) => id)).toEqual(expect.not.arrayContaining([mine]));
});

test('keeps the WebSocket open after invalid messages', async () => {
  const socket = await connect(await server.signIn('ben@example.com'));
  expect(await socket.ask({})).toEqual([]);
  expect(await socket.ask({ action: 'toString' })).toMatchObject([{ type: 'error' }]);
  expect(await socket.write(' ')).toMatchObject([{ type: 'error' }]);
});
