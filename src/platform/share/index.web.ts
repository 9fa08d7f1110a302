import { copyToClipboard } from '@/platform/clipboard';
import { getDialogSettings } from '@/platform/dialogHost/dialogSettings';
import { showToast } from '@/platform/toast';
import type { ShareText } from './types';

/** Copies the message if the browser has no share sheet, as on most computers. */
export const shareText: ShareText = async (message) => {
  if (navigator.share) {
    await navigator.share({ text: message }).catch(() => undefined);
  } else if (await copyToClipboard(message)) {
    showToast(getDialogSettings().texts.copied);
  }
};
