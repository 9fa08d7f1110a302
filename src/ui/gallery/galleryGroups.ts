import type { ComponentType } from 'react';
import { GalleryButtons } from './groups/GalleryButtons';
import { GalleryComments } from './groups/GalleryComments';
import { GalleryControls } from './groups/GalleryControls';
import { GalleryForms } from './groups/GalleryForms';
import { GalleryHeaders } from './groups/GalleryHeaders';
import { GalleryImages } from './groups/GalleryImages';
import { GalleryInputs } from './groups/GalleryInputs';
import { GalleryListLong, GalleryListShort } from './groups/GalleryList';
import { GalleryPageBodies } from './groups/GalleryPageBodies';
import { GalleryPhotos } from './groups/GalleryPhotos';
import { GalleryRows } from './groups/GalleryRows';
import { GallerySections } from './groups/GallerySections';
import { GallerySelects } from './groups/GallerySelects';
import { GalleryTabs } from './groups/GalleryTabs';
import { GalleryTextStyles } from './groups/GalleryTextStyles';
import { GalleryTexts } from './groups/GalleryTexts';
import { GalleryTheme } from './groups/GalleryTheme';

/** Pages of the gallery by title. Add new groups of components here. */
export const galleryGroups: Record<string, ComponentType> = {
  Theme: GalleryTheme,
  Buttons: GalleryButtons,
  Headers: GalleryHeaders,
  Images: GalleryImages,
  Inputs: GalleryInputs,
  Forms: GalleryForms,
  'Page bodies': GalleryPageBodies,
  'Sections and rows': GallerySections,
  'Rows for records and facts': GalleryRows,
  'Short list': GalleryListShort,
  'Long list': GalleryListLong,
  'Fields to choose': GallerySelects,
  Controls: GalleryControls,
  'Tabs and floating buttons': GalleryTabs,
  'Text styles': GalleryTextStyles,
  Photos: GalleryPhotos,
  Texts: GalleryTexts,
  Writing: GalleryComments,
};
