import { fetchFileUpload } from '@/data/api/fetchFileUpload';
import type { ChatAttachment, ChatMessageToSend } from '@/data/records/chatMessage';
import {
  CHAT_MESSAGE_SEND,
  CHAT_MESSAGE_SEND_AGAIN,
  CHAT_MESSAGE_TO_SEND_FAILED,
  CHAT_MESSAGE_UPLOADED,
} from '@/data/store/actions/chats';
import type { AppStore } from '@/data/store/createStore';
import type { LocalFile } from '@/platform/files/types';
import { createTimeBasedId } from '@/platform/randomId';
import { fetchChatAttachmentUploadPresignedUrl } from '../api/fetchChatAttachmentUploadPresignedUrl';

export type NewChatMessage = Omit<ChatMessageToSend, 'requestId' | 'isFailed'>;

/**
 * Messages that the server hasn't stored yet. Conversations show them, and mark those that could not be sent.
 * `sendRequest` returns whether the connection was open.
 */
export function createOutbox({ dispatch, getState }: AppStore, sendRequest: (request: object) => boolean) {
  const getMessages = () => getState().chatMessagesReducers.messagesToSend;
  const find = (messageTempId: string) => getMessages().find(({ tempId }) => tempId === messageTempId);
  const markAsFailed = (messageTempId: string) => dispatch(CHAT_MESSAGE_TO_SEND_FAILED({ messageTempId }));

  const sendMessage = (requestId: string, message: NewChatMessage) => {
    const isSent = sendRequest({ action: 'sendMessage', requestId, message });
    if (!isSent) markAsFailed(message.tempId);
    return isSent;
  };

  /**
   * Sends the message after uploading its file, unless the message was deleted or the user has signed out in the
   * meantime.
   */
  const uploadAndSend = async (messageTempId: string, file: LocalFile, attachment: ChatAttachment) => {
    try {
      const { mime: type, name, size, width, height } = attachment;
      const target = await fetchChatAttachmentUploadPresignedUrl({ attachment: { height, name, size, type, width } });
      await fetchFileUpload(target, { file });
      dispatch(CHAT_MESSAGE_UPLOADED({ messageTempId, attachment: { ...attachment, key: target.key } }));
      const message = find(messageTempId);
      if (message) sendMessage(message.requestId, message);
    } catch (error) {
      markAsFailed(messageTempId);
      throw error;
    }
  };

  return {
    getMessages,

    send(message: NewChatMessage): boolean {
      const requestId = createTimeBasedId();
      dispatch(CHAT_MESSAGE_SEND({ message: { ...message, requestId } }));
      return sendMessage(requestId, message);
    },

    /** Shows the message immediately, and sends it after the upload. Rejects if the upload fails. */
    sendFile(message: NewChatMessage, file: LocalFile, attachment: ChatAttachment) {
      dispatch(CHAT_MESSAGE_SEND({ message: { ...message, attachment, file, requestId: createTimeBasedId() } }));
      return uploadAndSend(message.tempId, file, attachment);
    },

    /** Retries with the same request id, since the server may have stored the message already. */
    sendAgain(messageTempId: string): boolean {
      const message = find(messageTempId);
      if (!message) return false;
      dispatch(CHAT_MESSAGE_SEND_AGAIN({ messageTempId }));
      if (!message.file || !message.attachment) return sendMessage(message.requestId, message);
      // Ignore the error: the conversation marks the message as failed again.
      uploadAndSend(messageTempId, message.file, message.attachment).catch(() => undefined);
      return true;
    },

    /**
     * Marks the message of a request as failed; without an id, all messages in flight. Messages with a file that is
     * still being uploaded are skipped. Returns the failed messages.
     */
    fail(requestId?: string): ChatMessageToSend[] {
      const failed = getMessages().filter(
        (message) => !message.file && !message.isFailed && (!requestId || message.requestId === requestId),
      );
      for (const { tempId } of failed) markAsFailed(tempId);
      return failed;
    },
  };
}
