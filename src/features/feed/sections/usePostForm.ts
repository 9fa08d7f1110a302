import { useState } from 'react';
import { SilentError } from '@/data/api/silentError';
import { fetchActivityUploadTarget } from '@/data/calls/uploadTargets';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { getDraft, useDraft } from '@/data/hooks/useDraft';
import { useIsMounted } from '@/data/hooks/useIsMounted';
import { useMediaUploads } from '@/data/hooks/useMediaUploads';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { ActivityContent } from '../api/fetchActivityCreate';
import { useLinkPreviews } from './useLinkPreviews';

interface PostFormOptions {
  /** Names the post among all that are being written. */
  id: string;
  /** What it says already. */
  stored?: Partial<ActivityContent>;
  send: (content: ActivityContent) => Promise<unknown>;
  onSent: () => void;
  /** Opens the form again for a post that could not be sent after it had closed. */
  onLost: () => void;
}

/** The text, the pictures and the link's card of a post that is being written. */
export function usePostForm({ id, stored, send, onSent, onLost }: PostFormOptions) {
  const blank = { text: stored?.text ?? '', attachments: { media: [], ...stored?.attachments } };
  const { text: storedText, attachments } = getDraft<ActivityContent>(id) ?? blank;
  const [text, setText] = useState(storedText);
  const preview = useLinkPreviews(text, attachments?.og);
  const uploads = useMediaUploads({
    media: attachments?.media,
    fetchTarget: fetchActivityUploadTarget,
  });

  const media = uploads.arrived;
  const content: ActivityContent = { text, attachments: { og: preview.og, media } };
  const draft = useDraft<ActivityContent>(id, blank, content);
  const isMounted = useIsMounted();

  const { submit, isSubmitting } = useSubmit(
    async () => {
      try {
        await draft.send(() =>
          send({ text, attachments: { og: preview.og, media: media.map(({ key }) => ({ key })) } }),
        );
      } catch (error) {
        // Who signs out, or lets somebody else sign in, takes the post along.
        if (!isMounted.current && !(error instanceof SilentError)) onLost();
        throw error;
      }
    },
    { onSuccess: onSent },
  );

  const hasContent = uploads.items.length > 0 || !isStringTrimmedEmpty(text);
  return {
    text,
    setText,
    preview,
    uploads,
    submit,
    isSubmitting,
    isReady: hasContent && uploads.isFinished && !preview.isScraping && !isSubmitting,
  };
}
