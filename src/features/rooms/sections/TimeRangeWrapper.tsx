import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { MaterialIconOnSurfaceVariant } from '@/ui/images/MaterialIconOnSurfaceVariant';
import { IsIndentedContext } from '@/ui/rows/IsIndentedContext';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';

interface TimeRangeWrapperProps {
  childStarts: ReactNode;
  childEnds: ReactNode;
  iconLeftNameAndroid?: MaterialIconName;
  /** The times name their zone, for which half the width is too little. */
  isZoneNamed?: boolean;
}

/** The least in which a time such as "12:45 PM" shows in full. */
const PICKER_WIDTH = 152;

/** Two pickers for when something starts and ends: side by side, or one above the other where their texts are large. */
export function TimeRangeWrapper({
  childStarts,
  childEnds,
  iconLeftNameAndroid,
  isZoneNamed = false,
}: TimeRangeWrapperProps) {
  const flexBasis = isZoneNamed ? '100%' : scaleByFontScale(PICKER_WIDTH);
  return (
    // The icon has the place before both.
    <IsIndentedContext value={false}>
      <View style={styles.row}>
        {iconLeftNameAndroid && (
          <View style={styles.icon}>
            <MaterialIconOnSurfaceVariant name={iconLeftNameAndroid} size={ACTION_ICON_SIZE_ANDROID} />
          </View>
        )}
        <View style={styles.cells}>
          <View style={[styles.cell, { flexBasis }]}>{childStarts}</View>
          <View style={[styles.cell, { flexBasis }]}>{childEnds}</View>
        </View>
      </View>
    </IsIndentedContext>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  icon: { width: 56, paddingLeft: 24, paddingTop: 24 },
  cells: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  cell: { flexGrow: 1, maxWidth: '100%' },
});
