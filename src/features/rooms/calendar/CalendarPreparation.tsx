import { View } from 'react-native';
import { BOOKING_PURCHASE_IN_PROCESS, type RoomBooking } from '@/data/records/roomBooking';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { AxisXItem } from '../rules/axisXItem';
import { convertFromPreparationToMin } from '../rules/bookingTimes';
import { BOOKING_WIDTH, type CalendarHours, getBookingPosition } from './geometry';

interface CalendarPreparationProps {
  axisXItem: AxisXItem;
  booking: RoomBooking;
  hours: CalendarHours;
}

/** Preparation time before and after a booking. Rendered behind the booking as a taller block. */
export function CalendarPreparation({ axisXItem, booking, hours }: CalendarPreparationProps) {
  const styles = useStyles();
  const preparation = convertFromPreparationToMin(axisXItem.room.preparationMinutes) * 60_000;
  if (preparation === 0) return null;

  const place = getBookingPosition(axisXItem, hours, {
    startMsec: Date.parse(booking.dateStart) - preparation,
    endMsec: Date.parse(booking.dateEnd) + preparation,
  });
  const isInProcess = booking.purchaseStatus === BOOKING_PURCHASE_IN_PROCESS;
  return <View style={[styles.block, isInProcess && styles.inProcess, place]} />;
}

const useStyles = makeStyles((theme) => ({
  block: {
    position: 'absolute',
    width: BOOKING_WIDTH,
    borderRadius: 2,
    borderColor: theme.surfaceVariant,
    backgroundColor: theme.surfaceVariant,
    pointerEvents: 'none',
  },
  inProcess: { borderWidth: 1, backgroundColor: theme.background },
}));
