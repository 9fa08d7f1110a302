import { Text, View } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { AxisXItem } from '../rules/axisXItem';
import { getGMT } from '../rules/calendarLabels';

interface CalendarTimeZoneProps {
  axisXItems: AxisXItem[];
  headerHeight: number;
}

/** Time zone of the hour labels. */
export function CalendarTimeZone({ axisXItems, headerHeight }: CalendarTimeZoneProps) {
  const styles = useStyles();
  return (
    <View style={[styles.container, { height: headerHeight }]}>
      <Text maxFontSizeMultiplier={1.3} style={styles.label}>
        {axisXItems[0] && getGMT({ axisXItems, timezoneId: axisXItems[0].timezoneId })}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: {
    flex: 1,
    justifyContent: 'flex-end',
    paddingBottom: 4,
    borderBottomWidth: 1,
    borderRightWidth: 1,
    borderColor: theme.surfaceVariant,
    overflow: 'hidden',
  },
  label: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.onSurfaceVariant, textAlign: 'center' },
}));
