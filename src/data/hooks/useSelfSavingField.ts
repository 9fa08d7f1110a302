import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { useIntl } from 'react-intl';
import { type ApiError, isAnswerLost, mayPass } from '@/data/api/apiError';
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

/** What somebody has typed into a field, until the server has it. */
interface Unsaved {
  text: string;
  /** What its writer began from. */
  opened: string;
  /** What was sent last, while that is on its way. */
  sending?: string;
  /** All that was sent, as long as nobody knows whether it has arrived. */
  unanswered: string[];
  /** What the server has refused, and would refuse again: only who comes back to the field sends it once more. */
  refused?: string;
  /** Nobody else gets to read it. */
  session: ReturnType<typeof watchSession>;
}

/**
 * By the field and the record. They outlive their pages, where a failure would lose them: a text that could not be saved is
 * there again when its page is.
 */
const unsavedTexts = new Map<string, Unsaved>();
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function findUnsaved(id: string): Unsaved | undefined {
  const unsaved = unsavedTexts.get(id);
  return unsaved?.session.isAskerGone() ? undefined : unsaved;
}

function setUnsaved(id: string, unsaved: Unsaved | undefined) {
  if (unsaved) unsavedTexts.set(id, unsaved);
  else unsavedTexts.delete(id);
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
  const typed = useSyncExternalStore(subscribe, () => findUnsaved(id)?.text);
  const [isValid, setIsValid] = useState(true);

  const ofField = (text: string) => ({ [name]: text }) as Texts<Name>;
  const saveOver = async (unsaved: Unsaved, opened: string, edited: string): Promise<void> => {
    const { unanswered } = unsaved;
    unsaved.unanswered = [...unanswered, edited];
    try {
      await save({ opened: ofField(opened), edited: ofField(edited), sent: unanswered.map(ofField) });
    } catch (error) {
      if (!isAnswerLost(error)) unsaved.unanswered = unanswered;
      const joined = getJoinedTexts<Texts<Name>>(error);
      if (!joined) throw error;
      await saveOver(unsaved, joined.opened[name] ?? '', joined.edited[name] ?? '');
      alertError({
        text: intl.formatMessage({
          defaultMessage: 'Someone else has changed the same text. It has both versions now.',
        }),
      });
    }
  };

  const send = useSerialSave(async ({ unsaved, text }: { unsaved: Unsaved; text: string }) => {
    const end = (isDone: boolean) => {
      if (unsaved.sending !== text) return;
      unsaved.sending = undefined;
      if (isDone && unsaved.text === text) setUnsaved(id, undefined);
    };
    try {
      await saveOver(unsaved, unsaved.opened, text);
      Object.assign(unsaved, { opened: text, unanswered: [] });
      end(true);
    } catch (error) {
      if (!mayPass(error as ApiError)) unsaved.refused = text;
      end(isResetByFailure);
      throw error;
    }
  });

  /** Answers whether there is nothing wrong with what was typed. */
  const saveTyped = (): boolean => {
    const unsaved = findUnsaved(id);
    if (!unsaved || unsaved.text === unsaved.sending) return true;
    const { text } = unsaved;
    if (check && !check(text)) return false;
    unsaved.sending = text;
    send({ unsaved, text });
    return true;
  };

  const leavePage = useEffectEvent(() => {
    const unsaved = findUnsaved(id);
    if ((unsaved && unsaved.text === unsaved.refused) || saveTyped()) return;
    setUnsaved(id, undefined);
    // A field that a switch has taken away, on a page that stays, has nothing wrong any more.
    if (textError && !navigation?.isFocused())
      alertError({ ...getAlertErrorOptions(undefined, intl), text: textError });
  });
  useEffect(() => () => leavePage(), []);

  return {
    value: typed ?? stored,
    isValid,
    textError,
    onChange: (text: string) => {
      const unsaved = findUnsaved(id) ?? { opened: stored, unanswered: [], session: watchSession() };
      // Who types back what is stored has changed nothing, unless something else may have arrived.
      const isStored = text === stored && unsaved.unanswered.length === 0;
      setUnsaved(id, isStored ? undefined : Object.assign(unsaved, { text }));
      setIsValid(true);
    },
    onBlur: () => {
      const isSaved = saveTyped();
      setIsValid(isSaved);
      if (!isSaved) onInvalid?.();
    },
  };
}
