import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { formatStartAndEndTime } from '@/data/dates/intervals';
import { getTimestamp } from '@/data/dates/timeZones';
import type { RoomDisplayBooking } from '@/data/records/roomDisplay';
import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';

interface ProgressBarProps {
  nowTimestamp: number;
  roomBooking: RoomDisplayBooking;
  timezoneId: string;
}

/** Shows the elapsed part of a booking, with its start and end time. */
export function ProgressBar({ nowTimestamp, roomBooking: { dateStart, dateEnd }, timezoneId }: ProgressBarProps) {
  const intl = useIntl();
  const [start, end] = [getTimestamp(dateStart), getTimestamp(dateEnd)];
  const [from, until] = formatStartAndEndTime({ startDate: dateStart, endDate: dateEnd, intl, timezoneId });
  return (
    <View style={styles.container}>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${((nowTimestamp - start) / (end - start)) * 100}%` }]} />
      </View>
      <View style={styles.times}>
        <ShrinkToFitText style={styles.time}>{from}</ShrinkToFitText>
        {until && <ShrinkToFitText style={styles.time}>{until}</ShrinkToFitText>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { marginTop: 16 },
  track: { height: 8, borderRadius: 4, backgroundColor: '#ffffff80', overflow: 'hidden' },
  fill: { height: '100%', backgroundColor: '#ffffff' },
  times: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginTop: 4 },
  time: { ...fontMaterialStyles.textAppearanceBodyMedium, color: '#ffffff', flexShrink: 1 },
});
