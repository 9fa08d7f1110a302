import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { getTimeConfig } from '@/data/dates/dateFormats';
import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { getOrganizationTimeFromTimestamp, TIMEZONE_UTC } from '../rules/calendarLabels';
import { type CalendarHours, COLUMN_HOURS_WIDTH, getBookingRowHeight, ROW_MINUTES } from './geometry';

/** Hour labels of the calendar, in the location's time zone. */
export function CalendarHoursColumn({ fromMinutes, untilMinutes }: CalendarHours) {
  const intl = useIntl();
  const styles = useStyles();

  return (
    <View style={styles.container} aria-hidden importantForAccessibility="no-hide-descendants">
      {getLabelledMinutes(fromMinutes, untilMinutes).map((minutes) => (
        <ShrinkToFitText key={minutes} style={[styles.hour, { top: getBookingRowHeight(minutes - fromMinutes) }]}>
          {intl.formatDate(getOrganizationTimeFromTimestamp(0, minutes), getTimeConfig(TIMEZONE_UTC))}
        </ShrinkToFitText>
      ))}
    </View>
  );
}

/** Returns the opening time and each full hour, except one that would overlap the label of the opening time. */
function getLabelledMinutes(fromMinutes: number, untilMinutes: number): number[] {
  const labelled = [fromMinutes];
  for (let minutes = Math.ceil((fromMinutes + ROW_MINUTES) / 60) * 60; minutes <= untilMinutes; minutes += 60)
    labelled.push(minutes);
  return labelled;
}

const useStyles = makeStyles((theme) => ({
  container: { flex: 1, borderRightWidth: 1, borderColor: theme.surfaceVariant, overflow: 'hidden' },
  hour: {
    ...fontMaterialStyles.textAppearanceBodySmall,
    position: 'absolute',
    width: COLUMN_HOURS_WIDTH - 4,
    marginTop: 7,
    marginHorizontal: 2,
    letterSpacing: 0,
    color: theme.onSurfaceVariant,
    textAlign: 'center',
  },
}));
