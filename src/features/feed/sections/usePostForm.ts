import { useEffect, useRef, useState } from 'react';
import { SilentError } from '@/data/api/silentError';
import { fetchActivityUploadTarget } from '@/data/calls/uploadTargets';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { useMediaUploads } from '@/data/hooks/useMediaUploads';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { ActivityContent } from '../api/fetchActivityCreate';
import { useLinkPreviews } from './useLinkPreviews';

interface PostFormOptions {
  /** What the form starts with. */
  content?: Partial<ActivityContent>;
  send: (content: ActivityContent) => Promise<unknown>;
  onSent: () => void;
  /** Hears of a post that could not be sent after its form had closed: nothing else holds it any more. */
  onLost: (content: ActivityContent) => void;
}

/** The text, the pictures and the link's card of a post that is being written. */
export function usePostForm({
  content: { text: storedText = '', attachments } = {},
  send,
  onSent,
  onLost,
}: PostFormOptions) {
  const [text, setText] = useState(storedText);
  const preview = useLinkPreviews(text, attachments?.og);
  const uploads = useMediaUploads({
    media: attachments?.media,
    fetchTarget: fetchActivityUploadTarget,
  });

  const isClosed = useRef(false);
  useEffect(() => {
    isClosed.current = false;
    return () => {
      isClosed.current = true;
    };
  }, []);

  const { submit, isSubmitting } = useSubmit(
    async () => {
      const { og } = preview;
      const media = uploads.items.flatMap(({ id, state, key, ...item }) => (key ? [{ ...item, key }] : []));
      const keys = media.map(({ key }) => ({ key }));
      try {
        await send({ text, attachments: { og, media: keys } });
      } catch (error) {
        // Who signs out, or lets somebody else sign in, takes the post along.
        if (error instanceof SilentError) throw error;
        if (isClosed.current) onLost({ text, attachments: { og, media } });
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
    isReady: hasContent && !uploads.isUploading && !preview.isScraping && !isSubmitting,
  };
}
