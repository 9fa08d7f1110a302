import type { IntlShape } from 'react-intl';
import type { ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';

/** Whether the server has rejected the message, or its outcome is unknown. */
export const isMessageFailed = (message: ChatMessage | ChatMessageToSend): boolean =>
  'isFailed' in message && message.isFailed === true;

/** Shown instead of the time. */
export const getFailedLabel = (intl: IntlShape) => intl.formatMessage({ defaultMessage: 'Not sent' });
