import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PageBodySafeAreaViewColumn } from './PageBodySafeAreaViewColumn';

/** A page's outer box that also clips its content. Like every page it ends where the keyboard begins. */
export function PageBodyKeyboardAvoidingSafeAreaViewColumn({ children }: { children: ReactNode }) {
  return <PageBodySafeAreaViewColumn style={styles.container}>{children}</PageBodySafeAreaViewColumn>;
}

const styles = StyleSheet.create({
  container: { overflow: 'hidden' },
});
