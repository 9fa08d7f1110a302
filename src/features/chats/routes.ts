import { placeholder } from '@/ui/navigation/placeholder';

export const pages = {
  '/suite/chats': placeholder('PageChatsMain'),
  '/suite/chats/:userId': placeholder('PageChatMain', {}),
  '/suite/profile/:userId': placeholder('PageProfileUserMain'),
};
