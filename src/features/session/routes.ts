import { createScreen } from '@/ui/navigation/createScreen';

export const modals = {
  ModalApplicationWelcome: createScreen(() => import('./modals/ModalApplicationWelcome'), { gestureEnabled: false }),
  ModalAuthPopup: createScreen(() => import('./modals/ModalAuthPopup'), {}),
};
