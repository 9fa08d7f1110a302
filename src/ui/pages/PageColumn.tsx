import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMediaMobileMaxWidth } from './layoutWidths';

/** Centers the content of a page with a cover image. The column is never wider than the image. */
export function PageColumn({ children }: { children: ReactNode }) {
  return <View style={styles.column}>{children}</View>;
}

const styles = StyleSheet.create({
  column: { alignSelf: 'center', width: '100%', maxWidth: getMediaMobileMaxWidth() },
});
