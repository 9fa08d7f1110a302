import { createContext, type ReactNode, useContext, useState } from 'react';

/** Actions of the focused text area for the toolbar above the keyboard. */
export interface KeyboardAccessoryValues {
  isActive?: boolean;
  /** Wraps the selected text, for example in "**". */
  onWrap?: (opening: string, closing: string) => void;
  onMediaCameraUpload?: () => void;
  onMediaLibraryUpload?: () => void;
}

interface KeyboardAccessory extends KeyboardAccessoryValues {
  setValues: (values: KeyboardAccessoryValues) => void;
}

/** Values while no Markdown text area has the focus. */
export const noAccessory: KeyboardAccessoryValues = {
  isActive: false,
  onWrap: undefined,
  onMediaCameraUpload: undefined,
  onMediaLibraryUpload: undefined,
};

const KeyboardAccessoryContext = createContext<KeyboardAccessory>({ setValues: () => undefined });

export const useKeyboardAccessory = () => useContext(KeyboardAccessoryContext);

export function KeyboardAccessoryProvider({ children }: { children: ReactNode }) {
  const [values, setAllValues] = useState<KeyboardAccessoryValues>({});
  const setValues = (changes: KeyboardAccessoryValues) => setAllValues((current) => ({ ...current, ...changes }));
  return <KeyboardAccessoryContext value={{ ...values, setValues }}>{children}</KeyboardAccessoryContext>;
}
