import { EventEmitter } from 'node:events';
import { RECONNECT_DELAY } from '@/data/api/createWebSocketWithReconnect';
import { getSortedChatMessages } from '@/data/records/conversations';
import { FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { getWebSocketChats } from '@/features/chats/client/getWebSocketChats';
import type { Api } from '../../api';
import type { Data } from '../../data/data';
import { createSampleData } from '../../data/sampleData';
import type { SocketCall } from '../../sockets';
import { addRoutes } from './routes';

jest.mock('@/platform/randomId', () => {
  let count = 0;
  return { createTimeBasedId: () => `id ${count++}` };
});

/** State of the simulated connections, one of which is cut: right after a message, or before that message arrives. */
const line = { framesLeft: Number.POSITIVE_INFINITY, isFrameLost: false, framesSent: 0 };

/** The user of the next connection: `first` while the test connects its users, `again` after a connection was cut. */
const callers = { first: '', again: '' };
global.fetch = async () => new Response(JSON.stringify({ token: callers.first || callers.again }));

let data: Data;
let connect: (call: SocketCall) => void;
addRoutes({ post: () => undefined, socket: (_, response) => (connect = response) } as Partial<Api> as Api);

class Socket {
  static OPEN = 1;
  readyState = 0;
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onclose?: () => void;
  private readonly otherEnd = new EventEmitter();

  private readonly userRef: string | null;

  constructor(address: string) {
    const userRef = new URL(address).searchParams.get('token');
    this.userRef = userRef;
    setTimeout(() => {
      if (this.readyState !== 0) return;
      this.readyState = 1;
      connect({
        socket: this.otherEnd,
        data,
        viewer: data.accounts.find((account) => account.userRef === userRef),
        send: (frame) => this.pass(() => this.onmessage?.({ data: JSON.stringify(frame) })),
      } as SocketCall);
      this.onopen?.();
    });
  }
  send = (text: string) => this.pass(() => this.otherEnd.emit('message', text));
  close = () => {
    if (this.readyState > 1) return;
    this.readyState = 3;
    this.otherEnd.emit('close');
    setTimeout(() => this.onclose?.());
  };

  /** Delivers messages asynchronously, in order. */
  private pass(deliver: () => void) {
    setTimeout(() => {
      if (this.readyState !== 1) return;
      line.framesSent += 1;
      line.framesLeft -= 1;
      const isCut = line.framesLeft === 0;
      if (!isCut || !line.isFrameLost) deliver();
      if (!isCut) return;
      callers.again = this.userRef ?? '';
      this.close();
    });
  }
}
global.WebSocket = Socket as never;

beforeEach(() => {
  jest.useFakeTimers();
  data = createSampleData();
});

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

/** Simulates the app of a user, with its own store and connection. */
function createPerson(userRef: string, interlocutor: string) {
  const store = createStore();
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef } }));
  const chats = getWebSocketChats({ store });
  const getState = () => store.getState().chatMessagesReducers;
  const open = () => {
    chats.send({ action: 'getChat', userRefInterlocutor: interlocutor });
    chats.send({ action: 'getMessages', userRefInterlocutor: interlocutor });
  };
  chats.subscribeToOpen(open);
  return {
    chats,
    getMessages: () => getSortedChatMessages(getState().messages).map(({ id, text }) => [id, text]),
    getOutbox: () => getState().messagesToSend,
    getChats: () => store.getState().chatsReducers.chats,
    open,
    async connect() {
      callers.first = userRef;
      chats.connect();
      await pass(100);
      callers.first = '';
    },
    write(text: string) {
      const createDate = new Date().toISOString();
      const message = { tempId: text, text, createDate, userRefReceiver: interlocutor, userRefSender: userRef };
      chats.send({ action: 'sendMessage', message });
    },
    sendAgain() {
      for (const { tempId, isFailed } of getState().messagesToSend)
        if (isFailed) chats.send({ action: 'retrySendingMessage', messageTempId: tempId });
    },
  };
}

/** Ben and Anna write messages, partly at the same time, and Ben deletes one. */
async function talk() {
  data.chatMessages = [];
  const ben = createPerson('user-ben', 'user-anna');
  const anna = createPerson('user-anna', 'user-ben');
  await ben.connect();
  await anna.connect();
  ben.write('one');
  ben.write('two');
  anna.write('three');
  await pass(20);
  anna.chats.send({ action: 'seeChat', userRefInterlocutor: 'user-ben' });
  const [one] = ben.getMessages();
  if (one?.[0]) ben.chats.send({ action: 'deleteMessage', messageId: one[0] });
  ben.write('four');
  await pass(20);
  anna.write('five');
  await pass(20);

  await pass(RECONNECT_DELAY + 100);
  for (const person of [ben, anna]) person.sendAgain();
  await pass(20);
  return { ben, anna };
}

test('delivers each message exactly once wherever the connection is cut', async () => {
  Object.assign(line, { framesLeft: Number.POSITIVE_INFINITY, framesSent: 0 });
  await talk();
  const { framesSent } = line;
  expect(framesSent).toBeGreaterThan(20);

  for (let frame = 1; frame <= framesSent; frame++)
    for (const isFrameLost of [false, true]) {
      Object.assign(line, { framesLeft: frame, isFrameLost });
      const { ben, anna } = await talk();
      const kept = data.chatMessages.map(({ id, text }) => [id, text]);
      const where = `cut ${isFrameLost ? 'in' : 'after'} frame ${frame}`;
      expect([where, ben.getMessages(), anna.getMessages()]).toEqual([where, kept, kept]);
      expect([where, ben.getOutbox(), anna.getOutbox()]).toEqual([where, [], []]);
      const texts = kept.map(([, text]) => text).filter((text) => text !== 'one');
      expect([where, ...texts.sort()]).toEqual([where, 'five', 'four', 'three', 'two']);
    }
  // Slow on a busy machine.
}, 600_000);

test('keeps a chat in the list when its last message is deleted before older messages were loaded', async () => {
  Object.assign(line, { framesLeft: Number.POSITIVE_INFINITY });
  await talk();
  const reader = createStore();
  reader.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'user-anna' } }));
  callers.first = 'user-anna';
  getWebSocketChats({ store: reader }).connect();
  await pass(100);
  const getTexts = () => reader.getState().chatMessagesReducers.messages.map(({ text }) => text);
  expect(getTexts()).toEqual(['five']);

  const anna = createPerson('user-anna', 'user-ben');
  await anna.connect();
  anna.chats.send({ action: 'deleteMessage', messageId: data.chatMessages.at(-1)?.id ?? '' });
  await pass(20);
  expect(getTexts()).toEqual(['four']);
});
