import { type RefObject, useRef } from 'react';
import { type RouteDate, useRouteDate } from '@/features/bookings/sections/useRouteDate';
import type { ScrollTableHandle } from '@/platform/scrollTable/types';

interface CalendarDate extends RouteDate {
  /** Goes to today, and there to the current time. */
  showToday: () => void;
  /** The table that shows the day. */
  table: RefObject<ScrollTableHandle | null>;
}

/** The day that a calendar shows. */
export function useCalendarDate(): CalendarDate {
  const routeDate = useRouteDate();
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
