import type { TextStyle } from 'react-native';
import { scaleWithText } from '@/ui/theme/scaleWithText';

/** What tells the tiles of benefits and products from each other, and the big ones from the small ones. */
export interface TileLook {
  marginHorizontal: number;
  marginVertical: number;
  /** Of the block of texts at the usual text size. Without it the block is as high as the picture. */
  textHeight?: number;
  textPadding: { paddingHorizontal: number; paddingVertical: number };
  titleStyle: TextStyle;
  /** Puts up to two lines of each text into the middle, in place of one at the top and one at the bottom. */
  isCentered?: boolean;
  /** Leaves only the picture on the card. */
  isTextBelowCard?: boolean;
}

const getPictureHeight = ({ marginHorizontal }: TileLook, width: number) => (width - 2 * marginHorizontal) / 2;

export const getTextHeight = (look: TileLook, width: number) =>
  scaleWithText(look.textHeight ?? getPictureHeight(look, width));

/** Of a tile with its margins, from its width with them. */
export const getTileHeight = (look: TileLook, width: number) =>
  getPictureHeight(look, width) + getTextHeight(look, width) + 2 * look.marginVertical;
