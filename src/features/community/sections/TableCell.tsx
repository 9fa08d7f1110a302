import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

interface TableCellProps {
  /** In percent of the row. */
  width: number;
  /** Layout of the children. By default, they are stacked vertically. */
  style?: ViewStyle;
  children: ReactNode;
}

/** A table cell with custom content. For plain text, use `TextCell`. */
export const TableCell = ({ width, style, children }: TableCellProps) => (
  <View style={[styles.cell, style, { width: `${width}%` }]}>{children}</View>
);

const styles = StyleSheet.create({
  cell: { alignItems: 'flex-start', paddingHorizontal: 8 },
});
