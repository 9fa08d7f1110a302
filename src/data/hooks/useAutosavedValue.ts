import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { alertError, getAlertErrorOptions } from '@/data/errors/errors';
import { subscribeToAppState } from '@/platform/appState';

interface AutosavedValueOptions {
  /** The value in the store, including unsaved changes. */
  savedValue: string | number | null | undefined;
  /** Changes the stored value at once: see `useAutosaveFields`. */
  save: (text: string) => void;
  /** Returns whether a value is valid. Invalid values aren't saved. */
  check: (text: string) => boolean;
  /** Error text for an invalid value, under the field, and in an alert if the user leaves the page. */
  textError: string;
  /** Called when the user leaves the field with an invalid value, to focus it again. */
  onInvalid?: () => void;
}

/**
 * A field without a save button, for short values such as numbers. Saves when the user leaves the field, the page or
 * the app. If saving fails, the field shows the stored value again. For long texts, use `useAutosavedText`.
 */
export function useAutosavedValue({ savedValue, save, check, textError, onInvalid }: AutosavedValueOptions) {
  const intl = useIntl();
  const navigation = useContext(NavigationContext);
  const shown = String(savedValue ?? '');
  const [typed = shown, setTyped] = useState<string>();
  const [isValid, setIsValid] = useState(true);

  /** Saves the typed value if it is new. Returns false if it is invalid. */
  const leave = (): boolean => {
    const isNew = typed !== shown;
    if (isNew && !check(typed)) return false;
    // Forget the typed value even if it isn't new: another user may change the stored one later.
    setTyped(undefined);
    if (isNew) save(typed);
    return true;
  };

  const leaveApp = useEffectEvent(leave);
  const leavePage = useEffectEvent(() => {
    // The field can also unmount because a switch on the page hides it. Its value doesn't matter then.
    if (!leave() && !navigation?.isFocused()) alertError({ ...getAlertErrorOptions(undefined, intl), text: textError });
  });
  useEffect(() => subscribeToAppState((appState) => appState !== 'background' || leaveApp()), []);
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
