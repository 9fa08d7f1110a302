import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

/** Stands behind everything, also behind what shows before there are screens, or in their place. */
export function AppBackground({ children }: { children: ReactNode }) {
  return <View style={[styles.fill, { backgroundColor: useThemeNative().background }]}>{children}</View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
