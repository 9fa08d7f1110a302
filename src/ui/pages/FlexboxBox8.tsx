import { View, type ViewProps } from 'react-native';
import { getLargeCellColumnCount } from './getGridCellWidth';

interface FlexboxBox8Props extends Omit<ViewProps, 'style'> {
  /** The page width. */
  screenWidth: number;
  styleMaxWidth?: number;
}

/** A big grid cell: one column on a phone. Its row is padded by 8 left and right. */
export function FlexboxBox8({ screenWidth, styleMaxWidth, ...viewProps }: FlexboxBox8Props) {
  return <View {...viewProps} style={{ width: `${100 / getLargeCellColumnCount(screenWidth, styleMaxWidth)}%` }} />;
}
