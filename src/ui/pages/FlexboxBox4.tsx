import { View, type ViewProps } from 'react-native';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { getGridCellWidth } from './getGridCellWidth';
import { getButtonSmallMaxWidth } from './layoutWidths';

interface FlexboxBox4Props extends Omit<ViewProps, 'style'> {
  screenWidth: number;
  styleMaxWidth?: number;
}

/**
 * Small grid cell. Phones have two columns, or one with a large font scale. The row needs a horizontal padding of 12.
 */
export function FlexboxBox4({ screenWidth, styleMaxWidth = getButtonSmallMaxWidth(), ...viewProps }: FlexboxBox4Props) {
  return <View {...viewProps} style={{ width: getGridCellWidth(screenWidth, 12, scaleByFontScale(styleMaxWidth)) }} />;
}
