import { StyleSheet } from 'react-native';
import { EMPTY_CELL_TEXT, TableText } from './TableText';

interface TextCellProps {
  /** In percent of the row. */
  width: number;
  /** If it is undefined, the cell shows a placeholder. */
  children?: string;
}

/** A table cell with plain text. It has no view around the text, because that would slow down scrolling. */
export const TextCell = ({ width, children }: TextCellProps) => (
  // Browsers render text with a line limit more slowly.
  <TableText numberOfLines={children ? 2 : undefined} style={[styles.cell, { width: `${width}%` }]}>
    {children ?? EMPTY_CELL_TEXT}
  </TableText>
);

const styles = StyleSheet.create({
  cell: { paddingHorizontal: 8 },
});
