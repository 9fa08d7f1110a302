import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { alertError, getAlertErrorOptions } from '@/data/helpers/errors';
import { useSerialSave } from './useSerialSave';

interface SelfSavingFieldOptions {
  /** The text as the store holds it. */
  stored: string;
  save: (text: string) => Promise<unknown>;
  /** A text that doesn't pass is not saved. */
  check?: (text: string) => boolean;
  /** Says so: under the field, and in an alert when the page is left with such a text. */
  textError?: string;
  /** Takes the focus back to the field. */
  onInvalid?: () => void;
  /** For values that are quick to type: after a refusal the field shows what is stored, and nothing is sent again. */
  isResetByFailure?: boolean;
}

/**
 * A text that is saved when its field or the page is left, if it has changed. The field shows what is stored until
 * somebody types, and again once that is saved; what could not be saved stays, and is sent again the next time.
 */
export function useSelfSavingField({
  stored,
  save,
  check,
  textError,
  onInvalid,
  isResetByFailure = false,
}: SelfSavingFieldOptions) {
  const intl = useIntl();
  const navigation = useContext(NavigationContext);
  const [typed, setTyped] = useState<string>();
  const [isValid, setIsValid] = useState(true);
  /** What is on its way to the server. */
  const sent = useRef<string>(undefined);

  const send = useSerialSave((text: string) => {
    const showStored = () => setTyped((current) => (current === text ? undefined : current));
    return save(text)
      .then(showStored, (error) => {
        if (isResetByFailure) showStored();
        throw error;
      })
      .finally(() => {
        if (sent.current === text) sent.current = undefined;
      });
  });

  /** Answers whether there is nothing wrong with what was typed. */
  const saveTyped = (): boolean => {
    if (typed === undefined || typed === (sent.current ?? stored)) return true;
    if (check && !check(typed)) return false;
    sent.current = typed;
    send(typed);
    return true;
  };

  const leavePage = () => {
    const isSaved = saveTyped();
    // A field that a switch has taken away, on a page that stays, has nothing wrong any more.
    if (isSaved || !textError || navigation?.isFocused()) return;
    alertError({ ...getAlertErrorOptions(undefined, intl), text: textError });
  };
  const latestLeavePage = useRef(leavePage);
  useEffect(() => {
    latestLeavePage.current = leavePage;
  });
  useEffect(() => () => latestLeavePage.current(), []);

  return {
    value: typed ?? stored,
    isValid,
    textError,
    onChange: (text: string) => {
      // Who types back what is stored has changed nothing.
      setTyped(text === stored && sent.current === undefined ? undefined : text);
      setIsValid(true);
    },
    onBlur: () => {
      const isSaved = saveTyped();
      setIsValid(isSaved);
      if (!isSaved) onInvalid?.();
    },
  };
}
