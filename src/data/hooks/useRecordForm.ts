import { type FormOptions, useForm } from './useForm';
import { type PhotoUploadOptions, usePhotoUpload } from './usePhotoUpload';
import { useSubmit } from './useSubmit';

interface RecordFormOptions<Values extends object, Saved> extends FormOptions<Values>, PhotoUploadOptions {
  /** Sends what the fields hold, and the key of the photo that is shown: null after a deletion. */
  save: (values: Values, photoKey: string | null | undefined) => Promise<Saved>;
  onSaved: (saved: Saved) => void;
}

/**
 * The form of a record that has a photo. The photo is uploaded as soon as it is picked; a save that comes before its
 * end waits, and then takes what was typed meanwhile too, unless something is wrong with it.
 */
export function useRecordForm<Values extends object, Saved>({
  save,
  onSaved,
  ...options
}: RecordFormOptions<Values, Saved>) {
  const form = useForm(options);
  const photo = usePhotoUpload(options);
  const submit = useSubmit(
    async () => {
      const photoKey = await photo.getKey();
      return save(form.getValidValues(), photoKey);
    },
    { onSuccess: onSaved },
  );

  return { form, submit, photoArea: { ...photo.area, isDisabled: submit.isSubmitting } };
}
