import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { getServerTime } from '@/data/api/serverClock';
import { isEquivalent } from '@/data/comparison/equivalence';
import { getFieldKey, type UnsavedField } from '@/data/records/unsavedField';
import { useSelectorUserRef } from '@/data/selectors/user';
import { FIELD_LEFT, FIELD_TYPED, FIELD_UNCHANGED } from '@/data/store/actions/drafts';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';

/**
 * A long text in a field without a save button, such as an address. The text is stored on the device while the user types,
 * and saved after they have left the field, the page or the app: see `MiddlewareUnsavedFields`. The field shows the unsaved
 * text until the server has confirmed it. If the server rejects it, the field shows an error.
 */
export function useAutosavedText<Name extends string>(
  record: UnsavedField['record'],
  fields: { id: string | number } & { [_ in Name]?: string | null },
  name: Name,
  label: string,
) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  const id = String(fields.id);
  const stored = fields[name] ?? '';
  const key = getFieldKey({ userRef, record, id, name });
  const unsaved = useAppSelector(({ draftsReducers }) => draftsReducers.fields.find((field) => field.key === key));
  const value = unsaved ? String(unsaved.value) : stored;
  useEffect(() => () => void dispatch(FIELD_LEFT({})), []);

  const onChange = (text: string) => {
    const { opened = stored, isSent } = unsaved ?? {};
    const field = { key, userRef, record, id, name, label, opened, value: text, isSent, date: getServerTime() };
    // The original text needs no saving, unless the server may have received another one.
    dispatch(text === opened && !isSent ? FIELD_UNCHANGED({ key }) : FIELD_TYPED({ field }));
  };
  return {
    value,
    isValid: !unsaved?.isRefused || isEquivalent(value, stored),
    textError: intl.formatMessage({ defaultMessage: "Couldn't save your text. Edit it to try again." }),
    onChange,
    onBlur: () => void dispatch(FIELD_LEFT({ key })),
  };
}
