import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { focusIfUsingKeyboard } from '@/platform/keyboardFocus';
import { isBlurToToolbar } from './isBlurToToolbar';
import { noAccessory, useKeyboardAccessory } from './KeyboardAccessoryProvider';
import { adjustSelection, replaceSelection, type Selection, type TextWithSelection, wrapSelection } from './selections';
import { TextareaAndroid, type TextareaAndroidProps } from './TextareaAndroid';

/** Picks a photo and calls `insert`, whenever it is ready, with what stands for it in the text. */
type InsertMedia = (insert: (text: string) => void) => void;

interface TextareaWithKeyboardAccessoryProps extends Omit<TextareaAndroidProps, 'selection' | 'onSelectionChange'> {
  onMediaCameraUpload?: InsertMedia;
  onMediaLibraryUpload?: InsertMedia;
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
  /** Where photos that are on their way will stand. */
  const places = useRef(new Set<Selection>());

  const follow = (text: string) => {
    for (const place of places.current) Object.assign(place, adjustSelection(place, latest.current.value, text));
    latest.current.value = text;
  };
  const followValue = useEffectEvent(follow);
  useEffect(() => {
    followValue(value);
    latest.current.onChange = onChange;
  }, [value, onChange]);

  const getSelection = () => {
    const { length } = latest.current.value;
    return selection.current ?? { start: length, end: length };
  };
  const take = (edited: TextWithSelection) => {
    follow(edited.text);
    selection.current = edited.selection;
    setCursor(edited.selection);
    latest.current.onChange?.(edited.text);
  };

  const wrap = (opening: string, closing: string) =>
    take(wrapSelection(latest.current.value, getSelection(), opening, closing));

  /** Photos arrive late: people may have written on meanwhile, here or elsewhere in the text. */
  const offer = (upload?: InsertMedia) =>
    upload &&
    (() => {
      const place = { ...getSelection() };
      places.current.add(place);
      upload((inserted) => {
        places.current.delete(place);
        const { value: before } = latest.current;
        const { text } = replaceSelection(before, place, inserted);
        take({ text, selection: adjustSelection(getSelection(), before, text) });
      });
    });

  const leave = () => {
    if (hasFocus.current) setValues(noAccessory);
    hasFocus.current = false;
  };
  // A screen that closes takes the area away without a blur.
  const leaveAtEnd = useEffectEvent(leave);
  useEffect(() => () => leaveAtEnd(), []);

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
