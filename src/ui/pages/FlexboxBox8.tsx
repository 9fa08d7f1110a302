import { View, type ViewProps } from 'react-native';
import { gridCellWidth } from './gridCellWidth';
import { getScreenMobileMaxWidth } from './layoutWidths';

interface FlexboxBox8Props extends Omit<ViewProps, 'style'> {
  /** The page width. */
  screenWidth: number;
  styleMaxWidth?: number;
}

/** A big grid cell: one column on a phone. Its row is padded by 8 left and right. */
export function FlexboxBox8({ screenWidth, styleMaxWidth, ...viewProps }: FlexboxBox8Props) {
  const phoneWidth = getScreenMobileMaxWidth();
  const width = screenWidth <= phoneWidth ? '100%' : gridCellWidth(screenWidth, 8, styleMaxWidth ?? phoneWidth - 16);
  return <View {...viewProps} style={{ width }} />;
}
