import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { BUTTON_FULL_ANDROID_HEIGHT } from '@/ui/rows/rowHeights';
import { makeStyles } from '@/ui/theme/makeStyles';
import { scaleWithText } from '@/ui/theme/scaleWithText';

interface TableRowProps {
  /** Where the row leads, and what screen readers call it. The head of the table leads nowhere. */
  link?: { href: string; label: string };
  /** Its cells. */
  children: ReactNode;
}

/** A row of a table. All of it leads on: the link lies below the cells, so that one may have a button of its own. */
export function TableRow({ link, children }: TableRowProps) {
  const styles = useStyles();
  return (
    <View style={[styles.row, { height: scaleWithText(BUTTON_FULL_ANDROID_HEIGHT) }]}>
      {link && <TouchableRipple {...link} style={StyleSheet.absoluteFill} />}
      {children}
    </View>
  );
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
