import { useIntl } from 'react-intl';
import type { ApiError } from '@/data/api/apiError';
import { getServerTime } from '@/data/api/serverClock';
import { alertUnlessSilent } from '@/data/errors/errors';
import type { User } from '@/data/records/user';
import { useSelectorUserRef } from '@/data/selectors/user';
import type { LocalFile } from '@/platform/files/types';
import { createTimeBasedId } from '@/platform/randomId';
import { useWebSocketChats } from '../client/MiddlewareWebSocketChats';

/** A document, or a picture or video with its size in pixels. */
export interface ChatFile {
  file: LocalFile;
  width?: number;
  height?: number;
}

/** Writes to somebody. The conversation shows what has become of each message. */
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
          // Whoever sends it again has no better luck with a file that is refused.
          if (error.type) alertUnlessSilent(error, intl);
        });
    },
  };
}
