import { View, type ViewProps } from 'react-native';
import { BUTTON_FULL_ANDROID_HEIGHT } from '@/ui/rows/rowHeights';
import { makeStyles } from '@/ui/theme/makeStyles';
import { scaleWithText } from '@/ui/theme/scaleWithText';

/** Beside the cells. */
export const ROW_PADDING = 12;

/** A row of a table, or its head. */
export function TableRow(props: Pick<ViewProps, 'children' | 'pointerEvents'>) {
  const styles = useStyles();
  return <View {...props} style={[styles.row, { height: scaleWithText(BUTTON_FULL_ANDROID_HEIGHT) }]} />;
}

const useStyles = makeStyles((theme) => ({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: ROW_PADDING,
    borderBottomWidth: 1,
    borderBottomColor: theme.surfaceVariant,
  },
}));
