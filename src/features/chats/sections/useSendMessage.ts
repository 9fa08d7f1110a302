import { useIntl } from 'react-intl';
import type { ApiError } from '@/data/api/apiError';
import { getServerTime } from '@/data/api/serverClock';
import { alertUnlessSilent } from '@/data/errors/errors';
import type { User } from '@/data/records/user';
import { useSelectorUserRef } from '@/data/selectors/user';
import type { LocalFile } from '@/platform/files/types';
import { createTimeBasedId } from '@/platform/randomId';
import { useWebSocketChats } from '../client/MiddlewareWebSocketChats';

/** A document, or an image or video with its size in pixels. */
export interface ChatFile {
  file: LocalFile;
  width?: number;
  height?: number;
}

/** Returns functions to send texts and files to a user. The conversation shows whether sending has failed. */
export function useSendMessage({ userId, user }: { userId: string; user: User | undefined }) {
  const intl = useIntl();
  const chats = useWebSocketChats();
  const userRef = useSelectorUserRef() ?? '';

  const createMessage = () => ({
    createDate: new Date(getServerTime()).toISOString(),
    tempId: createTimeBasedId(),
    userReceiver: user,
    userRefReceiver: userId,
    userRefSender: userRef,
  });

  return {
    sendText: (text: string) => {
      chats.send({ action: 'sendMessage', message: { ...createMessage(), text: text.trim() } });
    },
    sendFile: ({ file, width, height }: ChatFile) => {
      const { name, size, type: mime, uri: url } = file;
      chats
        .sendFile(createMessage(), file, { key: '', mime, name, size, url, width, height })
        .catch((error: ApiError) => {
          // Show an error if the server rejects the file, since a retry would fail, too.
          if (error.type) alertUnlessSilent(error, intl);
        });
    },
  };
}
