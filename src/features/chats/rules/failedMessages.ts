import type { IntlShape } from 'react-intl';
import type { ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';

/** The server refused it, or nobody knows whether it arrived. */
export const isMessageFailed = (message: ChatMessage | ChatMessageToSend): boolean =>
  'isFailed' in message && message.isFailed === true;

/** In the place of the time. */
export const getFailedLabel = (intl: IntlShape) => intl.formatMessage({ defaultMessage: 'Not sent' });
