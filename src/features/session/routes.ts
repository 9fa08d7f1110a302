import { screen } from '@/ui/navigation/screen';

export const modals = {
  ModalApplicationWelcome: screen(() => import('./modals/ModalApplicationWelcome'), { gestureEnabled: false }),
  ModalAuthPopup: screen(() => import('./modals/ModalAuthPopup'), {}),
};
