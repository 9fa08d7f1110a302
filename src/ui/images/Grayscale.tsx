import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Removes the colours of an image with a blend mode, because React Native's grayscale filter doesn't work on iOS. */
export function Grayscale({ children }: { children: ReactNode }) {
  return (
    <View style={styles.picture}>
      {children}
      <View pointerEvents="none" style={styles.grey} />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { isolation: 'isolate', overflow: 'hidden' },
  grey: { ...StyleSheet.absoluteFill, backgroundColor: '#808080', mixBlendMode: 'saturation' },
});
