import { StyleSheet } from 'react-native';
import { EMPTY_CELL_TEXT, TableText } from './TableText';

interface TextCellProps {
  /** In percent of the row. */
  width: number;
  /** Absent where there is nothing to say. */
  children?: string;
}

/** A cell that is nothing but its text. Most cells are: a box around each would slow down the scrolling. */
export const TextCell = ({ width, children }: TextCellProps) => (
  // What may be cut off takes browsers longer to draw.
  <TableText numberOfLines={children ? 2 : undefined} style={[styles.cell, { width: `${width}%` }]}>
    {children ?? EMPTY_CELL_TEXT}
  </TableText>
);

const styles = StyleSheet.create({
  cell: { paddingHorizontal: 8 },
});
