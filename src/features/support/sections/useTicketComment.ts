import { useIntl } from 'react-intl';
import { uploadMedia } from '@/data/api/uploadMedia';
import { sendWithRetry } from '@/data/errors/sendWithRetry';
import { useDraftState } from '@/data/hooks/useDraftAutosave';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useAppDispatch } from '@/data/store/hooks';
import type { ImageSelected } from '@/platform/photos/types';
import { fetchTicketCommentCreate } from '../api/fetchTicketCommentCreate';
import { fetchTicketMediaUploadPresignedUrl } from '../api/fetchTicketMediaUploadPresignedUrl';

/** The state of the input for a new comment. Images and videos are sent as separate comments. */
export function useTicketComment(ticketRef: string) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { content: text, setContent: setText, ...draft } = useDraftState(`ticket comment ${ticketRef}`, '');
  const send = (edited: { text: string } | { mediaKey: string }, draftKey?: string) =>
    dispatch(fetchTicketCommentCreate({ edited: { ...edited, ticketRef }, draft: draftKey }));

  const { submit: sendText } = useSubmit(() => draft.send((written, key) => send({ text: written }, key)));

  const { submit: sendMedia, running } = useSubmit(async (image: ImageSelected) => {
    const { key: mediaKey } = await sendWithRetry(intl, () => uploadMedia(image, fetchTicketMediaUploadPresignedUrl));
    // Retry without another upload: a new key would create another comment, and the server may have stored this one.
    await sendWithRetry(intl, () => send({ mediaKey }));
  });

  return {
    text,
    setText,
    sendText,
    sendMedia,
    mediaInFlight: running?.[0],
    isSending: draft.isSending || running !== undefined,
  };
}
