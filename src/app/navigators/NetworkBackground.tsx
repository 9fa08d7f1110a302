import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTextColorOn } from '@/ui/theme/contrast';
import { useNetworkColors } from '@/ui/theme/useNetworkColors';

/**
 * Renders a gradient in the network's colours around the first page of the Locations tab. It wraps the page instead of
 * being behind it, because iOS only finds the scroll view for a large title in the first subview.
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
