import { type RefObject, useRef } from 'react';
import { type ShownDay, useShownDay } from '@/features/bookings/sections/useShownDay';
import type { ScrollTableHandle } from '@/platform/scrollTable/types';

interface CalendarDate extends ShownDay {
  /** Goes to today, and there to the current time. */
  showToday: () => void;
  /** The table that shows the day. */
  table: RefObject<ScrollTableHandle | null>;
}

/** The day that a calendar shows. */
export function useCalendarDate(): CalendarDate {
  const routeDate = useShownDay();
  const table = useRef<ScrollTableHandle>(null);
  return {
    ...routeDate,
    showToday: () => {
      routeDate.setDate(routeDate.today);
      // By the next frame the table shows today.
      requestAnimationFrame(() => table.current?.scrollToStart());
    },
    table,
  };
}
