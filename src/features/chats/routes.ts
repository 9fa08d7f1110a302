import { createScreen } from '@/ui/navigation/createScreen';

export const pages = {
  '/suite/chats': createScreen(() => import('./pages/PageChatsMain')),
  '/suite/chats/:userId': createScreen(() => import('./pages/PageChatMain'), {
    headerBackButtonDisplayMode: 'minimal',
  }),
  '/suite/profile/:userId': createScreen(() => import('./pages/PageProfileUserMain')),
};
