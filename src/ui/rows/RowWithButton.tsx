import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RowLabelContext } from './RowLabelContext';

interface RowWithButtonProps {
  name: string | undefined;
  children: ReactNode;
  button: ReactNode;
}

/** Places a button next to a tappable row, because screen readers can't reach a button inside of another one. */
export function RowWithButton({ name, children, button }: RowWithButtonProps) {
  return (
    <View style={styles.container}>
      <View style={styles.row}>{children}</View>
      <RowLabelContext value={name}>{button}</RowLabelContext>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  row: { flex: 1 },
});
