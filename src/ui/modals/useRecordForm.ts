import { useState } from 'react';
import { type ApiError, isAnswerLost } from '@/data/api/apiError';
import { EXCEPTION_CHANGED_MEANWHILE } from '@/data/api/exceptions';
import { type Edit, getJoinedTexts, getUnsavedTexts } from '@/data/api/storeChange';
import { isDeepEqual } from '@/data/helpers/deepEqual';
import { getDraft, useDraft, useFormId } from '@/data/hooks/useDraft';
import { type FormOptions, useForm } from '@/data/hooks/useForm';
import { type MediaUploadsOptions, useMediaUploads } from '@/data/hooks/useMediaUploads';
import { type Photo, type PhotoUploadOptions, usePhotoUpload } from '@/data/hooks/usePhotoUpload';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Media } from '@/data/records/media';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';

interface RecordFormOptions<Values extends object, Fields extends object, Uploaded, Saved> extends FormOptions<Values> {
  /**
   * What the form makes of the record. Values may be older than the form, where it has come back: what the record has to
   * be for them is one of them.
   */
  getFields: (values: Values, uploaded: Uploaded) => Fields;
  /** What the record says, where the form opens with something else. */
  opened?: Partial<Fields>;
  /** The `values` that the clock proposes, such as when something new begins: it does so anew, unless others were chosen. */
  proposed?: Partial<Values>;
  /** What is uploaded while the form is filled in: as it was, as it is by now, and once all has arrived. */
  uploads?: Uploads<Uploaded> & { getLatest: () => Promise<Uploaded> };
  /** Sends a new record, or the edit by a call made with `storeChange`. */
  save: (edit: Edit<Fields> & { edited: Fields }) => Promise<Saved>;
  /** Closes the form if it isn't there. */
  onSaved?: (saved: Saved) => void;
}

interface Uploads<Uploaded> {
  stored: Uploaded;
  arrived: Uploaded;
}

interface FormDraft<Values, Fields, Uploaded> extends Partial<Uploads<Uploaded>> {
  /** `opened`, as it was then. */
  record?: Partial<Fields>;
  initial: Partial<Values>;
  values: Partial<Values>;
  sent: Fields[];
}

/**
 * The form of a record that others may change at the same time. It only says what was edited: `storeChange` decides what
 * becomes of that. Where it is about something else by then, the form closes, and has the texts of its writer when it
 * opens again; a text that somebody else has changed as well comes back with both versions, to be looked at and saved
 * again.
 *
 * A save that comes before the end of an upload waits, and then takes what was typed meanwhile too, unless something is
 * wrong with it.
 *
 * Whoever didn't close it finds it again as it was: it goes on as if it had stayed open.
 */
export function useRecordForm<Values extends object, Fields extends object, Saved, Uploaded = undefined>({
  getFields,
  opened,
  proposed,
  uploads,
  save,
  onSaved,
  ...options
}: RecordFormOptions<Values, Fields, Uploaded, Saved>) {
  const close = useCloseScreen();
  const id = useFormId();
  const [kept] = useState(() => getDraft<FormDraft<Values, Fields, Uploaded>>(id));
  const [record] = useState(kept?.record ?? opened);
  const [current] = useState(() => (kept && isUntouched(kept, proposed) ? proposed : undefined));
  /** What the fields held at first, and what others have written since that they hold as well. */
  const [initial, setInitial] = useState({ ...options.values, ...kept?.initial, ...current });
  const form = useForm({ ...options, values: { ...options.values, ...kept?.values, ...current } });
  /** What may have arrived though nobody has heard so. */
  const [sent, setSent] = useState(kept?.sent ?? []);
  const opening = { record, initial, stored: uploads?.stored };
  const written = { ...opening, values: form.values, sent, arrived: uploads?.arrived };
  const draft = useDraft<FormDraft<Values, Fields, Uploaded>>(
    id,
    { ...opening, values: initial, sent: [], arrived: uploads?.stored },
    written,
  );

  const submit = useSubmit(
    async () => {
      const uploaded = (await uploads?.getLatest()) as Uploaded;
      const edited = getFields(form.getValidValues(), uploaded);
      const found = record ?? getFields(initial, uploads?.stored as Uploaded);
      const sending = [...sent, edited];
      setSent(sending);
      // The app may end before an answer comes.
      draft.keep({ ...written, values: form.getValues(), sent: sending });
      try {
        return await draft.send(() => save({ opened: found, edited, sent }));
      } catch (failure) {
        const error = failure as ApiError;
        const texts = getJoinedTexts<Fields>(error);
        if (texts) {
          setInitial({ ...initial, ...texts.opened });
          form.change(texts.edited as object as Partial<Values>);
        }
        // Of a record that is gone the form stays: what somebody wrote is nowhere else.
        if (error.type === EXCEPTION_CHANGED_MEANWHILE) {
          close();
          const unsaved = getUnsavedTexts<Values>(error);
          draft.keep(unsaved && { initial: unsaved.opened, values: unsaved.edited });
        } else if (!isAnswerLost(error)) setSent(sent);
        throw error;
      }
    },
    { onSuccess: onSaved ?? close },
  );

  return { form, submit };
}

/** Whether nobody has chosen these values. What may have arrived is sent again as it was. */
const isUntouched = <Values extends object>(
  { initial, values, sent = [] }: Partial<FormDraft<Values, unknown, unknown>>,
  proposed: Partial<Values> = {},
) =>
  sent.length === 0 &&
  (Object.keys(proposed) as (keyof Values)[]).every((name) => isDeepEqual(initial?.[name], values?.[name]));

/** What a form begins with: its record's, or what had arrived when it closed on its writer, and the record's of then. */
function useUploads<Uploaded>(stored: Uploaded): Uploads<Uploaded> {
  const id = useFormId();
  const [uploads] = useState(() => {
    const kept = getDraft<Partial<Uploads<Uploaded>>>(id);
    return kept?.stored && kept.arrived ? { stored: kept.stored, arrived: kept.arrived } : { stored, arrived: stored };
  });
  return uploads;
}

type UploadingFormOptions<Values extends object, Fields extends object, Uploaded, Saved> = Omit<
  RecordFormOptions<Values, Fields, Uploaded, Saved>,
  'uploads'
>;

/** The same for a record that has pictures and videos, which come beside the values. */
export function useRecordFormWithMedia<Values extends object, Fields extends object, Saved>({
  media = [],
  fetchTarget,
  isNewestFirst,
  ...options
}: UploadingFormOptions<Values, Fields, Media[], Saved> & MediaUploadsOptions) {
  const { stored, arrived } = useUploads(media);
  const uploads = useMediaUploads({ media: arrived, fetchTarget, isNewestFirst });
  const { form, submit } = useRecordForm({
    ...options,
    uploads: { stored, arrived: uploads.arrived, getLatest: uploads.getMedia },
  });
  return { form, submit, uploads };
}

/** The same for a record that has a photo, whose key comes beside the values: null after a deletion. */
export function useRecordFormWithPhoto<Values extends object, Fields extends object, Saved>({
  photo = {},
  fetchTarget,
  getFields,
  ...options
}: UploadingFormOptions<Values, Fields, Photo['key'], Saved> & PhotoUploadOptions) {
  const { stored, arrived } = useUploads(photo);
  const upload = usePhotoUpload({ photo: arrived, fetchTarget });
  const { form, submit } = useRecordForm({
    ...options,
    getFields: (values, { key }: Photo) => getFields(values, key ?? (stored.key ? null : undefined)),
    uploads: { stored, arrived: upload.arrived, getLatest: async () => ({ key: await upload.getKey() }) },
  });
  return { form, submit, photoArea: { ...upload.area, isDisabled: submit.isSubmitting } };
}
