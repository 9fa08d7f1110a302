import type { TextStyle } from 'react-native';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';

/** What tells the tiles of benefits and products from each other, and the big ones from the small ones. */
export interface TileStyle {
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

const getTileImageHeight = ({ marginHorizontal }: TileStyle, width: number) => (width - 2 * marginHorizontal) / 2;

export const getTextHeight = (look: TileStyle, width: number) =>
  scaleByFontScale(look.textHeight ?? getTileImageHeight(look, width));

/** Of a tile with its margins, from its width with them. */
export const getTileHeight = (look: TileStyle, width: number) =>
  getTileImageHeight(look, width) + getTextHeight(look, width) + 2 * look.marginVertical;
