import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { MaterialIconOnSurfaceVariant } from '@/ui/images/MaterialIconOnSurfaceVariant';

interface TimeRangeWrapperProps {
  childStarts: ReactNode;
  childEnds: ReactNode;
  iconLeftNameAndroid?: MaterialIconName;
}

/** Two pickers side by side, for when something starts and ends. */
export function TimeRangeWrapper({ childStarts, childEnds, iconLeftNameAndroid }: TimeRangeWrapperProps) {
  return (
    <View style={styles.row}>
      {iconLeftNameAndroid && (
        <View style={styles.icon}>
          <MaterialIconOnSurfaceVariant name={iconLeftNameAndroid} size={ACTION_ICON_SIZE_ANDROID} />
        </View>
      )}
      <View style={styles.cell}>{childStarts}</View>
      <View style={styles.cell}>{childEnds}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  icon: { width: 56, paddingLeft: 24, paddingTop: 24 },
  cell: { flex: 1 },
});
