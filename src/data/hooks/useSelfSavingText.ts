import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { getServerTime } from '@/data/api/serverClock';
import { isSame } from '@/data/helpers/sameness';
import type { UnsavedText } from '@/data/records/unsavedText';
import { useSelectorUserRef } from '@/data/selectors/user';
import { TEXT_LEFT, TEXT_SAVED, TEXT_TYPED } from '@/data/store/actions/drafts';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';

/**
 * A text that people write at length into a field without a button, such as an address. What they type is kept on the
 * device, and saved from there once they have left the field, the page or the app: see `MiddlewareTexts`. Until the server
 * has it, it shows in the place of what the record says. Where the server refuses it, the field says so until the record has
 * the same.
 */
export function useSelfSavingText<Name extends string>(
  record: UnsavedText['record'],
  fields: { id: string | number } & { [_ in Name]?: string | null },
  name: Name,
) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  const id = String(fields.id);
  const key = `${userRef} ${record} ${id} ${name}`;
  const unsaved = useAppSelector(({ draftsReducers }) => draftsReducers.texts.find((text) => text.key === key));
  const stored = fields[name] ?? '';
  useEffect(() => () => void dispatch(TEXT_LEFT({})), []);

  const onChange = (text: string) => {
    const { opened = stored, isSent } = unsaved ?? {};
    const typed = { key, userRef, record, id, name, opened, text, isSent, date: getServerTime() };
    // Who types back what was there has changed nothing, unless something else may have arrived.
    dispatch(text === opened && !isSent ? TEXT_SAVED({ key }) : TEXT_TYPED({ text: typed }));
  };
  return {
    value: unsaved?.text ?? stored,
    isValid: !unsaved?.isRefused || isSame(unsaved.text, stored),
    textError: intl.formatMessage({ defaultMessage: "Couldn't save your text. Edit it to try again." }),
    onChange,
    onBlur: () => void dispatch(TEXT_LEFT({ key })),
  };
}
