import { type RefObject, useEffect, useRef } from 'react';
import {
  addDays,
  type DateObject,
  getDateObjectFromQuerystring,
  getDateQuerystring,
  isDateQuerystringValid,
} from '@/data/helpers/dates';
import { getDateObjectFromInTimezone } from '@/data/helpers/timeZones';
import { useClock } from '@/data/hooks/useClock';
import { useRouteParameter } from '@/data/selectors/useRouteParameter';
import type { ScrollTableHandle } from '@/platform/scrollTable/types';
import { useNavigation } from '@/ui/navigation/useNavigation';

interface CalendarDate {
  date: DateObject;
  /** The day that it is at the location. */
  today: DateObject;
  setDate: (date: DateObject) => void;
  /** Goes to today, and there to the current time. */
  showToday: () => void;
  /** The table that shows the day. */
  table: RefObject<ScrollTableHandle | null>;
}

/** The day that a calendar shows. The page's link holds it; a link without a day, or with none that exists, means today. */
export function useCalendarDate(timezoneId: string): CalendarDate {
  const navigation = useNavigation();
  const parameter = useRouteParameter('date');
  const todayText = useClock((date) => getDateQuerystring(getDateObjectFromInTimezone({ date, timezoneId })));
  const table = useRef<ScrollTableHandle>(null);
  const isRefused = parameter !== undefined && !isDateQuerystringValid(parameter);

  useEffect(() => {
    if (isRefused) navigation.setParams({ date: todayText });
  }, [isRefused]);

  const setDate = (date: DateObject) => navigation.setParams({ date: getDateQuerystring(date) });

  return {
    // Moving by no day turns the 30th of February into the 1st of March.
    date: addDays(getDateObjectFromQuerystring(parameter && !isRefused ? parameter : todayText), 0),
    today: getDateObjectFromQuerystring(todayText),
    setDate,
    showToday: () => {
      setDate(getDateObjectFromQuerystring(todayText));
      // By the next frame the table shows today.
      requestAnimationFrame(() => table.current?.scrollToStart());
    },
    table,
  };
}
