import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useIntl } from 'react-intl';
import { isAnswerLost } from '@/data/api/apiError';
import { watchSession } from '@/data/api/session';
import { getJoinedTexts } from '@/data/api/storeChange';
import { alertError, getAlertErrorOptions } from '@/data/helpers/errors';
import { useSerialSave } from './useSerialSave';

type Texts<Name extends string> = { [_ in Name]: string };

/** The text from which somebody began, and what they have made of it, as `storeChange` takes it. */
interface TextEdit<Name extends string> {
  opened: Texts<Name>;
  edited: Texts<Name>;
  sent: Texts<Name>[];
}

interface SelfSavingFieldOptions<Name extends string> {
  /** As the store holds it. */
  record: { id: string | number } & { [_ in Name]?: string | number | null };
  /** The field of the record that holds the text. */
  name: Name;
  save: (edit: TextEdit<Name>) => Promise<unknown>;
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
  /** What its writer began from. */
  opened: string;
  /** Nobody else gets to read it. */
  session: ReturnType<typeof watchSession>;
}

/**
 * What was sent and isn't saved yet, by the field and the record. It outlives its page, where a failure would lose it:
 * one that could not be saved is there again when its page is.
 */
const unsavedTexts = new Map<string, UnsavedText>();
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function getUnsavedText(id: string): UnsavedText | undefined {
  const unsaved = unsavedTexts.get(id);
  return unsaved?.session.isAskerGone() ? undefined : unsaved;
}

function dropUnsavedText(id: string) {
  unsavedTexts.delete(id);
  for (const listener of [...listeners]) listener();
}

/**
 * A text that is saved when its field or the page is left, if it has changed. The field shows what is stored until
 * somebody types, and again once that is saved; what could not be saved stays, and is sent again the next time. What
 * others have written meanwhile stays, too.
 */
export function useSelfSavingField<Name extends string>({
  record,
  name,
  save,
  check,
  textError,
  onInvalid,
  isResetByFailure = false,
}: SelfSavingFieldOptions<Name>) {
  const intl = useIntl();
  const navigation = useContext(NavigationContext);
  const id = `${name} ${record.id}`;
  const stored = String(record[name] ?? '');
  // When the session ends, the page is left only after that.
  const [session] = useState(() => watchSession());
  const unsaved = useSyncExternalStore(subscribe, () => getUnsavedText(id));
  const [typedHere, setTyped] = useState<string>();
  const typed = typedHere ?? unsaved?.text;
  /** What the typed text began from. */
  const origin = useRef(unsaved?.opened ?? stored);
  const [isValid, setIsValid] = useState(true);
  /** What is on its way to the server. */
  const sent = useRef<string>(undefined);
  /** What may have arrived there though its answer got lost. */
  const unanswered = useRef(unsaved ? [unsaved.text] : []);
  /** Nothing, as long as nobody knows what the server has. */
  const getKnown = () => sent.current ?? (unanswered.current.length > 0 ? undefined : stored);

  const ofField = (text: string) => ({ [name]: text }) as Texts<Name>;
  const saveOver = async (opened: string, edited: string): Promise<void> => {
    try {
      await save({ opened: ofField(opened), edited: ofField(edited), sent: unanswered.current.map(ofField) });
    } catch (error) {
      if (isAnswerLost(error)) unanswered.current.push(edited);
      const joined = getJoinedTexts<Texts<Name>>(error);
      if (!joined) throw error;
      await saveOver(joined.opened[name] ?? '', joined.edited[name] ?? '');
      alertError({
        text: intl.formatMessage({
          defaultMessage: 'Someone else has changed the same text. It has both versions now.',
        }),
      });
    }
  };

  const send = useSerialSave((text: string) => {
    const showStored = () => {
      if (unsavedTexts.get(id)?.text === text) dropUnsavedText(id);
      setTyped((current) => (current === text ? undefined : current));
    };
    const goOn = () => {
      origin.current = text;
      unanswered.current = [];
      const later = unsavedTexts.get(id);
      if (later) later.opened = text;
      showStored();
    };
    return saveOver(origin.current, text)
      .then(goOn, (error) => {
        if (isResetByFailure) showStored();
        throw error;
      })
      .finally(() => {
        if (sent.current === text) sent.current = undefined;
      });
  });

  /** Answers whether there is nothing wrong with what was typed. */
  const saveTyped = (): boolean => {
    if (typed === undefined || typed === getKnown()) return true;
    if (check && !check(typed)) return false;
    sent.current = typed;
    unsavedTexts.set(id, { text: typed, opened: origin.current, session });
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
      // While a text is being saved, the store may show it already.
      if (!getUnsavedText(id) && (typed ?? stored) === stored) origin.current = stored;
      // Who types back what is stored has changed nothing.
      const isStored = text === stored && sent.current === undefined && getKnown() === stored;
      if (isStored) dropUnsavedText(id);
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
