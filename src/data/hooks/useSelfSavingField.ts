import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { watchSession } from '@/data/api/session';
import { alertError, getAlertErrorOptions } from '@/data/helpers/errors';
import { useSerialSave } from './useSerialSave';

interface SelfSavingFieldOptions {
  /** Names the text among all that save themselves: one that could not be saved is there again when its page is. */
  id: string;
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

interface UnsavedText {
  text: string;
  /** Nobody else gets to read it. */
  session: ReturnType<typeof watchSession>;
}

/** What was sent and isn't saved yet. It outlives its page, where a failure would lose it. */
const unsavedTexts = new Map<string, UnsavedText>();

function getUnsavedText(id: string): string | undefined {
  const unsaved = unsavedTexts.get(id);
  return unsaved?.session.isAskerGone() ? undefined : unsaved?.text;
}

/**
 * A text that is saved when its field or the page is left, if it has changed. The field shows what is stored until
 * somebody types, and again once that is saved; what could not be saved stays, and is sent again the next time.
 */
export function useSelfSavingField({
  id,
  stored,
  save,
  check,
  textError,
  onInvalid,
  isResetByFailure = false,
}: SelfSavingFieldOptions) {
  const intl = useIntl();
  const navigation = useContext(NavigationContext);
  // When the session ends, the page is left only after that.
  const [session] = useState(() => watchSession());
  const [typed, setTyped] = useState(() => getUnsavedText(id));
  const [isValid, setIsValid] = useState(true);
  /** What is on its way to the server. */
  const sent = useRef<string>(undefined);

  const send = useSerialSave((text: string) => {
    const showStored = () => {
      if (unsavedTexts.get(id)?.text === text) unsavedTexts.delete(id);
      setTyped((current) => (current === text ? undefined : current));
    };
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
    unsavedTexts.set(id, { text: typed, session });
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
      const isStored = text === stored && sent.current === undefined;
      if (isStored) unsavedTexts.delete(id);
      setTyped(isStored ? undefined : text);
      setIsValid(true);
    },
    onBlur: () => {
      const isSaved = saveTyped();
      setIsValid(isSaved);
      if (!isSaved) onInvalid?.();
    },
  };
}
