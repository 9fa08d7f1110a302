import { type RefObject, useRef } from 'react';
import { type ShownDay, useShownDay } from '@/features/bookings/sections/useShownDay';
import type { ScrollTableHandle } from '@/platform/scrollTable/types';

interface CalendarDateState extends ShownDay {
  /** Selects today, and scrolls to the current time. */
  showToday: () => void;
  table: RefObject<ScrollTableHandle | null>;
}

export function useCalendarDate(): CalendarDateState {
  const routeDate = useShownDay();
  const table = useRef<ScrollTableHandle>(null);
  return {
    ...routeDate,
    showToday: () => {
      routeDate.setDate(routeDate.today);
      // The table doesn't show today before the next frame.
      requestAnimationFrame(() => table.current?.scrollToStart());
    },
    table,
  };
}
