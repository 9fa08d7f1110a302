import type { NativeModuleMembers } from './createMockModule';

interface Options {
  multiple?: boolean;
  cropping?: boolean;
  forceJpg?: boolean;
  compressImageMaxWidth?: number;
  compressImageMaxHeight?: number;
  compressImageQuality?: number;
}

const PHOTO_SIZE = { width: 4032, height: 3024 };

/** Mocks the image picker: returns a photo taken with an iPhone. */
export function createImagePickerModule(isIos: boolean): NativeModuleMembers {
  return {
    async openPicker(options: Options) {
      if (isIos && !options.multiple && !options.cropping) throw new Error('The app has crashed.');
      const {
        compressImageQuality = 1,
        compressImageMaxWidth = PHOTO_SIZE.width,
        compressImageMaxHeight = PHOTO_SIZE.height,
      } = options;
      // If several photos are picked, the iOS library keeps the original format of those that need no change.
      const isChanged =
        compressImageQuality < 0.8 ||
        compressImageMaxWidth < PHOTO_SIZE.width ||
        compressImageMaxHeight < PHOTO_SIZE.height;
      const isOriginal = isIos && options.multiple && !isChanged && !options.forceJpg;
      const photo = {
        ...PHOTO_SIZE,
        path: 'file:///photos/sunset.jpg',
        size: 9,
        mime: isOriginal ? 'image/heic' : 'image/jpeg',
      };
      return options.multiple ? [photo] : photo;
    },
  };
}
