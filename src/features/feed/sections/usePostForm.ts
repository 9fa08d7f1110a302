import { useState } from 'react';
import { SilentError } from '@/data/api/silentError';
import { fetchActivityUploadTarget } from '@/data/calls/uploadTargets';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { getDraft, useDraft, useFormId } from '@/data/hooks/useDraft';
import { useIsMounted } from '@/data/hooks/useIsMounted';
import { useMediaUploads } from '@/data/hooks/useMediaUploads';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { ActivityContent } from '../api/fetchActivityCreate';
import { useLinkPreviews } from './useLinkPreviews';

interface PostFormOptions {
  organizationRef: string;
  /** What it says already. */
  stored?: Partial<ActivityContent>;
  /** `sent` may have arrived before, though the answer got lost. */
  send: (post: { edited: ActivityContent; sent: ActivityContent[] }) => Promise<unknown>;
  onSent: () => void;
  /** Opens the form again for a post that could not be sent after it had closed. */
  onLost: () => void;
}

/** The text, the pictures and the link's card of a post that is being written. */
export function usePostForm({ organizationRef, stored = {}, send, onSent, onLost }: PostFormOptions) {
  const id = useFormId();
  const { text: storedText = '', attachments } = stored;
  const [text, setText] = useState(() => getDraft<{ edited: { text: string } }>(id)?.edited.text ?? storedText);
  const [sent, setSent] = useState<ActivityContent[]>([]);
  const preview = useLinkPreviews(text, storedText, attachments?.og);
  const uploads = useMediaUploads({ media: attachments?.media, fetchTarget: fetchActivityUploadTarget });
  const sendDraft = useDraft(text === storedText ? undefined : { edited: { text } }, () => setText(storedText));
  const isMounted = useIsMounted();

  const { submit, isSubmitting } = useSubmit(
    async () => {
      const media = await uploads.getMedia();
      const attached = { og: preview.og, media: media.map(({ key }) => ({ key })) };
      const edited = { organizationRef, text, attachments: attached };
      setSent([...sent, edited]);
      try {
        await sendDraft(() => send({ edited, sent }));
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
