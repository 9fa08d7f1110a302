import { StyleSheet, View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { type CalendarHours, getBookingRowHeight, ROW_MINUTES } from './geometry';

/** Lines for every 15 minutes, rendered once behind all columns. */
export function CalendarGridLines({ fromMinutes, untilMinutes }: CalendarHours) {
  const styles = useStyles();
  const first = Math.ceil(fromMinutes / ROW_MINUTES);
  const quarters = Array.from({ length: Math.ceil(untilMinutes / ROW_MINUTES) - first }, (_, row) => first + row);

  return (
    <View style={[StyleSheet.absoluteFill, styles.container]}>
      {quarters.map((quarter) => (
        <View
          key={quarter}
          style={[
            styles.line,
            quarter % 4 !== 0 && styles.withinHour,
            { top: getBookingRowHeight(quarter * ROW_MINUTES - fromMinutes) },
          ]}
        />
      ))}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: { pointerEvents: 'none' },
  line: { position: 'absolute', left: 0, right: 0, height: 1, backgroundColor: theme.surfaceVariant },
  withinHour: { opacity: 0.5 },
}));
