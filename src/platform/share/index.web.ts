import { copyToClipboard } from '@/platform/clipboard';
import { getLook } from '@/platform/host/look';
import { showToast } from '@/platform/toast';
import type { ShareText } from './types';

/** Most browsers on computers have no share sheet: there the message is copied, ready to be pasted. */
export const shareText: ShareText = async (message) => {
  if (navigator.share) {
    await navigator.share({ text: message }).catch(() => undefined);
  } else if (await copyToClipboard(message)) {
    showToast(getLook().texts.copied);
  }
};
