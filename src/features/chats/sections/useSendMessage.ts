import { useIntl } from 'react-intl';
import { fetchFileUpload } from '@/data/api/fetchFileUpload';
import { UserGoneError } from '@/data/api/storeCall';
import { sendWithRetry } from '@/data/helpers/sendWithRetry';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { ChatMessageToSend } from '@/data/records/chatMessage';
import type { User } from '@/data/records/user';
import { selectUserRef, useSelectorUserRef } from '@/data/selectors/user';
import { useAppStore } from '@/data/store/hooks';
import type { LocalFile } from '@/platform/files/types';
import { createTimeId } from '@/platform/randomId';
import { fetchChatAttachmentUploadPresignedUrl } from '../api/fetchChatAttachmentUploadPresignedUrl';
import { useWebSocketChats } from '../client/MiddlewareWebSocketChats';

/** A document, or a picture or video with its size in pixels. */
export interface ChatFile {
  file: LocalFile;
  width?: number;
  height?: number;
}

/** Writes to somebody. A file is uploaded first: until then there is no message. */
export function useSendMessage({ userId, user }: { userId: string; user: User | undefined }) {
  const intl = useIntl();
  const chats = useWebSocketChats();
  const store = useAppStore();
  const userRef = useSelectorUserRef() ?? '';

  const send = (content: Pick<ChatMessageToSend, 'text' | 'attachment'>) =>
    chats.send({
      action: 'sendMessage',
      message: {
        ...content,
        createDate: new Date().toISOString(),
        tempId: createTimeId(),
        userReceiver: user,
        userRefReceiver: userId,
        userRefSender: userRef,
      },
    });

  const { submit: sendFile, isSubmitting: isSendingFile } = useSubmit(({ file, width, height }: ChatFile) =>
    sendWithRetry(intl, async () => {
      const { name, size, type } = file;
      const target = await fetchChatAttachmentUploadPresignedUrl({ attachment: { height, name, size, type, width } });
      await fetchFileUpload(target, { file });
      if (selectUserRef(store.getState()) !== userRef) throw new UserGoneError();
      send({ attachment: { height, key: target.key, mime: type, name, size, width } });
    }),
  );

  return { sendText: (text: string) => void send({ text: text.trim() }), sendFile, isSendingFile };
}
