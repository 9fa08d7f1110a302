import { Text, View } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';

interface CalendarRoomTitleDefaultProps {
  dayOfMonth: number;
  weekday: string;
  isDayDisabled: boolean;
  isToday: boolean;
}

/** Column header of a day in a room's week. */
export function CalendarRoomTitleDefault(props: CalendarRoomTitleDefaultProps) {
  const { dayOfMonth, weekday, isDayDisabled, isToday } = props;
  const styles = useStyles();
  const size = scaleByFontScale(32);
  const mark = isToday && (isDayDisabled ? styles.todayDisabled : styles.today);

  return (
    <View style={styles.container}>
      <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }, mark]}>
        <Text
          style={[
            styles.day,
            isDayDisabled && styles.disabled,
            isToday && (isDayDisabled ? styles.dayTodayDisabled : styles.dayToday),
          ]}
        >
          {dayOfMonth}
        </Text>
      </View>
      <Text
        numberOfLines={1}
        style={[styles.weekday, isToday && styles.weekdayToday, isDayDisabled && styles.disabled]}
      >
        {weekday.toUpperCase()}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: { alignItems: 'center', paddingBottom: 4 },
  circle: { alignItems: 'center', justifyContent: 'center' },
  today: { backgroundColor: theme.primary },
  todayDisabled: { backgroundColor: theme.surfaceVariant },
  day: { ...fontMaterialStyles.textAppearanceTitleMedium, color: theme.onBackground },
  dayToday: { color: theme.onPrimary },
  dayTodayDisabled: { color: theme.onSurfaceVariant },
  weekday: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.onBackground },
  weekdayToday: { color: theme.primary },
  disabled: { color: theme.onSurface38 },
}));
