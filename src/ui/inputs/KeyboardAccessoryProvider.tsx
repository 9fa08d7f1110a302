import { createContext, type ReactNode, useContext, useState } from 'react';

/** What the text area that has the focus offers to the accessory bar above the keyboard. */
export interface KeyboardAccessoryValues {
  isActive?: boolean;
  /** Puts marks around what is selected. */
  onWrap?: (opening: string, closing: string) => void;
  onMediaCameraUpload?: () => void;
  onMediaLibraryUpload?: () => void;
}

interface KeyboardAccessory extends KeyboardAccessoryValues {
  setValues: (values: KeyboardAccessoryValues) => void;
}

/** No text area for markdown has the focus. */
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
