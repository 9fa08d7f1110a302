import type { Answers } from './answerAll';

interface Options {
  multiple?: boolean;
  forceJpg?: boolean;
  compressImageMaxWidth?: number;
  compressImageMaxHeight?: number;
  compressImageQuality?: number;
}

const SIZE = { width: 4032, height: 3024 };

/** The system's photos, from which the person picks one that an iPhone has taken. */
export function createPhotos(isIos: boolean): Answers {
  return {
    async openPicker(options: Options) {
      const {
        compressImageQuality = 1,
        compressImageMaxWidth = SIZE.width,
        compressImageMaxHeight = SIZE.height,
      } = options;
      // Chosen by the dozen, pictures that need no change are handed over in the format that they have.
      const isChanged =
        compressImageQuality < 0.8 || compressImageMaxWidth < SIZE.width || compressImageMaxHeight < SIZE.height;
      const isOriginal = isIos && options.multiple && !isChanged && !options.forceJpg;
      const photo = {
        ...SIZE,
        path: 'file:///photos/sunset.jpg',
        size: 9,
        mime: isOriginal ? 'image/heic' : 'image/jpeg',
      };
      return options.multiple ? [photo] : photo;
    },
  };
}
