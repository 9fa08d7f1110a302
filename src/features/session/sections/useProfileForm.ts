import { isPhoneNumberEmptyOrValid } from '@/data/helpers/phoneNumbers';
import { isStringFilled } from '@/data/helpers/validation';
import { useForm } from '@/data/hooks/useForm';
import { usePhotoUpload } from '@/data/hooks/usePhotoUpload';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { User } from '@/data/records/user';
import { useAppDispatch } from '@/data/store/hooks';
import { fetchSettingsUserUpdate } from '@/features/session/api/fetchSettingsUserUpdate';
import { fetchUserProfilePhotoUploadPresignedUrl } from '@/features/session/api/fetchUserProfilePhotoUploadPresignedUrl';
import { useUserLoggedIn } from './useUserLoggedIn';

/** The form of the user's own profile. Nothing but the file of a new photo is sent before `save`. */
export function useProfileForm(openedFor: User, onSaved: () => void) {
  const dispatch = useAppDispatch();
  const userLoggedIn = useUserLoggedIn(openedFor);
  const { name, surname, about, phoneNumber, photoKey, photoUrl } = userLoggedIn;
  const form = useForm({
    values: { name: name ?? '', surname: surname ?? '', about: about ?? '', phoneNumber: phoneNumber ?? '' },
    checks: { name: isStringFilled, phoneNumber: isPhoneNumberEmptyOrValid },
  });
  const photo = usePhotoUpload({
    photo: { key: photoKey, url: photoUrl },
    fetchTarget: (image) => fetchUserProfilePhotoUploadPresignedUrl({ image, userId: userLoggedIn.id }),
    isEmptyAfterFailure: true,
  });
  const { submit, isSubmitting } = useSubmit(
    async () => {
      const user = { ...userLoggedIn, ...form.values, photoKey: await photo.getKey() };
      await dispatch(fetchSettingsUserUpdate({ user }));
    },
    { onSuccess: onSaved },
  );

  return { form, photoArea: photo.area, save: () => form.check() && submit(), isSubmitting };
}

export type ProfileForm = ReturnType<typeof useProfileForm>;
