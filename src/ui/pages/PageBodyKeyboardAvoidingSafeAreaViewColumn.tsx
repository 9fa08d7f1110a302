import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PageBodySafeAreaViewColumn } from './PageBodySafeAreaViewColumn';

/** A page's outer box that also clips its content. The system moves the page up for the keyboard. */
export function PageBodyKeyboardAvoidingSafeAreaViewColumn({ children }: { children: ReactNode }) {
  return <PageBodySafeAreaViewColumn style={styles.container}>{children}</PageBodySafeAreaViewColumn>;
}

const styles = StyleSheet.create({
  container: { overflow: 'hidden' },
});
