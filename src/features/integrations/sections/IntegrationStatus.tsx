import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  INTEGRATION_CONNECTION_STATUS_CONNECTED,
  INTEGRATION_CONNECTION_STATUS_INCOMPLETE,
} from '@/data/records/integration';
import { stateColors } from '@/ui/theme/stateColors';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

const statusColors: Partial<Record<string, string>> = {
  [INTEGRATION_CONNECTION_STATUS_CONNECTED]: stateColors.success,
  [INTEGRATION_CONNECTION_STATUS_INCOMPLETE]: stateColors.warning,
};

/** Adds a coloured dot to the connection status of a service. */
export function IntegrationStatus({ status = '', children }: { status?: string; children: ReactNode }) {
  const { onSurface38 } = useThemeNative();
  return (
    <View style={styles.row}>
      <View style={[styles.dot, { backgroundColor: statusColors[status] ?? onSurface38 }]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, flexShrink: 0, marginRight: 4 },
});
