import { fetchActivityUploadTarget } from '@/data/calls/uploadTargets';
import type { Activity } from '@/data/records/activity';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { type RecordEdit, useRecordFormWithMedia } from '@/ui/modals/useRecordForm';
import type { NewActivity } from '../api/fetchActivityCreate';
import { useLinkPreviews } from './useLinkPreviews';

interface PostFormOptions {
  organizationRef: string;
  /** What it says already. */
  stored?: Partial<NewActivity>;
  send: (edit: RecordEdit<NewActivity>) => Promise<unknown>;
  onSent: () => void;
  /** Opens the form again for a post that could not be sent after it had closed. */
  onLost: () => void;
}

const getAttachments = ({ og, media = [] }: Activity['attachments'] = {}) => ({
  og,
  media: media.map(({ key }) => ({ key })),
});

/** The text, the pictures and the link's card of a post that is being written. */
export function usePostForm({ organizationRef, stored = {}, send, onSent, onLost }: PostFormOptions) {
  const { text = '', attachments } = stored;
  const { form, submit, uploads } = useRecordFormWithMedia({
    initialValues: { text },
    checks: {},
    texts: ['text'],
    media: attachments?.media,
    fetchTarget: fetchActivityUploadTarget,
    getFields: (values, media): NewActivity => ({
      ...values,
      organizationRef,
      attachments: getAttachments({ og: preview.og, media }),
    }),
    opened: { attachments: getAttachments(attachments) },
    save: send,
    onSaved: onSent,
    onLost,
  });
  const preview = useLinkPreviews(form.values.text, text, attachments?.og);

  const setText = (written: string) => {
    // Whoever empties a new post that has come back begins another one. The first may be in the feed already.
    if (!written && !text && form.restoredDraft) form.restoredDraft.onDiscard();
    else form.setValues({ text: written });
  };
  const hasContent = uploads.items.length > 0 || !isStringTrimmedEmpty(form.values.text);
  return {
    form,
    setText,
    submit,
    preview,
    uploads,
    isReady: hasContent && uploads.isFinished && !preview.isScraping && !submit.isSubmitting,
  };
}
