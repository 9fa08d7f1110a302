import { useEffect, useRef, useState } from 'react';
import { isBlurToToolbar } from './isBlurToToolbar';
import { noAccessory, useKeyboardAccessory } from './KeyboardAccessoryProvider';
import { type Edited, replaceSelection, type Selection, wrapSelection } from './selections';
import { TextareaAndroid, type TextareaAndroidProps } from './TextareaAndroid';

/** Picks a photo and calls `insert`, whenever it is ready, with what stands for it in the text. */
type MediaUpload = (insert: (text: string) => void) => void;

interface TextareaWithKeyboardAccessoryProps extends Omit<TextareaAndroidProps, 'selection' | 'onSelectionChange'> {
  onMediaCameraUpload?: MediaUpload;
  onMediaLibraryUpload?: MediaUpload;
}

/** A text area for markdown. While it has the focus, the screen's `InputAccessoryView` shows the buttons for it. */
export function TextareaWithKeyboardAccessory({
  value,
  onChange,
  onFocus,
  onBlur,
  onMediaCameraUpload,
  onMediaLibraryUpload,
  ...props
}: TextareaWithKeyboardAccessoryProps) {
  const { setValues } = useKeyboardAccessory();
  /** Set only to move the cursor after an insertion. */
  const [cursor, setCursor] = useState<Selection>();
  const selection = useRef<Selection>(undefined);
  const hasFocus = useRef(false);
  const latest = useRef({ value, onChange });

  useEffect(() => {
    latest.current = { value, onChange };
  }, [value, onChange]);

  /** Photos arrive late: they go into the text as it is by then. */
  const edit = (change: (text: string, selection: Selection) => Edited) => {
    const { value: text, onChange: report } = latest.current;
    const edited = change(text, selection.current ?? { start: text.length, end: text.length });
    latest.current.value = edited.text;
    selection.current = edited.selection;
    setCursor(edited.selection);
    report?.(edited.text);
  };
  const offer = (upload?: MediaUpload) =>
    upload && (() => upload((inserted) => edit((text, selected) => replaceSelection(text, selected, inserted))));

  const leave = () => {
    if (hasFocus.current) setValues(noAccessory);
    hasFocus.current = false;
  };
  // A screen that closes takes the area away without a blur.
  useEffect(() => leave, []);

  return (
    <TextareaAndroid
      {...props}
      value={value}
      onChange={onChange}
      selection={cursor}
      onSelectionChange={({ nativeEvent }) => {
        selection.current = nativeEvent.selection;
        setCursor(undefined);
      }}
      onFocus={(event) => {
        hasFocus.current = true;
        setValues({
          isActive: true,
          onWrap: (opening, closing) => edit((text, selected) => wrapSelection(text, selected, opening, closing)),
          onMediaCameraUpload: offer(onMediaCameraUpload),
          onMediaLibraryUpload: offer(onMediaLibraryUpload),
        });
        onFocus?.(event);
      }}
      onBlur={(event) => {
        if (!isBlurToToolbar(event)) leave();
        onBlur?.(event);
      }}
    />
  );
}
