import type { TextStyle } from 'react-native';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';

/** Style of a tile. It depends on the type of item, and on the list that contains the tile. */
export interface TileStyle {
  marginHorizontal: number;
  marginVertical: number;
  /** Height of the text block at the default font scale. Defaults to the height of the image. */
  textHeight?: number;
  textPadding: { paddingHorizontal: number; paddingVertical: number };
  titleStyle: TextStyle;
  /** Centers both texts with up to two lines each. By default, one line is at the top, and one at the bottom. */
  isCentered?: boolean;
  /** Whether the texts are below the card instead of on it. */
  isTextBelowCard?: boolean;
}

const getTileImageHeight = ({ marginHorizontal }: TileStyle, width: number) => (width - 2 * marginHorizontal) / 2;

export const getTileTextHeight = (tileStyle: TileStyle, width: number) =>
  scaleByFontScale(tileStyle.textHeight ?? getTileImageHeight(tileStyle, width));

/** Returns the height of a tile from its width. Both include the margins. */
export const getTileHeight = (tileStyle: TileStyle, width: number) =>
  getTileImageHeight(tileStyle, width) + getTileTextHeight(tileStyle, width) + 2 * tileStyle.marginVertical;
