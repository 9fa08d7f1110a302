import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelectorNetwork } from '@/data/selectors/network';

/**
 * Fills the first page of the locations with the colours of the network, when it has chosen both. They lie around the
 * page, not behind it: iPhones look for what scrolls under a large title only in the first view of each.
 */
export function NetworkBackground({ children }: { children: ReactNode }) {
  const { themeBackgroundColorTop: top, themeBackgroundColorBottom: bottom } = useSelectorNetwork();
  const isFocused = useIsFocused();
  if (!top || !bottom) return <View style={styles.fill}>{children}</View>;
  return (
    <LinearGradient colors={[top, bottom]} style={styles.fill}>
      {isFocused && <StatusBar style="light" />}
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
