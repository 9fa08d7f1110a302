import type { ComponentProps } from 'react';
import type { ImageSelected } from '@/platform/photos/types';
import { useMediaPicker } from '@/ui/device/useMediaPicker';
import { TextareaWithKeyboardAccessory } from '@/ui/inputs/TextareaWithKeyboardAccessory';

interface TextareaGuideProps extends ComponentProps<typeof TextareaWithKeyboardAccessory> {
  /** Hears of a picked picture or video, and puts what stands for it into the text, whenever that is known. */
  onMediaSelect: (image: ImageSelected, insert: (text: string) => void) => void;
}

/** A text area for markdown with pictures and videos inside. */
export function TextareaWithKeyboardAccessoryGuide({ onMediaSelect, ...field }: TextareaGuideProps) {
  const picker = useMediaPicker();
  return (
    <TextareaWithKeyboardAccessory
      {...field}
      onMediaCameraUpload={(insert) => picker.openCamera((image) => onMediaSelect(image, insert))}
      onMediaLibraryUpload={(insert) => picker.openLibrary((image) => onMediaSelect(image, insert))}
    />
  );
}
