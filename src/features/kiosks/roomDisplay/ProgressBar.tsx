import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { getClockTimes } from '@/data/helpers/intervals';
import { getTimestamp } from '@/data/helpers/timeZones';
import type { RoomDisplayBooking } from '@/data/records/roomDisplay';
import { FittingText } from '@/platform/fittingText';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';

interface ProgressBarProps {
  nowTimestamp: number;
  roomBooking: RoomDisplayBooking;
  timezoneId: string;
}

/** How much of a booking is over, with its times. */
export function ProgressBar({ nowTimestamp, roomBooking: { dateStart, dateEnd }, timezoneId }: ProgressBarProps) {
  const intl = useIntl();
  const [start, end] = [getTimestamp(dateStart), getTimestamp(dateEnd)];
  const [from, until] = getClockTimes({ startDate: dateStart, endDate: dateEnd, intl, timezoneId });
  return (
    <View style={styles.container}>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${((nowTimestamp - start) / (end - start)) * 100}%` }]} />
      </View>
      <View style={styles.times}>
        <FittingText style={styles.time}>{from}</FittingText>
        {until && <FittingText style={styles.time}>{until}</FittingText>}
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
