import type { IntlShape } from 'react-intl';
import type { ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';
import { formatSize } from '@/data/records/files';
import { getFailedLabel, isMessageFailed } from './failedMessages';

/** Returns the accessibility label of a message: its sender, its content, and whether sending has failed. */
export function getMessageAccessibilityLabel(
  intl: IntlShape,
  message: ChatMessage | ChatMessageToSend,
  author: string,
): string {
  const { attachment, text } = message;
  const content = attachment ? `${attachment.name}, ${formatSize(attachment.size)}` : text;
  return [`${author}: ${content}`, isMessageFailed(message) && getFailedLabel(intl)].filter(Boolean).join('. ');
}
