import { useEffect, useEffectEvent } from 'react';
import {
  addDays,
  type DateObject,
  getDateObjectFromQuerystring,
  getDateQuerystring,
  isDateQuerystringValid,
} from '@/data/dates/dates';
import { getDateEndInTimezone, getDateObjectFromInTimezone, getDateStartInTimezone } from '@/data/dates/timeZones';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClock } from '@/data/hooks/useClock';
import type { DayBounds } from '@/data/selectors/selectResources';
import { useRouteParameter } from '@/data/selectors/useRouteParameter';
import { useNavigation } from '@/ui/navigation/useNavigation';

export interface ShownDay extends DayBounds {
  date: DateObject;
  /** The day that it is at the location. */
  today: DateObject;
  setDate: (date: DateObject) => void;
}

/** The day that a page shows. Its link holds it; a link without a day, or with none that exists, means today. */
export function useShownDay(): ShownDay {
  const navigation = useNavigation();
  const { timezoneId } = useOrganizationContext().organization;
  const parameter = useRouteParameter('date');
  const todayText = useClock((date) => getDateQuerystring(getDateObjectFromInTimezone({ date, timezoneId })));
  const isRefused = parameter !== undefined && !isDateQuerystringValid(parameter);

  const showToday = useEffectEvent(() => navigation.setParams({ date: todayText }));
  useEffect(() => {
    if (isRefused) showToday();
  }, [isRefused]);

  // Moving by no day turns the 30th of February into the 1st of March.
  const date = addDays(getDateObjectFromQuerystring(parameter && !isRefused ? parameter : todayText), 0);
  const day = { dateObject: date, timezoneId };
  return {
    date,
    dayStart: getDateStartInTimezone(day),
    dayEnd: getDateEndInTimezone(day),
    today: getDateObjectFromQuerystring(todayText),
    setDate: (chosen) => navigation.setParams({ date: getDateQuerystring(chosen) }),
  };
}
