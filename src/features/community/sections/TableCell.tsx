import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface TableCellProps {
  /** In percent of the row. */
  width: number;
  /** At the right end, as sums are. */
  isRightAligned?: boolean;
  /** Lets a button in the cell be tapped; all else leaves taps to the row. */
  hasButton?: boolean;
  children: ReactNode;
}

export function TableCell({ width, isRightAligned = false, hasButton = false, children }: TableCellProps) {
  return (
    <View
      pointerEvents={hasButton ? 'box-none' : 'none'}
      style={[styles.cell, isRightAligned && styles.rightAligned, { width: `${width}%` }]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { height: '100%', justifyContent: 'center', alignItems: 'flex-start', padding: 8, overflow: 'hidden' },
  rightAligned: { alignItems: 'flex-end' },
});
