import { useIntl } from 'react-intl';
import type { SentOnce } from '@/data/api/findSent';
import { uploadMedia } from '@/data/api/uploadMedia';
import { isSame } from '@/data/helpers/sameness';
import { sendWithRetry } from '@/data/helpers/sendWithRetry';
import { useDraftState } from '@/data/hooks/useDraft';
import { useSendOnce } from '@/data/hooks/useSendOnce';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useUnheard } from '@/data/hooks/useUnheard';
import type { TicketActivity } from '@/data/records/ticketActivity';
import { useAppDispatch } from '@/data/store/hooks';
import type { ImageSelected } from '@/platform/photos/types';
import { fetchTicketCommentCreate, type NewTicketComment } from '../api/fetchTicketCommentCreate';
import { fetchTicketMediaUploadPresignedUrl } from '../api/fetchTicketMediaUploadPresignedUrl';
import { findTicketComment } from '../api/findTicketComment';

/** The comment on a ticket that is being written. A picture or video is one by itself. */
export function useTicketComment(ticketRef: string) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const [text, setText, clear] = useDraftState(`ticket comment ${ticketRef}`, '');

  const sent: SentOnce<NewTicketComment, TicketActivity> = {
    subject: `/tickets/${ticketRef}/comments`,
    find: findTicketComment,
    // It is in the history.
    describe: (comment) => void clear((written) => isSame(written, comment.text)),
  };
  useUnheard(sent);
  const sendOnce = useSendOnce({
    ...sent,
    send: async (activity, intention) =>
      (await dispatch(fetchTicketCommentCreate({ activity, intention }))).payload.activity,
  });

  const { submit: sendText, isSubmitting: isSendingText } = useSubmit(
    async () => {
      await sendOnce({ text, ticketRef });
      return text;
    },
    {
      onSuccess: (sentText) => clear((written) => written === sentText),
      // The text is still there, and with it the button.
      onFailure: () => undefined,
    },
  );

  const { submit: sendMedia, isSubmitting: isSendingMedia } = useSubmit(async (image: ImageSelected) => {
    const { key: mediaKey } = await sendWithRetry(intl, () => uploadMedia(image, fetchTicketMediaUploadPresignedUrl));
    // Uploaded anew it would be another comment, and the server may have this one.
    await sendWithRetry(intl, () => sendOnce({ mediaKey, ticketRef }));
  });

  return { text, setText, sendText, sendMedia, isSending: isSendingText || isSendingMedia };
}
