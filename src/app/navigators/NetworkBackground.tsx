import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelectorNetwork } from '@/data/selectors/network';

/** Fills the first page of the locations with the colours of the network, when it has chosen both. */
export function NetworkBackground({ children }: { children: ReactNode }) {
  const { themeBackgroundColorTop: top, themeBackgroundColorBottom: bottom } = useSelectorNetwork();
  const isFocused = useIsFocused();
  return (
    <View style={styles.fill}>
      {top && bottom && <LinearGradient colors={[top, bottom]} style={StyleSheet.absoluteFill} />}
      {top && bottom && isFocused && <StatusBar style="light" />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
