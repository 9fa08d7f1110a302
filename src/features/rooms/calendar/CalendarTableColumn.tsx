import { View } from 'react-native';
import { useSelectorRoomSchedule } from '@/data/selectors/roomBookings';
import { Rows } from '@/ui/rows/Rows';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { AxisXItem } from '../rules/axisXItem';
import { CalendarAppointment } from './CalendarAppointment';
import { CalendarPreparation } from './CalendarPreparation';
import { CalendarSlots, type CalendarSlotsProps } from './CalendarSlots';

export interface CalendarTableColumnProps extends Pick<CalendarSlotsProps, 'hours' | 'onIntervalFreeTap'> {
  axisXItem: AxisXItem;
  /** Returns the accessibility label of a column. */
  getLabel: (axisXItem: AxisXItem) => string;
}

/** A column of the calendar. Selects its own bookings, so that it only re-renders if they change. */
export function CalendarTableColumn({ axisXItem, getLabel, hours, onIntervalFreeTap }: CalendarTableColumnProps) {
  const styles = useStyles();
  const schedule = useSelectorRoomSchedule({
    roomId: axisXItem.room.id,
    fromMsec: axisXItem.scheduleFromMsec,
    untilMsec: axisXItem.scheduleUntilMsec,
  });
  const place = { axisXItem, hours };

  return (
    <View style={[styles.container, axisXItem.isDayDisabled && styles.disabled]}>
      <CalendarSlots {...place} label={getLabel(axisXItem)} schedule={schedule} onIntervalFreeTap={onIntervalFreeTap} />
      <Rows items={schedule}>{(booking) => <CalendarPreparation {...place} booking={booking} />}</Rows>
      <Rows items={schedule}>{(booking) => <CalendarAppointment {...place} booking={booking} />}</Rows>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: { flex: 1 },
  disabled: { backgroundColor: theme.surfaceVariant },
}));
