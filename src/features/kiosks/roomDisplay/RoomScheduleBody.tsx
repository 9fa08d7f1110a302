import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { getTimeConfig } from '@/data/dates/dateFormats';
import { formatInterval, formatStartAndEndTime } from '@/data/dates/intervals';
import { getTimestamp } from '@/data/dates/timeZones';
import type { RoomDisplayRecords } from '@/data/records/roomDisplay';
import { ROW_HEIGHT } from '@/features/rooms/calendar/geometry';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { CalendarAppointment } from './CalendarAppointment';
import { getHourCells, getSchedulePosition } from './scheduleGeometry';

interface RoomScheduleBodyProps extends Pick<RoomDisplayRecords, 'organization' | 'roomBookings'> {
  nowTimestamp: number;
}

/** Schedule of a room from now until closing time. It can't be scrolled, so it ends at the bottom of the display. */
export function RoomScheduleBody({ nowTimestamp: now, organization, roomBookings }: RoomScheduleBodyProps) {
  const intl = useIntl();
  const [height, setHeight] = useState(0);
  const { timezoneId } = organization;
  return (
    <View style={styles.container} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <View style={styles.hours}>
        {getHourCells(organization, now)
          .filter(({ top }) => top + ROW_HEIGHT <= height)
          .map(({ date, top }) => (
            <Text key={date} allowFontScaling={false} numberOfLines={1} style={[styles.hour, { top }]}>
              {intl.formatDate(date, getTimeConfig(timezoneId))}
            </Text>
          ))}
      </View>
      <View style={styles.bookings}>
        {roomBookings
          .filter(({ dateStart }) => getTimestamp(dateStart) >= now)
          .map((booking) => (
            <CalendarAppointment
              key={booking.id}
              {...getSchedulePosition(booking, now)}
              title={booking.title}
              userName={booking.userName}
              interval={formatInterval(
                ...formatStartAndEndTime({ startDate: booking.dateStart, endDate: booking.dateEnd, intl, timezoneId }),
              )}
            />
          ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  hours: { width: 76 },
  hour: {
    ...fontMaterialStyles.textAppearanceBodyMedium,
    position: 'absolute',
    width: '100%',
    paddingTop: 7,
    color: '#ffffff',
    textAlign: 'center',
  },
  bookings: { flex: 1, marginRight: 8, overflow: 'hidden' },
});
