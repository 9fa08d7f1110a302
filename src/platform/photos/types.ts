import type { LocalFile } from '@/platform/files/types';

/** A picked picture or video. */
export interface ImageSelected {
  /**
   * The picture as a data address: browsers forget where the file is when they load the page anew. Phones come without,
   * since what is being written is stored with each letter, and its pictures would be with it.
   */
  base64?: string;
  file: LocalFile;
  /** In pixels, after cropping and scaling down. */
  height: number;
  width: number;
}

export interface PhotoOptions {
  mediaType?: 'photo' | 'any';
  /** Lets the user choose the part that counts, which then has exactly this size in pixels. */
  cropping?: boolean;
  width?: number;
  height?: number;
  cropperToolbarTitle?: string;
  /** Rounds the frame of the browser's cropper, so that a face is placed as it will be seen. */
  cropperBorderRadiusWeb?: number;
  /** Larger pictures are scaled down to fit. */
  imageMaxWidth?: number;
  imageMaxHeight?: number;
}

/** Both resolve to nothing when the user changes their mind, and fail with a `PhotoError` that the user must hear of. */
export interface Photos {
  takePhoto(options: PhotoOptions): Promise<ImageSelected[]>;
  choosePhotos(options: PhotoOptions & { multiple?: boolean }): Promise<ImageSelected[]>;
}
