import type { ComponentType } from 'react';
import { GalleryButtons } from './groups/GalleryButtons';
import { GalleryHeaders } from './groups/GalleryHeaders';
import { GalleryImages } from './groups/GalleryImages';
import { GalleryInputs } from './groups/GalleryInputs';
import { GalleryPageBodies } from './groups/GalleryPageBodies';
import { GalleryPhotos } from './groups/GalleryPhotos';
import { GallerySections } from './groups/GallerySections';
import { GalleryTexts } from './groups/GalleryTexts';
import { GalleryTheme } from './groups/GalleryTheme';
import { GalleryWriting } from './groups/GalleryWriting';

/** One module a group of components; add yours here. */
export const galleryGroups: Record<string, ComponentType> = {
  Theme: GalleryTheme,
  Buttons: GalleryButtons,
  Headers: GalleryHeaders,
  Images: GalleryImages,
  Inputs: GalleryInputs,
  'Page bodies': GalleryPageBodies,
  'Sections and rows': GallerySections,
  Photos: GalleryPhotos,
  Texts: GalleryTexts,
  Writing: GalleryWriting,
};
