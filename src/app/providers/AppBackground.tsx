import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

/** Background of the app, visible while no screen is rendered. */
export function AppBackground({ children }: { children: ReactNode }) {
  return <View style={[styles.fill, { backgroundColor: useThemeNative().background }]}>{children}</View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
