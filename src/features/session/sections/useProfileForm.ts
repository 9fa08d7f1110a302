import { changeUser } from '@/data/calls/changeUser';
import { createUserUploadTargetCall } from '@/data/calls/uploadTargets';
import { getEdits } from '@/data/helpers/edits';
import { isPhoneNumberEmptyOrValid } from '@/data/helpers/phoneNumbers';
import { isStringFilled } from '@/data/helpers/validation';
import { useRecordForm } from '@/data/hooks/useRecordForm';
import type { User } from '@/data/records/user';
import { useAppDispatch } from '@/data/store/hooks';
import { useUserLoggedIn } from './useUserLoggedIn';

/** The form of the user's own profile. Nothing but the file of a new photo is sent before it is submitted. */
export function useProfileForm(openedFor: User, onSaved: () => void) {
  const dispatch = useAppDispatch();
  const userLoggedIn = useUserLoggedIn(openedFor);
  const { name, surname, about, phoneNumber, photoKey, photoUrl } = userLoggedIn;
  const initial = { name: name ?? '', surname: surname ?? '', about: about ?? '', phoneNumber: phoneNumber ?? '' };
  return useRecordForm({
    values: initial,
    checks: { name: isStringFilled, phoneNumber: isPhoneNumberEmptyOrValid },
    photo: { key: photoKey, url: photoUrl },
    fetchTarget: createUserUploadTargetCall(userLoggedIn.id),
    save: (values, key) => {
      const changes = getEdits({ ...values, photoKey: key }, { ...initial, photoKey });
      return dispatch(changeUser({ changes }));
    },
    onSaved,
  });
}

export type ProfileForm = ReturnType<typeof useProfileForm>;
