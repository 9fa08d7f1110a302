import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsIndented } from './IsIndentedContext';

/** The place of a left icon. Without one it stays free in sections that are indented, and takes no room elsewhere. */
export function LeftIconColumn({ children }: { children?: ReactNode }) {
  const isIndented = useIsIndented();
  if (!children && !isIndented) return null;
  return <View style={styles.gutter}>{children}</View>;
}

const styles = StyleSheet.create({
  gutter: { width: 56, flexGrow: 0, flexShrink: 0, alignItems: 'center', justifyContent: 'center' },
});
