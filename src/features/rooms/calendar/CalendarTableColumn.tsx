import { View } from 'react-native';
import { useSelectorRoomSchedule } from '@/data/selectors/roomBookings';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { AxisXItem } from '../rules/axisXItem';
import { CalendarAppointment } from './CalendarAppointment';
import { CalendarPreparation } from './CalendarPreparation';
import { CalendarSlots, type CalendarSlotsProps } from './CalendarSlots';

export interface CalendarTableColumnProps extends Pick<CalendarSlotsProps, 'hours' | 'onIntervalFreeTap'> {
  axisXItem: AxisXItem;
  /** What screen readers call a column. */
  getLabel: (axisXItem: AxisXItem) => string;
}

/** Draws anew only when something changes that takes place in it. */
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
      {schedule.map((booking) => (
        <CalendarPreparation key={booking.id} {...place} booking={booking} />
      ))}
      {schedule.map((booking) => (
        <CalendarAppointment key={booking.id} {...place} booking={booking} />
      ))}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: { flex: 1 },
  disabled: { backgroundColor: theme.surfaceVariant },
}));
