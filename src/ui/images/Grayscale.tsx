import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Takes the colours out of a picture. iOS has no filter for that, but all systems can blend it with grey. */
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
