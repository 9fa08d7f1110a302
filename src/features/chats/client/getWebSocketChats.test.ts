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
      send: (frame: object) => {
        if (mockConnection.isOpen) mockConnection.sent.push(frame);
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

test('the connection follows whoever is signed in, until it is stopped', () => {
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

test('a message fails that did not go out, was refused, or whose connection closed; and goes out again as the same', () => {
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

  // A server that doesn't say what it refuses may refuse the next question, too.
  mockConnection.sent = [];
  for (let refusal = 0; refusal < 2; refusal++) mockConnection.take({ type: 'error' } as SocketMessage);
  expect(getOutbox()[1]).toEqual(['b', true]);
  expect(mockConnection.sent).toMatchObject([{ action: 'getChat', userRefInterlocutor: 'ann' }]);
});

test('a chat stays in the list for as long as its first message is on its way', () => {
  const { store, message, write } = start();
  write('hello');
  const getChats = () => store.getState().chatsReducers.chats.map(({ userRefInterlocutor }) => userRefInterlocutor);
  mockConnection.take({ type: 'init', chats: [], messages: [] } as SocketMessage);
  expect(getChats()).toEqual(['ann']);
  store.dispatch(CHAT_MESSAGE_RECEIVED({ message: { ...message('hello'), id: '1' } }));
  mockConnection.take({ type: 'init', chats: [], messages: [] } as SocketMessage);
  expect(getChats()).toEqual([]);
});

test('what was read is reported once, later where there was no connection, and only if nothing came since', () => {
  const { store, chats, message } = start();
  const chat = { userRefOwner: 'me', userRefInterlocutor: 'ann', seenDateOwner: null };
  const received = (id: string) => ({ ...message(id), id, userRefSender: 'ann', userRefReceiver: 'me' });
  const connect = (...ids: string[]) =>
    mockConnection.take({ type: 'init', chats: [chat], messages: ids.map(received).slice(-1) } as SocketMessage);
  const countReports = () =>
    mockConnection.sent.splice(0).filter((frame) => 'action' in frame && frame.action === 'seeChat').length;
  store.dispatch(CHATS_RECEIVED({ chats: [chat], messages: [received('1')] }));

  chats.connect();
  mockConnection.isOpen = false;
  chats.reportSeen('ann');
  // The phone slept meanwhile, and connects anew.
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

test.each([
  ['goes out once it is uploaded', 'me', 1],
  ['is not sent in the name of somebody else, who signed in meanwhile', 'mei', 0],
])('a file stands in the conversation at once, and %s', async (_, userRef, count) => {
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
  // It doesn't need this connection.
  mockConnection.close();
  expect(getOutbox()).toEqual([['a', false]]);
  const failure = expect(sending).rejects.toBeDefined();
  await endUpload(500);
  await failure;
  expect(getOutbox()).toEqual([['a', true]]);

  chats.send({ action: 'retrySendingMessage', messageTempId: 'a' });
  store.dispatch(signIn(userRef));
  await endUpload(204);
  const sent = mockConnection.sent.filter((frame) => 'action' in frame && frame.action === 'sendMessage');
  expect(sent).toHaveLength(count);
  if (count) expect(sent[0]).toMatchObject({ message: { attachment: { key: 'plan' } } });
});

test('a message that the other side keeps is not deleted here either', () => {
  const { store, chats, message } = start();
  const chat = { userRefOwner: 'me', userRefInterlocutor: 'ann' };
  store.dispatch(CHATS_RECEIVED({ chats: [chat], messages: [{ ...message('x'), id: '1' }] }));
  const remove = () => chats.send({ action: 'deleteMessage', messageId: '1' });
  const getCount = () => store.getState().chatMessagesReducers.messages.length;
  mockConnection.isOpen = false;
  expect([remove(), getCount()]).toEqual([false, 1]);
  mockConnection.isOpen = true;
  expect([remove(), getCount()]).toEqual([true, 0]);

  // Nobody has heard of it: the connection was dead.
  const reconnect = () => {
    mockConnection.sent = [];
    mockConnection.take({ type: 'init', chats: [chat], messages: [] } as SocketMessage);
    return mockConnection.sent;
  };
  expect(reconnect()).toMatchObject([{ action: 'deleteMessage', messageId: '1' }]);
  mockConnection.take({ type: 'messageDeleted', messageId: '1' } as SocketMessage);
  expect(reconnect()).toEqual([]);
});
