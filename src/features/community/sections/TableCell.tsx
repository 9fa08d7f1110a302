import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

interface TableCellProps {
  /** In percent of the row. */
  width: number;
  /** How its things lie: one below the other unless given. */
  style?: ViewStyle;
  children: ReactNode;
}

/** A cell with more than a plain text, for which there is `TextCell`. */
export const TableCell = ({ width, style, children }: TableCellProps) => (
  <View style={[styles.cell, style, { width: `${width}%` }]}>{children}</View>
);

const styles = StyleSheet.create({
  cell: { alignItems: 'flex-start', paddingHorizontal: 8 },
});
