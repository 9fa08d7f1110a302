import { View, type ViewProps } from 'react-native';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { getGridCellWidth } from './getGridCellWidth';
import { getButtonSmallMaxWidth } from './layoutWidths';

interface FlexboxBox4Props extends Omit<ViewProps, 'style'> {
  /** The page width. */
  screenWidth: number;
  styleMaxWidth?: number;
}

/** A small grid cell: two columns on a phone, one when its texts are large. Its row is padded by 12 left and right. */
export function FlexboxBox4({ screenWidth, styleMaxWidth = getButtonSmallMaxWidth(), ...viewProps }: FlexboxBox4Props) {
  return <View {...viewProps} style={{ width: getGridCellWidth(screenWidth, 12, scaleByFontScale(styleMaxWidth)) }} />;
}
