import { join } from '@/data/texts/texts';
import { shareText } from '@/platform/share';

/** Opens the share sheet with a text, a URL, or both in one message. */
export function share({ text, url }: { text?: string; url?: string }) {
  shareText(join([text, url]));
}
