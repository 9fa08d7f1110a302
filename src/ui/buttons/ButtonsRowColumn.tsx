import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LeftIconColumn } from '@/ui/rows/LeftIconColumn';

interface ButtonsRowColumnProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Row of small action buttons below a section. */
export function ButtonsRowColumn({ children, style }: ButtonsRowColumnProps) {
  return (
    <View style={[styles.container, style]}>
      <LeftIconColumn />
      <View style={styles.buttons}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center' },
  buttons: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 12, paddingVertical: 4 },
});
