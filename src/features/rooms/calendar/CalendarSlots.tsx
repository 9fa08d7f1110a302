import { type KeyboardEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { Platform, StyleSheet, View } from 'react-native';
import { getServerTime } from '@/data/api/serverClock';
import { getTimeConfig } from '@/data/dates/dateFormats';
import { useClock } from '@/data/hooks/useClock';
import type { RoomBooking } from '@/data/records/roomBooking';
import { getTouchOffsetY } from '@/platform/touches';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { makeStyles } from '@/ui/theme/makeStyles';
import { noFocusRingStyle } from '@/ui/theme/noFocusRingStyle';
import type { AxisXItem } from '../rules/axisXItem';
import { getLocalMinutes, getTimestampOfLocalTime } from '../rules/localTime';
import { getDefaultBookingTimes, isCalendarSlotDisabled } from '../rules/slotProposal';
import { BOOKING_WIDTH, type CalendarHours, getBookingRowHeight } from './geometry';

export interface CalendarSlotsProps {
  axisXItem: AxisXItem;
  hours: CalendarHours;
  label: string;
  /** Bookings in the column. */
  schedule: RoomBooking[];
  /** Undefined until the bookings are loaded: all slots would look available. */
  onIntervalFreeTap?: (axisXItem: AxisXItem, proposal: ReturnType<typeof getDefaultBookingTimes>) => void;
}

/**
 * Available slots of a column. They are a single control: a tap books the slot at its position, while keyboards and
 * screen readers step through the available slots like through the values of a slider.
 */
export function CalendarSlots({ axisXItem, hours, label, schedule, onIntervalFreeTap }: CalendarSlotsProps) {
  const intl = useIntl();
  const styles = useStyles();
  const [selected, setSelected] = useState<number>();
  const { isDayDisabled, room, timezoneId } = axisXItem;

  const step = room.bookingStepMinutes;
  const lastSlot = Math.floor((hours.untilMinutes - hours.fromMinutes) / step) - 1;
  const getFreeDate = (slot: number) => {
    const dateSelectedMsec = getTimestampOfLocalTime(axisXItem, hours.fromMinutes + slot * step);
    if (dateSelectedMsec === undefined) return undefined;
    return isCalendarSlotDisabled({ axisXItem, schedule, dateSelectedMsec }) ? undefined : dateSelectedMsec;
  };
  const findFreeSlot = (slot: number, direction: 1 | -1) => {
    while (slot >= 0 && slot <= lastSlot && getFreeDate(slot) === undefined) slot += direction;
    return slot >= 0 && slot <= lastSlot ? slot : undefined;
  };

  const slotNow = useClock((now) => Math.floor((getLocalMinutes(axisXItem, now) - hours.fromMinutes) / step));
  const isClosed = isDayDisabled || !onIntervalFreeTap;
  // Fall back to past slots: tapping one shows why it can't be booked.
  const current = isClosed ? undefined : (findFreeSlot(selected ?? Math.max(slotNow, 0), 1) ?? findFreeSlot(0, 1));
  const isFull = current === undefined;
  const currentDate = isFull ? undefined : getFreeDate(current);

  const select = (direction: 1 | -1) => {
    if (current !== undefined) setSelected(findFreeSlot(current + direction, direction) ?? current);
  };
  const book = (dateSelectedMsec: number | undefined) => {
    if (dateSelectedMsec !== undefined)
      onIntervalFreeTap?.(
        axisXItem,
        getDefaultBookingTimes({ axisXItem, schedule, dateSelectedMsec, now: getServerTime() }),
      );
  };
  const actions: Record<string, () => void> = {
    ArrowUp: () => select(-1),
    ArrowDown: () => select(1),
    ' ': () => book(currentDate),
    decrement: () => select(-1),
    increment: () => select(1),
    activate: () => book(currentDate),
  };

  return (
    <TouchableRipple
      label={label}
      role={isFull ? 'button' : 'slider'}
      aria-valuetext={currentDate ? intl.formatDate(currentDate, getTimeConfig(timezoneId)) : undefined}
      accessibilityActions={ACCESSIBILITY_ACTIONS}
      onAccessibilityAction={({ nativeEvent }) => actions[nativeEvent.actionName]?.()}
      onTap={(event) => {
        const top = getTouchOffsetY(event);
        book(top === undefined ? currentDate : getFreeDate(Math.floor(top / getBookingRowHeight(step))));
      }}
      onBlur={() => setSelected(undefined)}
      isRippleHidden
      isDisabled={isFull}
      style={[StyleSheet.absoluteFill, noFocusRingStyle]}
      {...{
        onKeyDown: (event: KeyboardEvent) => {
          const act = actions[event.key];
          if (!act) return;
          event.preventDefault();
          act();
        },
        // Tab moves the focus on `keydown`, so its `keyup` event reaches the newly focused column.
        onKeyUp: ({ key }: KeyboardEvent) => key === 'Tab' && setSelected(current),
      }}
    >
      {selected !== undefined && current !== undefined && (
        <View
          key={current}
          ref={scrollIntoView}
          style={[styles.selected, { top: getBookingRowHeight(current * step), height: getBookingRowHeight(step) }]}
        />
      )}
    </TouchableRipple>
  );
}

/** iOS supports these actions through the role, and would announce them a second time. */
const ACCESSIBILITY_ACTIONS =
  Platform.OS === 'ios' ? undefined : [{ name: 'decrement' }, { name: 'increment' }, { name: 'activate' }];

/** Only defined in browsers, which are also the only platform where a keyboard moves the selection. */
const scrollIntoView = (view: (View & Partial<Pick<HTMLElement, 'scrollIntoView'>>) | null) =>
  view?.scrollIntoView?.({ block: 'nearest' });

const useStyles = makeStyles((theme) => ({
  selected: {
    position: 'absolute',
    width: BOOKING_WIDTH,
    borderRadius: 2,
    borderWidth: 2,
    borderColor: theme.primary,
    backgroundColor: theme.primary5,
    pointerEvents: 'none',
  },
}));
