import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSelectorNetwork } from '@/data/selectors/network';

/** Fills the first page of the locations with the colours of the network, when it has chosen both. */
export function NetworkBackground({ children }: { children: ReactNode }) {
  const { themeBackgroundColorTop: top, themeBackgroundColorBottom: bottom } = useSelectorNetwork();
  const isFocused = useIsFocused();
  const hasColors = Boolean(top && bottom);
  return (
    <LinearGradient colors={top && bottom ? [top, bottom] : ['transparent', 'transparent']} style={styles.fill}>
      {hasColors && isFocused && <StatusBar style="light" />}
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
