import { useRef, useState } from 'react';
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

/** An edit with the values of all fields, including unchanged ones. */
export type RecordEdit<Fields> = Edit<Fields> & { edited: Fields };

interface RecordFormOptions<Values extends object, Fields extends object, Uploaded, Saved> extends FormOptions<Values> {
  getFields: (values: Values, uploaded: Uploaded) => Fields;
  /** Whether the form creates a record. */
  isNew?: boolean;
  /** Values of the record, for fields that have another initial value in the form. */
  opened?: Partial<Fields>;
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
  /** Creates a record, or saves the edit with a call from `createEditThunk`. */
  save: (edit: RecordEdit<Fields>) => Promise<Saved>;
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

/** An edit that is being saved. */
interface EditInFlight<Values> {
  /** Key of the first draft that contains the edit. */
  draftKey: string;
  getValues: () => Values;
  /** Resolves after saving: to the former values of the record if that has failed, otherwise to an empty object. */
  rollback: Promise<Partial<Values>>;
}

/** Edits in flight by form. If the user opens the form again in the meantime, it starts with the values being saved. */
const editsInFlight = new Map<string, EditInFlight<object>>();

function trackEdit(form: string, edit: EditInFlight<object>) {
  editsInFlight.set(form, edit);
  edit.rollback.then(() => editsInFlight.get(form) === edit && editsInFlight.delete(form));
}

/**
 * Form for a record that other users may edit at the same time. Submits only the edited fields, which `createEditThunk`
 * merges into the latest version. If they no longer fit the record, the form closes, and restores the user's `texts`
 * when it opens again. If another user has changed the same text, the form shows both versions for the user to check
 * and save.
 *
 * Saving waits for unfinished uploads, and continues after the form has closed. If the user edits the record again
 * before that has finished, the form starts with the values being saved.
 */
export function useRecordForm<Values extends object, Fields extends object, Saved, Uploaded = undefined>({
  getFields,
  isNew = false,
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
  const { draft, content, isUnconfirmed, isSent } = useInitialDraft<TextDraft<Values>>();
  const formKey = `${draft.userRef} ${draft.form}`;
  const [earlier] = useState(() => editsInFlight.get(formKey) as EditInFlight<Values> | undefined);
  const earlierRollback = useRef(earlier?.rollback);
  const draftKey = earlier?.draftKey ?? draft.key;
  const [initialValues] = useState(() => ({ ...options.initialValues, ...earlier?.getValues() }));
  const [record] = useState(opened);
  const [stored] = useState(uploads?.stored);
  const [kept, setKept] = useState(() => (earlier ? undefined : getUnsavedTexts(content, initialValues)));
  /** Values when the form was opened, including other users' changes that were merged into the form since. */
  const [initial, setInitial] = useState({ ...initialValues, ...kept?.opened });
  const form = useForm({ ...options, initialValues: { ...initialValues, ...kept?.edited } });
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
      const session = captureSession();
      const seen = Promise.resolve(earlierRollback.current).then((former) => ({ ...initial, ...former }));
      const send = async () => {
        const uploaded = (await uploads?.getLatest()) as Uploaded;
        const found = { ...getFields(await seen, stored as Uploaded), ...record };
        if (session.hasEnded()) throw new SilentError();
        // Finished uploads add the URLs of their pictures to the texts.
        const edited = getFields(form.getValues(), uploaded);
        return save({ opened: found, edited, draft: draftKey }).catch((error: ApiError) => {
          // If the user has only sent the draft again, the server has everything already.
          const isResent =
            isSent && isEquivalent(edited, getFields({ ...initial, ...kept?.edited }, stored as Uploaded));
          // If the record is gone, the form stays open, because its texts exist nowhere else.
          if (error.type === EXCEPTION_CHANGED_MEANWHILE || (error.type === EXCEPTION_CREATED_BEFORE && isResent))
            close();
          throw error;
        });
      };
      const sending = sendDraft(send);
      const rollback = sending.then(() => ({})).catch(() => seen);
      if (!isNew) trackEdit(formKey, { draftKey, getValues: form.getValues, rollback });
      try {
        return await sending;
      } catch (error) {
        const joined = getTextConflict<Fields>(error);
        if (joined) {
          setInitial({ ...(await seen), ...joined.opened });
          earlierRollback.current = undefined;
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
