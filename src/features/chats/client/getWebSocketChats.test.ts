import type { SocketMessage } from '@/data/api/createWebSocketWithReconnect';
import { waitForResponses } from '@/data/api/lateResponsesForTests';
import { CHAT_MESSAGE_RECEIVED, CHATS_RECEIVED } from '@/data/store/actions/chats';
import { FETCH_FAILURE_UNAUTHORIZED, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { uploadFile } from '@/platform/files';
import { getWebSocketChats } from './getWebSocketChats';

const mockConnection = {
  isOpen: true,
  sent: [] as object[],
  log: [] as string[],
  take: (_: SocketMessage & object) => {},
  close: () => {},
};
jest.mock('@/data/api/createWebSocketWithReconnect', () => ({
  createWebSocketWithReconnect: ({ onMessage, onClose }: { onMessage: never; onClose: never }) => {
    Object.assign(mockConnection, { take: onMessage, close: onClose });
    return {
      connect: () => mockConnection.log.push('connect'),
      stop: () => mockConnection.log.push('stop'),
      send: (request: object) => {
        if (mockConnection.isOpen) mockConnection.sent.push(request);
        return mockConnection.isOpen;
      },
    };
  },
}));
jest.mock('@/platform/files', () => ({ uploadFile: jest.fn() }));
jest.mock('@/platform/randomId', () => {
  let count = 0;
  return { createTimeBasedId: () => `r${++count}` };
});

const signIn = (userRef: string) => FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef } });

function start() {
  const store = createStore();
  store.dispatch(signIn('me'));
  const chats = getWebSocketChats({ store });
  Object.assign(mockConnection, { isOpen: true, sent: [], log: [] });
  const createDate = '2026-03-02T09:00:00.000Z';
  const message = (tempId: string) => ({
    tempId,
    createDate,
    text: tempId,
    userRefSender: 'me',
    userRefReceiver: 'ann',
  });
  return {
    store,
    chats,
    message,
    write: (tempId: string) => chats.send({ action: 'sendMessage', message: message(tempId) }),
    getOutbox: () =>
      store.getState().chatMessagesReducers.messagesToSend.map(({ tempId, isFailed }) => [tempId, Boolean(isFailed)]),
  };
}

test('reconnects when another user signs in, and disconnects on sign-out', () => {
  const { store, chats } = start();
  const getLog = () => mockConnection.log.splice(0);
  chats.connect();
  expect(getLog().at(-1)).toBe('connect');
  store.dispatch(signIn('other'));
  expect(getLog()).toEqual(['connect']);
  store.dispatch(FETCH_FAILURE_UNAUTHORIZED());
  expect(getLog()).toEqual(['stop']);
  store.dispatch(signIn('me'));
  expect(getLog()).toEqual(['connect']);
  chats.stop();
  getLog();
  store.dispatch(signIn('other'));
  expect(getLog()).toEqual([]);
});

test('marks a message as failed if it is not sent, is rejected, or the connection closes, and retries it with the same id', () => {
  const { chats, write, getOutbox } = start();
  mockConnection.isOpen = false;
  write('a');
  mockConnection.isOpen = true;
  write('b');
  write('c');
  expect(getOutbox()).toEqual([
    ['a', true],
    ['b', false],
    ['c', false],
  ]);
  const [first] = mockConnection.sent as { requestId: string }[];
  mockConnection.take({ type: 'error', requestId: first?.requestId } as SocketMessage);
  expect(getOutbox()[1]).toEqual(['b', true]);
  expect(getOutbox()[2]).toEqual(['c', false]);
  mockConnection.close();
  expect(getOutbox()[2]).toEqual(['c', true]);

  chats.send({ action: 'retrySendingMessage', messageTempId: 'b' });
  expect(getOutbox()[1]).toEqual(['b', false]);
  expect(mockConnection.sent.at(-1)).toMatchObject({ action: 'sendMessage', requestId: first?.requestId });

  // Without a request id in the error, all pending messages fail. Repeated errors must not cause a loop of requests.
  mockConnection.sent = [];
  for (let refusal = 0; refusal < 2; refusal++) mockConnection.take({ type: 'error' } as SocketMessage);
  expect(getOutbox()[1]).toEqual(['b', true]);
  expect(mockConnection.sent).toMatchObject([{ action: 'getChat', userRefInterlocutor: 'ann' }]);
});

test('keeps a new chat in the list while its first message is being sent', () => {
  const { store, message, write } = start();
  write('hello');
  const getChats = () => store.getState().chatsReducers.chats.map(({ userRefInterlocutor }) => userRefInterlocutor);
  mockConnection.take({ type: 'init', chats: [], messages: [] } as SocketMessage);
  expect(getChats()).toEqual(['ann']);
  store.dispatch(CHAT_MESSAGE_RECEIVED({ message: { ...message('hello'), id: '1' } }));
  mockConnection.take({ type: 'init', chats: [], messages: [] } as SocketMessage);
  expect(getChats()).toEqual([]);
});

test('reports a chat as read once, after reconnecting if necessary, unless a newer message has arrived', () => {
  const { store, chats, message } = start();
  const chat = { userRefOwner: 'me', userRefInterlocutor: 'ann', seenDateOwner: null };
  const received = (id: string) => ({ ...message(id), id, userRefSender: 'ann', userRefReceiver: 'me' });
  const connect = (...ids: string[]) =>
    mockConnection.take({ type: 'init', chats: [chat], messages: ids.map(received).slice(-1) } as SocketMessage);
  const countReports = () =>
    mockConnection.sent.splice(0).filter((request) => 'action' in request && request.action === 'seeChat').length;
  store.dispatch(CHATS_RECEIVED({ chats: [chat], messages: [received('1')] }));

  chats.connect();
  mockConnection.isOpen = false;
  chats.reportSeen('ann');
  // The app was suspended in the meantime, and reconnects.
  chats.stop();
  chats.connect();
  mockConnection.isOpen = true;
  connect('1');
  expect(countReports()).toBe(1);
  connect('1', '2');
  expect(countReports()).toBe(0);

  chats.reportSeen('ann');
  mockConnection.take({
    type: 'chatSeen',
    chat: { ...chat, seenDateOwner: '2026-03-02T09:01:00.000Z' },
  } as SocketMessage);
  chats.reportSeen('ann');
  expect(countReports()).toBe(1);
});

/** Sends a file whose upload fails at first, and retries it as the given user. Returns the messages that were sent. */
async function sendFileAs(userRef: string) {
  const { store, chats, message, getOutbox } = start();
  const target = { key: 'plan', uploadUrl: 'https://files.example', uploadUrlFields: {} };
  jest.spyOn(global, 'fetch').mockImplementation(async () => new Response(JSON.stringify({ attachment: target })));
  const uploads: ((response: { status: number; text: string }) => void)[] = [];
  jest.mocked(uploadFile).mockImplementation(() => new Promise((end) => uploads.push(end)));
  const endUpload = async (status: number) => {
    await waitForResponses();
    uploads.pop()?.({ status, text: '' });
    await waitForResponses();
  };

  const file = { name: 'plan.pdf', type: 'application/pdf', uri: 'plan', size: 1 };
  const attachment = { key: '', mime: file.type, name: file.name, size: file.size, url: file.uri };
  const sending = chats.sendFile(message('a'), file, attachment);
  expect(getOutbox()).toEqual([['a', false]]);
  // Uploads don't need the WebSocket.
  mockConnection.close();
  expect(getOutbox()).toEqual([['a', false]]);
  const failure = expect(sending).rejects.toBeDefined();
  await endUpload(500);
  await failure;
  expect(getOutbox()).toEqual([['a', true]]);

  chats.send({ action: 'retrySendingMessage', messageTempId: 'a' });
  store.dispatch(signIn(userRef));
  await endUpload(204);
  return mockConnection.sent.filter((request) => 'action' in request && request.action === 'sendMessage');
}

test('shows a file immediately, and sends its message after the upload', async () => {
  expect(await sendFileAs('me')).toMatchObject([{ message: { attachment: { key: 'plan' } } }]);
});

test('does not send a file if another user has signed in during the upload', async () => {
  expect(await sendFileAs('mei')).toEqual([]);
});

test("keeps a message that can't be deleted while offline, and repeats a deletion until the server confirms it", () => {
  const { store, chats, message } = start();
  const chat = { userRefOwner: 'me', userRefInterlocutor: 'ann' };
  store.dispatch(CHATS_RECEIVED({ chats: [chat], messages: [{ ...message('x'), id: '1' }] }));
  const remove = () => chats.send({ action: 'deleteMessage', messageId: '1' });
  const getCount = () => store.getState().chatMessagesReducers.messages.length;
  mockConnection.isOpen = false;
  expect([remove(), getCount()]).toEqual([false, 1]);
  mockConnection.isOpen = true;
  expect([remove(), getCount()]).toEqual([true, 0]);

  // The connection was dead, so the server hasn't received the request.
  const reconnect = () => {
    mockConnection.sent = [];
    mockConnection.take({ type: 'init', chats: [chat], messages: [] } as SocketMessage);
    return mockConnection.sent;
  };
  expect(reconnect()).toMatchObject([{ action: 'deleteMessage', messageId: '1' }]);
  mockConnection.take({ type: 'messageDeleted', messageId: '1' } as SocketMessage);
  expect(reconnect()).toEqual([]);
});
