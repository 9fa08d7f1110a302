import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsIndented } from './IsIndentedContext';

/** Column for a left icon. Without an icon, it stays empty in indented sections, and takes no room elsewhere. */
export function LeftIconColumn({ children }: { children?: ReactNode }) {
  const isIndented = useIsIndented();
  if (!children && !isIndented) return null;
  return <View style={styles.gutter}>{children}</View>;
}

const styles = StyleSheet.create({
  gutter: { width: 56, flexGrow: 0, flexShrink: 0, alignItems: 'center', justifyContent: 'center' },
});
