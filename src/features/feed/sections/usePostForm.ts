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
  organizationRef: string;
  /** What it says already. */
  stored?: Partial<ActivityContent>;
  /** `sent` may have arrived before, though the answer got lost. */
  send: (post: { edited: ActivityContent; sent: ActivityContent[] }) => Promise<unknown>;
  onSent: () => void;
  /** Opens the form again for a post that could not be sent after it had closed. */
  onLost: () => void;
}

interface PostDraft extends Pick<ActivityContent, 'text' | 'attachments'> {
  sent?: ActivityContent[];
}

/** The text, the pictures and the link's card of a post that is being written. */
export function usePostForm({ id, organizationRef, stored, send, onSent, onLost }: PostFormOptions) {
  const blank = { text: stored?.text ?? '', attachments: { media: [], ...stored?.attachments } };
  const [kept] = useState((): PostDraft => getDraft(id) ?? blank);
  const { attachments } = kept;
  const [text, setText] = useState(kept.text);
  const [sent, setSent] = useState(kept.sent ?? []);
  const preview = useLinkPreviews(text, attachments?.og);
  const uploads = useMediaUploads({
    media: attachments?.media,
    fetchTarget: fetchActivityUploadTarget,
  });

  const media = uploads.arrived;
  const written = { text, attachments: { og: preview.og, media } };
  const draft = useDraft<PostDraft>(id, { ...blank, sent: [] }, { ...written, sent });
  const isMounted = useIsMounted();

  const { submit, isSubmitting } = useSubmit(
    async () => {
      const attached = { og: preview.og, media: media.map(({ key }) => ({ key })) };
      const edited = { organizationRef, text, attachments: attached };
      const sending = [...sent, edited];
      setSent(sending);
      draft.keep({ ...written, sent: sending });
      try {
        await draft.send(() => send({ edited, sent }));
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
