import { View, type ViewProps } from 'react-native';
import { getLargeCellColumnCount } from './getGridCellWidth';

interface FlexboxBox8Props extends Omit<ViewProps, 'style'> {
  screenWidth: number;
  styleMaxWidth?: number;
}

/** Large grid cell. Phones have one column. The row needs a horizontal padding of 8. */
export function FlexboxBox8({ screenWidth, styleMaxWidth, ...viewProps }: FlexboxBox8Props) {
  return <View {...viewProps} style={{ width: `${100 / getLargeCellColumnCount(screenWidth, styleMaxWidth)}%` }} />;
}
