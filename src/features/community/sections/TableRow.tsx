import type { ReactNode } from 'react';
import { View } from 'react-native';
import { BUTTON_FULL_ANDROID_HEIGHT } from '@/ui/rows/rowHeights';
import { makeStyles } from '@/ui/theme/makeStyles';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';

/** A table row, also used for the header. */
export function TableRow({ children }: { children: ReactNode }) {
  const styles = useStyles();
  return <View style={[styles.row, { height: scaleByFontScale(BUTTON_FULL_ANDROID_HEIGHT) }]}>{children}</View>;
}

const useStyles = makeStyles((theme) => ({
  row: {
    width: '100%',
    flexDirection: 'row',
    paddingHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: theme.surfaceVariant,
  },
}));
