import type { LocalFile } from '@/platform/files/types';

/** A picked picture or video. */
export interface ImageSelected {
  /**
   * The image as a data URL, in browsers only: object URLs don't survive a reload. Phones leave it out, because drafts
   * are saved on every keystroke, and would include the whole image.
   */
  base64?: string;
  file: LocalFile;
  /** In pixels, after cropping and scaling down. */
  height: number;
  width: number;
}

export interface PhotoOptions {
  mediaType?: 'photo' | 'any';
  /** Lets the user crop the image to exactly `width` × `height` pixels. */
  cropping?: boolean;
  width?: number;
  height?: number;
  cropperToolbarTitle?: string;
  /** Corner radius of the crop frame in browsers, so that it has the shape in which the photo will be shown. */
  cropperBorderRadiusWeb?: number;
  /** Larger images are scaled down to fit. */
  imageMaxWidth?: number;
  imageMaxHeight?: number;
}

/**
 * Both resolve to an empty array if the user cancels, and reject with a `PhotoError` that should be shown to the user.
 */
export interface Photos {
  takePhoto(options: PhotoOptions): Promise<ImageSelected[]>;
  choosePhotos(options: PhotoOptions & { multiple?: boolean }): Promise<ImageSelected[]>;
}
