import type { Chat } from '@/data/records/chat';
import type { ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';
import { isMessageUnreadByMe, selectChats } from '@/data/selectors/chats';
import {
  CHAT_MESSAGE_RECEIVED,
  CHAT_MESSAGE_SEND,
  CHAT_MESSAGE_TO_SEND_FAILED,
  CHAT_MESSAGES_GET_START,
  CHAT_MESSAGES_GET_SUCCESS,
  CHAT_RECEIVED,
  CHAT_SEEN,
  CHATS_RECEIVED,
} from './actions/chats';
import { createStore } from './createStore';
import { STORE_RESTORE } from './defineSlice';
import { slices } from './rootReducer';

const minute = (number: number) => new Date(Date.UTC(2026, 2, 2, 9, number)).toISOString();

const message = (id: string, from: string, to: string, minutes = 0): ChatMessage => ({
  id,
  createDate: minute(minutes),
  text: id,
  userRefSender: from,
  userRefReceiver: to,
});
const messageToSend = (tempId: string, to: string): ChatMessageToSend => {
  const { id, ...written } = message(tempId, 'me', to, 5);
  return { ...written, tempId, requestId: `request ${tempId}` };
};
const chat = (userRefInterlocutor: string): Chat => ({
  userRefOwner: 'me',
  userRefInterlocutor,
  seenDateOwner: minute(1),
});

function createStoreOf(chats: Chat[] = [], messages: ChatMessage[] = []) {
  const store = createStore();
  store.dispatch(CHATS_RECEIVED({ chats, messages }));
  return {
    store,
    getIds: () => store.getState().chatMessagesReducers.messages.map(({ id }) => id),
    getOutbox: () => store.getState().chatMessagesReducers.messagesToSend,
    getChats: () => selectChats(store.getState()).map((each) => [each.userRefInterlocutor, each.messageLast.text]),
  };
}

test('shows a message while it is being sent, and keeps its `tempId` afterwards', () => {
  const { store, getOutbox, getChats } = createStoreOf([chat('ann')], [message('1', 'ann', 'me')]);
  store.dispatch(CHAT_MESSAGE_SEND({ message: messageToSend('t1', 'bob') }));
  store.dispatch(CHAT_MESSAGE_SEND({ message: messageToSend('t2', 'ann') }));
  expect(getChats()).toEqual([
    ['ann', 't2'],
    ['bob', 't1'],
  ]);

  store.dispatch(CHAT_MESSAGE_RECEIVED({ message: message('2', 'ann', 'me', 6) }));
  expect(getOutbox()).toHaveLength(2);

  store.dispatch(CHAT_MESSAGE_RECEIVED({ message: { ...message('3', 'me', 'bob', 5), tempId: 't1' } }));
  store.dispatch(CHAT_RECEIVED({ chat: chat('bob'), message: message('3', 'me', 'bob', 5) }));
  expect(getOutbox().map(({ tempId }) => tempId)).toEqual(['t2']);
  expect(store.getState().chatMessagesReducers.messages).toContainEqual(
    expect.objectContaining({ id: '3', tempId: 't1' }),
  );
});

test('recognizes sent messages whose response got lost', () => {
  const { store, getOutbox } = createStoreOf([chat('ann')], [message('1', 'me', 'ann', 4)]);
  for (const tempId of ['t1', 't2', 't3', 't4'])
    store.dispatch(
      CHAT_MESSAGE_SEND({ message: { ...messageToSend(tempId, 'ann'), text: tempId === 't4' ? '1' : 'Yes' } }),
    );
  const messages = [
    { ...message('0', 'me', 'ann', 3), text: 'Yes' },
    message('1', 'me', 'ann', 4),
    { ...message('2', 'me', 'ann', 5), text: 'Yes' },
    { ...message('3', 'ann', 'me', 6), text: 'Yes' },
    { ...message('4', 'me', 'ann', 7), text: 'Yes' },
  ];
  store.dispatch(CHAT_MESSAGES_GET_SUCCESS({ userRefOwner: 'me', userRefInterlocutor: 'ann', messages }));
  store.dispatch(CHATS_RECEIVED({ chats: [chat('ann')], messages: messages.slice(-1) }));
  expect(getOutbox().map(({ tempId }) => tempId)).toEqual(['t3', 't4']);
  expect(store.getState().chatMessagesReducers.messages.map(({ tempId }) => tempId)).toEqual(
    expect.arrayContaining(['t1', 't2']),
  );
});

test('removes the stored messages of a chat that has none on the server', () => {
  const { store, getIds } = createStoreOf(
    [chat('ann'), chat('bob')],
    [message('1', 'ann', 'me'), message('2', 'me', 'bob'), message('3', 'me', 'ann')],
  );
  store.dispatch(CHATS_RECEIVED({ chats: [chat('ann'), chat('bob')], messages: [message('3', 'me', 'ann')] }));
  expect(getIds()).toEqual(['1', '3']);
});

test('does not add an unknown chat when it is marked as seen', () => {
  const { store } = createStoreOf([chat('ann')]);
  store.dispatch(CHAT_SEEN({ chat: chat('cy') }));
  expect(store.getState().chatsReducers.chats).toEqual([chat('ann')]);
});

test('removes a message that was deleted while the app was closed', () => {
  const kept = message('1', 'ann', 'me');
  const { store, getChats } = createStoreOf([chat('ann')], [kept, message('2', 'ann', 'me', 2)]);
  store.dispatch(CHATS_RECEIVED({ chats: [chat('ann')], messages: [kept] }));
  expect(getChats()).toEqual([['ann', '1']]);
});

test('the newest page of a history replaces the stored messages, and older pages are added', () => {
  const { store, getIds } = createStoreOf(
    [chat('ann'), chat('bob')],
    [message('1', 'ann', 'me'), message('2', 'me', 'bob')],
  );
  const page = { userRefOwner: 'me', userRefInterlocutor: 'ann' };
  store.dispatch(CHAT_MESSAGES_GET_START({ userRefInterlocutor: 'ann' }));
  store.dispatch(
    CHAT_MESSAGES_GET_SUCCESS({ ...page, messages: [message('4', 'me', 'ann')], searchQueryNext: 'older' }),
  );
  expect(getIds()).toEqual(['2', '4']);
  const getCursor = () => store.getState().chatMessagesReducers.wsMessagesGet[0];
  expect(getCursor()).toMatchObject({ isLoading: false, searchQueryNext: 'older' });

  store.dispatch(
    CHAT_MESSAGES_GET_SUCCESS({
      ...page,
      messages: [message('3', 'ann', 'me')],
      searchQuery: 'older',
      searchQueryNext: '',
    }),
  );
  expect(getIds()).toEqual(['2', '4', '3']);
  expect(getCursor()?.searchQueryNext).toBe('');
});

test('keeps older messages after a reconnect, because the user may be reading them', () => {
  const at = (minutes: number) => message(`${minutes}`, 'ann', 'me', minutes);
  const { store, getIds } = createStoreOf([chat('ann')], [at(1), at(2), at(3), at(4)]);
  const receive = (messages: ChatMessage[], searchQueryNext: string, searchQuery?: string) => {
    store.dispatch(CHAT_MESSAGES_GET_START({ userRefInterlocutor: 'ann' }));
    const page = { userRefOwner: 'me', userRefInterlocutor: 'ann', messages, searchQuery, searchQueryNext };
    store.dispatch(CHAT_MESSAGES_GET_SUCCESS(page));
    return [getIds().sort().join(''), store.getState().chatMessagesReducers.wsMessagesGet[0]?.searchQueryNext];
  };
  expect(receive([at(3), at(4)], 'before 3')).toEqual(['1234', 'before 3']);
  expect(receive([at(1), at(2)], 'before 1', 'before 3')).toEqual(['1234', 'before 1']);
  // One message was deleted, and one is new.
  expect(receive([at(3), at(5)], 'before 3')).toEqual(['1235', 'before 1']);
  // There are so many new messages that some are missing in between.
  expect(receive([at(8), at(9)], 'before 8')).toEqual(['89', 'before 8']);
});

test('previews an unread message instead of one that is still being sent', () => {
  const { store } = createStoreOf([{ ...chat('ann'), seenDateOwner: minute(1) }], [message('1', 'ann', 'me', 2)]);
  store.dispatch(CHAT_MESSAGE_SEND({ message: messageToSend('t1', 'ann') }));
  const getChat = () => selectChats(store.getState())[0];
  expect(getChat()).toMatchObject({ isUnread: true, messageLast: { id: '1' } });
  store.dispatch(CHAT_SEEN({ chat: { ...chat('ann'), seenDateOwner: minute(3) } }));
  expect(getChat()).toMatchObject({ isUnread: false, messageLast: { tempId: 't1' } });
});

test('after a restart, restores the latest messages of each chat, and unsent ones as failed', () => {
  const many = Array.from({ length: 120 }, (_, index) =>
    message(`${index}`, index % 2 ? 'ann' : 'me', index % 2 ? 'me' : 'ann', index),
  );
  const { store } = createStoreOf([chat('ann'), chat('bob')], [...many.reverse(), message('b', 'bob', 'me')]);
  store.dispatch(CHAT_MESSAGE_SEND({ message: messageToSend('t1', 'ann') }));
  store.dispatch(CHAT_MESSAGE_TO_SEND_FAILED({ messageTempId: 'other' }));

  const stored = slices.chatMessagesReducers.getStoredState(store.getState().chatMessagesReducers);
  const restarted = createStoreOf();
  restarted.store.dispatch(STORE_RESTORE({ payload: { chatMessagesReducers: JSON.parse(JSON.stringify(stored)) } }));
  const ids = restarted.getIds();
  expect([ids.length, ids[0], ids[49], ids[50]]).toEqual([51, '70', '119', 'b']);
  expect(restarted.getOutbox()).toEqual([{ ...messageToSend('t1', 'ann'), isFailed: true }]);
});

const isUnread = (seenDateOwner: string | null | undefined, from: string) =>
  isMessageUnreadByMe({ message: message('1', from, 'x', 2), seenDateOwner, userRef: 'me' });

test.each([
  ['has last opened the chat before', minute(1)],
  ['has last opened the chat at the same time', minute(2)],
  ['has never opened the chat', null],
  ['has never opened the chat, and the server omits the date', undefined],
])('a message is unread if the user %s', (_, seenDateOwner) => expect(isUnread(seenDateOwner, 'ann')).toBe(true));

test('a message is read if the user has opened the chat since, or has sent it', () => {
  expect([isUnread(minute(3), 'ann'), isUnread(null, 'me')]).toEqual([false, false]);
});
