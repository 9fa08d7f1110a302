import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { alertError, getAlertErrorOptions } from '@/data/errors/errors';
import { subscribeAppState } from '@/platform/appState';

interface AutosavedValueOptions {
  /** The value in the store, including unsaved changes. */
  savedValue: string | number | null | undefined;
  /** Changes the stored value at once: see `useAutosaveFields`. */
  save: (text: string) => void;
  /** What doesn't pass is not saved. */
  check: (text: string) => boolean;
  /** Says so: under the field, and in an alert when the page is left with it. */
  textError: string;
  /** Takes the focus back to the field. */
  onInvalid?: () => void;
}

/**
 * What is quick to type, such as a number, in a field without a button. It is saved when the field, the page or the app is
 * left; after a failure the field shows what is stored. Long texts take `useAutosavedText`.
 */
export function useAutosavedValue({ savedValue, save, check, textError, onInvalid }: AutosavedValueOptions) {
  const intl = useIntl();
  const navigation = useContext(NavigationContext);
  const shown = String(savedValue ?? '');
  const [typed = shown, setTyped] = useState<string>();
  const [isValid, setIsValid] = useState(true);

  /** Answers whether there is nothing wrong with what was typed. */
  const leave = (): boolean => {
    if (typed === shown) return true;
    if (!check(typed)) return false;
    setTyped(undefined);
    save(typed);
    return true;
  };

  const leaveApp = useEffectEvent(leave);
  const leavePage = useEffectEvent(() => {
    // A field that a switch has taken away, on a page that stays, has nothing wrong any more.
    if (!leave() && !navigation?.isFocused()) alertError({ ...getAlertErrorOptions(undefined, intl), text: textError });
  });
  useEffect(() => subscribeAppState((appState) => appState !== 'background' || leaveApp()), []);
  useEffect(() => () => leavePage(), []);

  return {
    value: typed,
    isValid,
    textError,
    onChange: (text: string) => {
      setTyped(text);
      setIsValid(true);
    },
    onBlur: () => {
      const isSaved = leave();
      setIsValid(isSaved);
      if (!isSaved) onInvalid?.();
    },
  };
}
