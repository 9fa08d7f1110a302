import { screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/chats': screen(() => import('./pages/PageChatsMain')),
  '/suite/chats/:userId': screen(() => import('./pages/PageChatMain'), { headerBackButtonDisplayMode: 'minimal' }),
  '/suite/profile/:userId': screen(() => import('./pages/PageProfileUserMain')),
};
