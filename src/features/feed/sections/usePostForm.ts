import { fetchActivityUploadTarget } from '@/data/calls/uploadTargets';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { type RecordEdit, useRecordFormWithMedia } from '@/ui/modals/useRecordForm';
import type { NewActivity } from '../api/fetchActivityCreate';
import { useLinkPreviews } from './useLinkPreviews';

interface PostFormOptions {
  organizationRef: string;
  /** Current content, if an existing post is edited. */
  stored?: Partial<NewActivity>;
  send: (edit: RecordEdit<NewActivity>) => Promise<object>;
  onSent: () => void;
  /** Called if the request fails after the form was closed. Opens the form again. */
  onLost: () => void;
}

/** The form state of a post: its text, its images and videos, and the preview of a link. */
export function usePostForm({ organizationRef, stored, send, onSent, onLost }: PostFormOptions) {
  const { text = '', attachments } = stored ?? {};
  const { form, submit, uploads } = useRecordFormWithMedia({
    record: stored,
    initialValues: { text },
    validators: {},
    texts: ['text'],
    media: attachments?.media,
    fetchTarget: fetchActivityUploadTarget,
    getFields: (values, media): NewActivity => ({
      ...values,
      organizationRef,
      attachments: { og: attachments?.og, media: media.map(({ key }) => ({ key })) },
    }),
    save: ({ edited, ...edit }) =>
      send({ ...edit, edited: { ...edited, attachments: { ...edited.attachments, og: preview.og } } }),
    onSaved: onSent,
    onLost,
  });
  const preview = useLinkPreviews(form.values.text, text, attachments?.og);

  const setText = (written: string) => {
    // Clearing the restored draft of a new post starts another post, because the first one may already be in the feed.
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
