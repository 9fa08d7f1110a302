import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LeftIconColumn } from '@/ui/rows/LeftIconColumn';

interface ButtonExternalWrapperProps {
  children: ReactNode;
}

/** Wraps a button that leaves the page, for example to share the app or to open a payment provider's page. */
export function ButtonExternalWrapper({ children }: ButtonExternalWrapperProps) {
  return (
    <View style={styles.container}>
      <LeftIconColumn />
      <View style={styles.button}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row', flexWrap: 'wrap', padding: 8 },
  button: { flexGrow: 1, alignItems: 'flex-start', paddingHorizontal: 8 },
});
