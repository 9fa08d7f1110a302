import { getServerTime } from '@/data/api/serverClock';
import { getFieldKey, type UnsavedField } from '@/data/records/unsavedField';
import { useSelectorUserRef } from '@/data/selectors/user';
import { FIELDS_CHANGED } from '@/data/store/actions/drafts';
import { useAppDispatch } from '@/data/store/hooks';

/**
 * Returns a function that changes fields of a record without a save button, such as switches and selects. New values
 * are shown immediately, and stored on the device until the server has confirmed them. They are rolled back if the
 * server rejects them, with an alert that has the `label` as its title: see `MiddlewareUnsavedFields`. `seen` contains
 * the values shown to the user that the change depends on.
 */
export function useAutosaveFields<Fields extends object>(
  record: UnsavedField['record'],
  id: string,
  label: string,
  seen?: object,
) {
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  return (changes: Partial<Fields>) => {
    const fields = Object.entries(changes).map(([name, value]) => ({
      key: getFieldKey({ userRef, record, id, name }),
      ...{ userRef, record, id, name, label, value, seen },
      date: getServerTime(),
    }));
    dispatch(FIELDS_CHANGED({ fields }));
  };
}
