import { useState } from 'react';
import type { ApiError } from '@/data/api/apiError';
import { type Edit, getTextConflict } from '@/data/api/createEditThunk';
import { EXCEPTION_CHANGED_MEANWHILE, EXCEPTION_CREATED_BEFORE } from '@/data/api/exceptions';
import { captureSession } from '@/data/api/session';
import { SilentError } from '@/data/api/silentError';
import { getUnconfirmedRequestsByDraft, removeUnconfirmedRequests } from '@/data/api/unconfirmedRequests';
import { isEquivalent } from '@/data/comparison/equivalence';
import { getChangedFields, pickFields } from '@/data/forms/edits';
import { useDraftAutosave, useInitialDraft } from '@/data/hooks/useDraftAutosave';
import { type FormOptions, useForm } from '@/data/hooks/useForm';
import { useIsMounted } from '@/data/hooks/useIsMounted';
import { type MediaUploadsOptions, useMediaUploads } from '@/data/hooks/useMediaUploads';
import { type PhotoUploadOptions, usePhotoUpload } from '@/data/hooks/usePhotoUpload';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Media } from '@/data/records/media';
import { removeImages } from '@/data/texts/markdown/images';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { trackEdit } from './EditInFlightGate';

/** An edit with the values of all fields, including unchanged ones. */
export type RecordEdit<Fields> = Edit<Fields> & { edited: Fields };

interface RecordFormOptions<Values extends object, Fields extends object, Uploaded, Saved> extends FormOptions<Values> {
  /**
   * The stored record, or undefined to create one. Defaults that the form shows for its empty fields are saved, too, so
   * they must have the same effect as the missing values.
   */
  record: { [_ in keyof NoInfer<Fields>]?: unknown } | undefined;
  getFields: (values: Values, uploaded: Uploaded) => Fields;
  /**
   * Names of long texts, such as a description. Their unsaved changes are restored when the form opens again, unless
   * the user has closed it with its close button. Other values start as in the record, because nobody would notice a
   * restored price or permission that was never saved.
   */
  texts?: readonly (keyof Values & string)[];
  /**
   * Files that are uploaded while the form is open: those of the record, and the latest ones once all uploads have
   * finished.
   */
  uploads?: { stored: Uploaded; getLatest: () => Promise<Uploaded>; pendingUrls?: string[] };
  /**
   * Creates a record, or saves the edit with a call from `createEditThunk`. Returns the response, where `EditInFlightGate`
   * finds the saved record.
   */
  save: (edit: RecordEdit<Fields>) => Promise<Saved & object>;
  /** Called after saving. By default, the form closes. */
  onSaved?: (saved: Saved) => void;
  /** Called if saving fails after the form has closed. */
  onLost?: () => void;
}

/** The edited texts, with their values when the form was opened. */
interface TextDraft<Values> {
  opened: Partial<Values>;
  edited: Partial<Values>;
}

/**
 * Form for a record that other users may edit at the same time. Submits only the edited fields, which `createEditThunk`
 * merges into the latest version. If they no longer fit the record, the form closes, and restores the user's `texts`
 * when it opens again. If another user has changed the same text, the form shows both versions for the user to check
 * and save.
 *
 * Saving waits for unfinished uploads, and continues after the form has closed. If the user edits the record again
 * before that has finished, the form waits: see `EditInFlightGate`.
 */
export function useRecordForm<Values extends object, Fields extends object, Saved, Uploaded = undefined>({
  record,
  getFields,
  texts,
  uploads,
  save,
  onSaved,
  onLost,
  ...options
}: RecordFormOptions<Values, Fields, Uploaded, Saved>) {
  const close = useCloseScreen();
  const isMounted = useIsMounted();
  const { draft, content, isUnconfirmed, isSent } = useInitialDraft<TextDraft<Values>>();
  const [stored] = useState(record);
  const isNew = !stored;
  const [storedUploads] = useState(uploads?.stored);
  const [kept, setKept] = useState(() => getUnsavedTexts(content, options.initialValues));
  /** Values when the form was opened, including other users' changes that were merged into the form since. */
  const [initial, setInitial] = useState({ ...options.initialValues, ...kept?.opened });
  const form = useForm({ ...options, initialValues: { ...options.initialValues, ...kept?.edited } });
  /**
   * Replaces the restored texts with those of the record. Also forgets their unconfirmed requests, so that the next
   * save counts as a new one.
   */
  const discard = () => {
    removeUnconfirmedRequests(getUnconfirmedRequestsByDraft(draft.key));
    const current = pickFields(options.initialValues, (name) => name in (kept?.edited ?? {}));
    setInitial({ ...initial, ...current });
    form.setValues(current);
    setKept(undefined);
  };
  // Leave out pictures that are still uploading, because they are lost if the form closes without saving.
  const written = Object.fromEntries(
    (texts ?? []).map((name) => [name, removeImages(String(form.values[name]), uploads?.pendingUrls ?? [])]),
  ) as Partial<Values>;
  const sendDraft = useDraftAutosave(draft, getUnsavedTexts({ opened: initial, edited: written }, initial));

  const submit = useSubmit(
    async () => {
      const opened = getFields(initial, storedUploads as Uploaded);
      const session = captureSession();
      const send = async () => {
        const uploaded = (await uploads?.getLatest()) as Uploaded;
        if (session.hasEnded()) throw new SilentError();
        // Finished uploads add the URLs of their pictures to the texts.
        const edited = getFields(form.getValues(), uploaded);
        return save({ record: stored, opened, edited, draft: draft.key }).catch((error: ApiError) => {
          // If the user has only sent the draft again, the server has everything already.
          const isResent =
            isSent && isEquivalent(edited, getFields({ ...initial, ...kept?.edited }, storedUploads as Uploaded));
          // If the record is gone, the form stays open, because its texts exist nowhere else.
          if (error.type === EXCEPTION_CHANGED_MEANWHILE || (error.type === EXCEPTION_CREATED_BEFORE && isResent))
            close();
          throw error;
        });
      };
      try {
        const saving = sendDraft(send);
        if (!isNew) trackEdit(draft.form, saving);
        return await saving;
      } catch (error) {
        const joined = getTextConflict<Fields>(error);
        if (joined) {
          setInitial({ ...initial, ...joined.opened });
          form.setValues(joined.edited as object as Partial<Values>);
        }
        // A `SilentError` means that the user has signed out or switched to another account.
        if (!isMounted.current && !(error instanceof SilentError)) onLost?.();
        throw error;
      }
    },
    { onSuccess: onSaved ?? close },
  );
  const restoredDraft = kept && { isUnconfirmed, onDiscard: discard };
  return { form: { ...form, isNew, restoredDraft }, submit };
}

/**
 * Returns the texts of a draft that differ from the current values, or undefined if the record already contains all of
 * them.
 */
function getUnsavedTexts<Values extends object>({ opened, edited }: Partial<TextDraft<Values>> = {}, values: Values) {
  const unsaved = getChangedFields(edited ?? {}, values);
  if (Object.keys(unsaved).length === 0) return undefined;
  return { opened: pickFields(opened ?? {}, (name) => name in unsaved), edited: unsaved };
}

type RecordFormWithUploadOptions<Values extends object, Fields extends object, Uploaded, Saved> = Omit<
  RecordFormOptions<Values, Fields, Uploaded, Saved>,
  'uploads'
>;

/** Like `useRecordForm`, for records with photos and videos. */
export function useRecordFormWithMedia<Values extends object, Fields extends object, Saved>({
  media = [],
  fetchTarget,
  isNewestFirst,
  ...options
}: RecordFormWithUploadOptions<Values, Fields, Media[], Saved> & MediaUploadsOptions) {
  const uploads = useMediaUploads({ media, fetchTarget, isNewestFirst });
  const { form, submit } = useRecordForm({
    ...options,
    uploads: { stored: media, getLatest: uploads.getMedia, pendingUrls: uploads.pendingUrls },
  });
  return { form, submit, uploads };
}

/** Like `useRecordForm`, for records with a photo. Its key is null after the photo was deleted. */
export function useRecordFormWithPhoto<Values extends object, Fields extends object, Saved>({
  photo,
  fetchTarget,
  ...options
}: RecordFormWithUploadOptions<Values, Fields, string | null | undefined, Saved> & PhotoUploadOptions) {
  const upload = usePhotoUpload({ photo, fetchTarget });
  const { form, submit } = useRecordForm({ ...options, uploads: { stored: photo?.key, getLatest: upload.getKey } });
  return { form, submit, photoArea: upload.uploadProps };
}
