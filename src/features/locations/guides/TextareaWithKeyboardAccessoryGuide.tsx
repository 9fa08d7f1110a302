import type { ComponentProps } from 'react';
import type { ImageSelected } from '@/platform/photos/types';
import { useMediaPicker } from '@/ui/device/useMediaPicker';
import { TextareaWithKeyboardAccessory } from '@/ui/inputs/TextareaWithKeyboardAccessory';

interface TextareaGuideProps extends ComponentProps<typeof TextareaWithKeyboardAccessory> {
  /** Called with a selected image or video. Call `insert` with its Markdown once its URL is known. */
  onMediaSelect: (image: ImageSelected, insert: (text: string) => void) => void;
}

/** Text field for Markdown with images and videos. */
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
