import { useState } from 'react';
import type { ApiError } from '@/data/api/apiError';
import { type Edit, getMergedTexts } from '@/data/api/createEditThunk';
import { EXCEPTION_CHANGED_MEANWHILE, EXCEPTION_CREATED_BEFORE } from '@/data/api/exceptions';
import { rememberSignedInUser } from '@/data/api/session';
import { SilentError } from '@/data/api/silentError';
import { getUnconfirmedByDraft, removeUnconfirmedRequests } from '@/data/api/unconfirmedRequests';
import { isEquivalent } from '@/data/comparison/equivalence';
import { getChangedFields, pickFields } from '@/data/forms/edits';
import { useDraftAutosave, useStoredDraft } from '@/data/hooks/useDraftAutosave';
import { type FormOptions, useForm } from '@/data/hooks/useForm';
import { useIsMounted } from '@/data/hooks/useIsMounted';
import { type MediaUploadsOptions, useMediaUploads } from '@/data/hooks/useMediaUploads';
import { type PhotoUploadOptions, usePhotoUpload } from '@/data/hooks/usePhotoUpload';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Media } from '@/data/records/media';
import { removeImages } from '@/data/texts/markdown/pictures';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';

/** What somebody makes of a record, and the draft in which they have written it. */
export type RecordEdit<Fields> = Edit<Fields> & { edited: Fields };

interface RecordFormOptions<Values extends object, Fields extends object, Uploaded, Saved> extends FormOptions<Values> {
  getFields: (values: Values, uploaded: Uploaded) => Fields;
  /** What the record says of the fields with which the form opens otherwise. */
  opened?: Partial<Fields>;
  /**
   * What people write at length, such as a description: that is there again for whoever didn't close the form. The other
   * values begin as the record is. Nobody would notice a price or a right that was never saved.
   */
  texts?: readonly (keyof Values & string)[];
  /** What is uploaded while the form is filled in: as it was, and once all has arrived. */
  uploads?: { stored: Uploaded; getLatest: () => Promise<Uploaded>; emptyUrls?: string[] };
  /** Sends a new record, or the edit by a call made with `createEditThunk`. */
  save: (edit: RecordEdit<Fields>) => Promise<Saved>;
  /** Closes the form if it isn't there. */
  onSaved?: (saved: Saved) => void;
  /** Hears that it could not be sent, though the form has closed. */
  onLost?: () => void;
}

/** The texts that were changed: as their writer found them, and as they are now. */
interface TextDraft<Values> {
  opened: Partial<Values>;
  edited: Partial<Values>;
}

/**
 * The form of a record that others may change at the same time. It only says what was edited: `createEditThunk` decides what
 * becomes of that. Where it is about something else by then, the form closes, and has the `texts` of its writer when it
 * opens again; a text that somebody else has changed as well comes back with both versions, to be looked at and saved
 * again.
 *
 * Saving waits for unfinished uploads, and goes on after the form has closed.
 */
export function useRecordForm<Values extends object, Fields extends object, Saved, Uploaded = undefined>({
  getFields,
  opened,
  texts,
  uploads,
  save,
  onSaved,
  onLost,
  ...options
}: RecordFormOptions<Values, Fields, Uploaded, Saved>) {
  const close = useCloseScreen();
  const isMounted = useIsMounted();
  const { draft, content, isUnconfirmed, isSent } = useStoredDraft<TextDraft<Values>>();
  const [record] = useState(opened);
  const [stored] = useState(uploads?.stored);
  const [kept, setKept] = useState(() => getUnsavedTexts(content, options.initialValues));
  /** What the fields held at first, and what others have written since that they hold as well. */
  const [initial, setInitial] = useState({ ...options.initialValues, ...kept?.opened });
  const form = useForm({ ...options, initialValues: { ...options.initialValues, ...kept?.edited } });
  /** What the record says takes the place of the texts that have come back. Whatever is sent from now on is something else. */
  const discard = () => {
    removeUnconfirmedRequests(getUnconfirmedByDraft(draft.key));
    const current = pickFields(options.initialValues, (name) => name in (kept?.edited ?? {}));
    setInitial({ ...initial, ...current });
    form.setValues(current);
    setKept(undefined);
  };
  // Without a save, pictures that are still uploading when the form closes are lost.
  const written = Object.fromEntries(
    (texts ?? []).map((name) => [name, removeImages(String(form.values[name]), uploads?.emptyUrls ?? [])]),
  ) as Partial<Values>;
  const sendDraft = useDraftAutosave(draft, getUnsavedTexts({ opened: initial, edited: written }, initial));

  const submit = useSubmit(
    async () => {
      const found = { ...getFields(initial, stored as Uploaded), ...record };
      const session = rememberSignedInUser();
      const send = async () => {
        const uploaded = (await uploads?.getLatest()) as Uploaded;
        if (session.isAskerGone()) throw new SilentError();
        // Uploading adds the URLs of pictures to the texts.
        const edited = getFields(form.getValues(), uploaded);
        return save({ opened: found, edited, draft: draft.key }).catch((error: ApiError) => {
          // Nothing gets lost if the user has only sent the draft again.
          const isResent =
            isSent && isEquivalent(edited, getFields({ ...initial, ...kept?.edited }, stored as Uploaded));
          // If the record is gone, the form stays open, because its texts exist nowhere else.
          if (error.type === EXCEPTION_CHANGED_MEANWHILE || (error.type === EXCEPTION_CREATED_BEFORE && isResent))
            close();
          throw error;
        });
      };
      try {
        return await sendDraft(send);
      } catch (error) {
        const joined = getMergedTexts<Fields>(error);
        if (joined) {
          setInitial({ ...initial, ...joined.opened });
          form.setValues(joined.edited as object as Partial<Values>);
        }
        // Who signs out, or lets somebody else sign in, takes it along.
        if (!isMounted.current && !(error instanceof SilentError)) onLost?.();
        throw error;
      }
    },
    { onSuccess: onSaved ?? close },
  );
  const restoredDraft = kept && { isUnconfirmed, onDiscard: discard };
  return { form: { ...form, restoredDraft }, submit };
}

/** What differs from the values: the record may say by now what somebody has written. */
function getUnsavedTexts<Values extends object>({ opened, edited }: Partial<TextDraft<Values>> = {}, values: Values) {
  const unsaved = getChangedFields(edited ?? {}, values);
  if (Object.keys(unsaved).length === 0) return undefined;
  return { opened: pickFields(opened ?? {}, (name) => name in unsaved), edited: unsaved };
}

type RecordFormWithUploadOptions<Values extends object, Fields extends object, Uploaded, Saved> = Omit<
  RecordFormOptions<Values, Fields, Uploaded, Saved>,
  'uploads'
>;

/** The same for a record that has pictures and videos, which come beside the values. */
export function useRecordFormWithMedia<Values extends object, Fields extends object, Saved>({
  media = [],
  fetchTarget,
  isNewestFirst,
  ...options
}: RecordFormWithUploadOptions<Values, Fields, Media[], Saved> & MediaUploadsOptions) {
  const uploads = useMediaUploads({ media, fetchTarget, isNewestFirst });
  const { form, submit } = useRecordForm({
    ...options,
    uploads: { stored: media, getLatest: uploads.getMedia, emptyUrls: uploads.emptyUrls },
  });
  return { form, submit, uploads };
}

/** The same for a record that has a photo, whose key comes beside the values: null after a deletion. */
export function useRecordFormWithPhoto<Values extends object, Fields extends object, Saved>({
  photo,
  fetchTarget,
  ...options
}: RecordFormWithUploadOptions<Values, Fields, string | null | undefined, Saved> & PhotoUploadOptions) {
  const upload = usePhotoUpload({ photo, fetchTarget });
  const { form, submit } = useRecordForm({ ...options, uploads: { stored: photo?.key, getLatest: upload.getKey } });
  return { form, submit, photoArea: upload.area };
}
