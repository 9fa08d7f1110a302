import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LeftIconColumn } from '@/ui/rows/LeftIconColumn';

interface ButtonBigWrapperWithPadding8Props {
  children: ReactNode;
}

/** Wraps the main button at the end of a form, and any text above the button. */
export function ButtonBigWrapperWithPadding8({ children }: ButtonBigWrapperWithPadding8Props) {
  return (
    <View style={styles.container}>
      <LeftIconColumn />
      <View style={styles.button}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row', padding: 16 },
  button: { flexGrow: 1, flexShrink: 1, gap: 12 },
});
