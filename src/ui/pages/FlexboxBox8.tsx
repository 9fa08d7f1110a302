import { View, type ViewProps } from 'react-native';
import { gridCellWidth } from './gridCellWidth';
import { getScreenMobileMaxWidth } from './layoutWidths';

interface FlexboxBox8Props extends Omit<ViewProps, 'style'> {
  /** The page width. */
  screenWidth: number;
  styleMaxWidth?: number;
}

/** A big grid cell: one column on a phone. Its row is padded by 8 left and right. */
export function FlexboxBox8({
  screenWidth,
  styleMaxWidth = getScreenMobileMaxWidth() - 16,
  ...viewProps
}: FlexboxBox8Props) {
  const isPhone = screenWidth <= getScreenMobileMaxWidth();
  const width = isPhone ? '100%' : gridCellWidth(screenWidth, 8, styleMaxWidth);
  return <View {...viewProps} style={{ width }} />;
}
