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

export type ChatMessageNew = Omit<ChatMessageToSend, 'requestId' | 'isFailed'>;

/**
 * The messages that the server doesn't have yet. They stand in their conversations, and say so when they could not be sent.
 * `sendFrame` tells whether something went out.
 */
export function createOutbox({ dispatch, getState }: AppStore, sendFrame: (frame: object) => boolean) {
  const getMessages = () => getState().chatMessagesReducers.messagesToSend;
  const find = (messageTempId: string) => getMessages().find(({ tempId }) => tempId === messageTempId);
  const markAsFailed = (messageTempId: string) => dispatch(CHAT_MESSAGE_TO_SEND_FAILED({ messageTempId }));

  const sendMessage = (requestId: string, message: ChatMessageNew) => {
    const isSent = sendFrame({ action: 'sendMessage', requestId, message });
    if (!isSent) markAsFailed(message.tempId);
    return isSent;
  };

  /** Nothing is sent once the message was taken back, or its writer has gone. */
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

    send(message: ChatMessageNew): boolean {
      const requestId = createTimeBasedId();
      dispatch(CHAT_MESSAGE_SEND({ message: { ...message, requestId } }));
      return sendMessage(requestId, message);
    },

    /** The message stands in the conversation while its file is on the way. Fails when that does not arrive. */
    sendFile(message: ChatMessageNew, file: LocalFile, attachment: ChatAttachment) {
      dispatch(CHAT_MESSAGE_SEND({ message: { ...message, attachment, file, requestId: createTimeBasedId() } }));
      return uploadAndSend(message.tempId, file, attachment);
    },

    /** The server may have it already: so it is the very same message. */
    sendAgain(messageTempId: string): boolean {
      const message = find(messageTempId);
      if (!message) return false;
      dispatch(CHAT_MESSAGE_SEND_AGAIN({ messageTempId }));
      if (!message.file || !message.attachment) return sendMessage(message.requestId, message);
      // The conversation shows again that it was not sent.
      uploadAndSend(messageTempId, message.file, message.attachment).catch(() => undefined);
      return true;
    },

    /** Marks what was sent with a request, or else all that is on its way, as failed. Gives these messages. */
    fail(requestId?: string): ChatMessageToSend[] {
      const failed = getMessages().filter(
        (message) => !message.file && !message.isFailed && (!requestId || message.requestId === requestId),
      );
      for (const { tempId } of failed) markAsFailed(tempId);
      return failed;
    },
  };
}
