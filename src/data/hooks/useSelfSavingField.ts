import { useEffect, useRef, useState } from 'react';
import { useSerialSave } from './useSerialSave';

interface SelfSavingFieldOptions {
  /** The text as the store holds it. */
  stored: string;
  save: (text: string) => Promise<unknown>;
  /** A text that doesn't pass is not saved. */
  check?: (text: string) => boolean;
}

/**
 * A text that is saved when its field or the page is left, if it has changed. The field shows what is stored until
 * somebody types, and again once that is saved; what could not be saved stays, and is sent again the next time.
 */
export function useSelfSavingField({ stored, save, check }: SelfSavingFieldOptions) {
  const [typed, setTyped] = useState<string>();
  const [isValid, setIsValid] = useState(true);
  /** What is on its way to the server. */
  const sent = useRef<string>(undefined);

  const send = useSerialSave((text: string) =>
    save(text)
      .then(() => setTyped((current) => (current === text ? undefined : current)))
      .finally(() => {
        if (sent.current === text) sent.current = undefined;
      }),
  );

  const leave = () => {
    if (typed === undefined || typed === (sent.current ?? stored)) return;
    const isAccepted = check?.(typed) ?? true;
    setIsValid(isAccepted);
    if (!isAccepted) return;
    sent.current = typed;
    send(typed);
  };

  const latestLeave = useRef(leave);
  useEffect(() => {
    latestLeave.current = leave;
  });
  useEffect(() => () => latestLeave.current(), []);

  return {
    value: typed ?? stored,
    isValid,
    onChange: (text: string) => {
      // Who types back what is stored has changed nothing.
      setTyped(text === stored && sent.current === undefined ? undefined : text);
      setIsValid(true);
    },
    onBlur: leave,
  };
}
