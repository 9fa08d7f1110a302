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
  /** Whether the times include the time zone, so that each picker needs the full width. */
  isZoneNamed?: boolean;
}

/** Minimum width for a time such as "12:45 PM". */
const PICKER_WIDTH = 152;

/** Two pickers for a start and end time. They wrap if the font scale is large. */
export function TimeRangeWrapper({
  childStarts,
  childEnds,
  iconLeftNameAndroid,
  isZoneNamed = false,
}: TimeRangeWrapperProps) {
  const flexBasis = isZoneNamed ? '100%' : scaleByFontScale(PICKER_WIDTH);
  return (
    // The icon is on the left of both pickers, so they aren't indented for icons of their own.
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
