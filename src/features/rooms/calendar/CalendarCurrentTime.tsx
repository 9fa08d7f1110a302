import { View } from 'react-native';
import { isTimeInBetween } from '@/data/dates/intervals';
import { useClock } from '@/data/hooks/useClock';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { AxisXItem } from '../rules/axisXItem';
import { type CalendarHours, COLUMN_WIDTH, getBookingPosition } from './geometry';

interface CalendarCurrentTimeProps {
  axisXItems: AxisXItem[];
  hours: CalendarHours;
}

export function CalendarCurrentTime({ axisXItems, hours }: CalendarCurrentTimeProps) {
  const styles = useStyles();
  const now = useClock((minute) => minute);
  const isOpen = ({ scheduleFromMsec, scheduleUntilMsec }: AxisXItem) =>
    isTimeInBetween(scheduleFromMsec, now, scheduleUntilMsec);

  const first = axisXItems.find(isOpen);
  if (!first) return null;
  const { top } = getBookingPosition(first, hours, { startMsec: now, endMsec: now });
  const place = {
    top,
    left: axisXItems.indexOf(first) * COLUMN_WIDTH,
    width: axisXItems.filter(isOpen).length * COLUMN_WIDTH,
  };
  return <View style={[styles.line, place]} />;
}

const useStyles = makeStyles((theme) => ({
  line: { position: 'absolute', height: 2, backgroundColor: theme.error, pointerEvents: 'none' },
}));
