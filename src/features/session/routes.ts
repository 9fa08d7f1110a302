import { placeholder } from '@/ui/navigation/placeholder';

export const modals = {
  ModalApplicationWelcome: placeholder('ModalApplicationWelcome', { gestureEnabled: false }),
  ModalAuthPopup: placeholder('ModalAuthPopup', {}),
};
