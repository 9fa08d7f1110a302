import { editUser } from '@/data/calls/editUser';
import { createUserUploadTargetFetcher } from '@/data/calls/uploadTargets';
import { isStringFilled } from '@/data/forms/validation';
import type { User } from '@/data/records/user';
import { useAppDispatch } from '@/data/store/hooks';
import { isPhoneNumberEmptyOrValid } from '@/data/texts/phoneNumbers';
import { useRecordFormWithPhoto } from '@/ui/modals/useRecordForm';
import { useUserLoggedIn } from './useUserLoggedIn';

/** Form for the signed-in user's profile. Before it is submitted, only the file of a new photo is uploaded. */
export function useProfileForm(openedFor: User, onSaved: () => void) {
  const dispatch = useAppDispatch();
  const userLoggedIn = useUserLoggedIn(openedFor);
  const { name, surname, about, phoneNumber, photoKey, photoUrl } = userLoggedIn;
  return useRecordFormWithPhoto({
    record: userLoggedIn,
    initialValues: { name: name ?? '', surname: surname ?? '', about: about ?? '', phoneNumber: phoneNumber ?? '' },
    validators: { name: isStringFilled, phoneNumber: isPhoneNumberEmptyOrValid },
    texts: ['about'],
    photo: { key: photoKey, url: photoUrl },
    fetchTarget: createUserUploadTargetFetcher(userLoggedIn.id),
    getFields: (values, key) => ({ ...values, photoKey: key }),
    save: (edit) => dispatch(editUser(edit)),
    onSaved,
  });
}

export type ProfileForm = ReturnType<typeof useProfileForm>;
