import type { IntlShape } from 'react-intl';
import type { ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';
import { formatSize } from '@/data/records/files';
import { getFailedLabel, isMessageFailed } from './failedMessages';

/** A message for people who listen: who wrote it, what it says or brings, and whether it went out. */
export function getMessageAccessibilityLabel(
  intl: IntlShape,
  message: ChatMessage | ChatMessageToSend,
  author: string,
): string {
  const { attachment, text } = message;
  const content = attachment ? `${attachment.name}, ${formatSize(attachment.size)}` : text;
  return [`${author}: ${content}`, isMessageFailed(message) && getFailedLabel(intl)].filter(Boolean).join('. ');
}
