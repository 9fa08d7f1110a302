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
import type { DayBounds } from '@/data/selectors/createResourceSelectors';
import { useRouteParameter } from '@/data/selectors/useRouteParameter';
import { useNavigation } from '@/ui/navigation/useNavigation';

export interface ShownDay extends DayBounds {
  date: DateObject;
  /** The current day at the location. */
  today: DateObject;
  setDate: (date: DateObject) => void;
}

/** Returns the selected day of a page. It is stored in the URL, and defaults to today if it is missing or invalid. */
export function useShownDay(): ShownDay {
  const navigation = useNavigation();
  const { timezoneId } = useOrganizationContext().organization;
  const parameter = useRouteParameter('date');
  const todayText = useClock((date) => getDateQuerystring(getDateObjectFromInTimezone({ date, timezoneId })));
  const isInvalid = parameter !== undefined && !isDateQuerystringValid(parameter);

  const showToday = useEffectEvent(() => navigation.setParams({ date: todayText }));
  useEffect(() => {
    if (isInvalid) showToday();
  }, [isInvalid]);

  // Adding 0 days normalizes dates that don't exist, such as February 30 to March 1.
  const date = addDays(getDateObjectFromQuerystring(parameter && !isInvalid ? parameter : todayText), 0);
  const day = { dateObject: date, timezoneId };
  return {
    date,
    dayStart: getDateStartInTimezone(day),
    dayEnd: getDateEndInTimezone(day),
    today: getDateObjectFromQuerystring(todayText),
    setDate: (chosen) => navigation.setParams({ date: getDateQuerystring(chosen) }),
  };
}
