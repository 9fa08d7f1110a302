import type { Chat } from '@/data/records/chat';
import { CHAT_MESSAGE_RECEIVED, CHAT_MESSAGE_SEND, CHAT_RECEIVED, CHAT_SEEN, CHATS_RECEIVED } from '../actions/chats';
import { FETCH_USER_BLOCK_SUCCESS } from '../actions/users';
import { defineListSlice } from '../defineListSlice';
import { filterItems, replaceItems, updateItems } from '../lists';

/** The user's chats, one for each other user. */
export const chatsReducers = defineListSlice<{ chats: Chat[] }>('chats', (on) => {
  on(CHATS_RECEIVED, (chats, action) => replaceItems(chats, action.chats));
  on([CHAT_MESSAGE_RECEIVED, CHAT_RECEIVED], (chats, { chat }) => {
    if (!chat) return chats;
    return hasChatWith(chats, chat.userRefInterlocutor) ? replaceChat(chats, chat) : [...chats, chat];
  });
  on(CHAT_SEEN, (chats, { chat }) => (chat ? replaceChat(chats, chat) : chats));
  on(FETCH_USER_BLOCK_SUCCESS, (chats, { payload }) =>
    filterItems(chats, ({ userRefInterlocutor }) => userRefInterlocutor !== payload.user.id),
  );
  // Lists a new chat while its first message is being sent.
  on(CHAT_MESSAGE_SEND, (chats, { message: { userReceiver, userRefReceiver, userRefSender } }) =>
    hasChatWith(chats, userRefReceiver)
      ? chats
      : [
          ...chats,
          { userInterlocutor: userReceiver, userRefInterlocutor: userRefReceiver, userRefOwner: userRefSender },
        ],
  );
});

const hasChatWith = (chats: Chat[], userRef: string) =>
  chats.some(({ userRefInterlocutor }) => userRefInterlocutor === userRef);

const replaceChat = (chats: Chat[], chat: Chat) =>
  updateItems(chats, (stored) => (stored.userRefInterlocutor === chat.userRefInterlocutor ? chat : stored));
