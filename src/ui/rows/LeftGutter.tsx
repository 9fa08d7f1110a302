import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** The place of a row's left icon. Left empty, it lines texts and buttons up with those of rows that have one. */
export function LeftGutter({ children }: { children?: ReactNode }) {
  return <View style={styles.gutter}>{children}</View>;
}

const styles = StyleSheet.create({
  gutter: { width: 56, flexGrow: 0, flexShrink: 0, alignItems: 'center', justifyContent: 'center' },
});
