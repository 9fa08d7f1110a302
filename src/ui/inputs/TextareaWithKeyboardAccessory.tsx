import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { focusIfUsingKeyboard } from '@/platform/keyboardFocus';
import { isBlurToToolbar } from './isBlurToToolbar';
import { noAccessory, useKeyboardAccessory } from './KeyboardAccessoryProvider';
import {
  adjustSelectionAfterEdit,
  replaceSelection,
  type Selection,
  type TextWithSelection,
  wrapSelection,
} from './selections';
import { TextareaAndroid, type TextareaAndroidProps } from './TextareaAndroid';

/** Lets the user pick a photo, and calls `insert` with its Markdown when it is ready. */
type InsertMedia = (insert: (text: string) => void) => void;

interface TextareaWithKeyboardAccessoryProps extends Omit<TextareaAndroidProps, 'selection' | 'onSelectionChange'> {
  onMediaCameraUpload?: InsertMedia;
  onMediaLibraryUpload?: InsertMedia;
}

/** Markdown text area. While it has the focus, the screen's `InputAccessoryView` shows the toolbar. */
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
  /** Only set to move the cursor after an insertion. */
  const [cursor, setCursor] = useState<Selection>();
  const selection = useRef<Selection>(undefined);
  const hasFocus = useRef(false);
  const latest = useRef({ value, onChange });
  /** Positions in the text at which uploading photos will be inserted. */
  const places = useRef(new Set<Selection>());

  const updateText = (text: string) => {
    for (const place of places.current)
      Object.assign(place, adjustSelectionAfterEdit(place, latest.current.value, text));
    latest.current.value = text;
  };
  const updateTextFromProps = useEffectEvent(updateText);
  useEffect(() => {
    updateTextFromProps(value);
    latest.current.onChange = onChange;
  }, [value, onChange]);

  const getSelection = () => {
    const { length } = latest.current.value;
    return selection.current ?? { start: length, end: length };
  };
  const applyEdit = (edited: TextWithSelection) => {
    updateText(edited.text);
    selection.current = edited.selection;
    setCursor(edited.selection);
    latest.current.onChange?.(edited.text);
  };

  const wrap = (opening: string, closing: string) =>
    applyEdit(wrapSelection(latest.current.value, getSelection(), opening, closing));

  /**
   * Returns a function that picks a photo for the current cursor position. The position moves along if the user edits
   * the text before the photo is ready.
   */
  const createUploadAction = (upload?: InsertMedia) =>
    upload &&
    (() => {
      const place = { ...getSelection() };
      places.current.add(place);
      upload((inserted) => {
        places.current.delete(place);
        const { value: before } = latest.current;
        const { text } = replaceSelection(before, place, inserted);
        applyEdit({ text, selection: adjustSelectionAfterEdit(getSelection(), before, text) });
      });
    });

  const hideToolbar = () => {
    if (hasFocus.current) setValues(noAccessory);
    hasFocus.current = false;
  };
  // A text area gets no blur event when its screen closes.
  const hideToolbarOnUnmount = useEffectEvent(hideToolbar);
  useEffect(() => () => hideToolbarOnUnmount(), []);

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
        const field = event.currentTarget;
        hasFocus.current = true;
        setValues({
          isActive: true,
          onWrap: (...marks) => {
            wrap(...marks);
            focusIfUsingKeyboard(field);
          },
          onMediaCameraUpload: createUploadAction(onMediaCameraUpload),
          onMediaLibraryUpload: createUploadAction(onMediaLibraryUpload),
        });
        onFocus?.(event);
      }}
      onBlur={(event) => {
        if (!isBlurToToolbar(event)) hideToolbar();
        onBlur?.(event);
      }}
    />
  );
}
