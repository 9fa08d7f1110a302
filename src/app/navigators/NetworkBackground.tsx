import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTextColorOn } from '@/ui/theme/readable';
import { useNetworkColors } from '@/ui/theme/useNetworkColors';

/**
 * Fills the first page of the locations with the colours of the network, when it has chosen both. They lie around the
 * page, not behind it: iPhones look for what scrolls under a large title only in the first view of each.
 */
export function NetworkBackground({ children }: { children: ReactNode }) {
  const network = useNetworkColors();
  const isFocused = useIsFocused();
  if (!network) return <View style={styles.fill}>{children}</View>;
  return (
    <LinearGradient colors={[network.top, network.bottom]} style={styles.fill}>
      {isFocused && <StatusBar style={getTextColorOn(network.top) === '#ffffff' ? 'light' : 'dark'} />}
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
