import { useEffect, useEffectEvent } from 'react';
import {
  addDays,
  type DateObject,
  getDateObjectFromQuerystring,
  getDateQuerystring,
  isDateQuerystringValid,
} from '@/data/helpers/dates';
import { getDateObjectFromInTimezone } from '@/data/helpers/timeZones';
import { usePlace } from '@/data/hooks/place';
import { useClock } from '@/data/hooks/useClock';
import { useRouteParameter } from '@/data/selectors/useRouteParameter';
import { useNavigation } from '@/ui/navigation/useNavigation';

export interface RouteDate {
  date: DateObject;
  /** The day that it is at the location. */
  today: DateObject;
  setDate: (date: DateObject) => void;
}

/** The day that a page shows. Its link holds it; a link without a day, or with none that exists, means today. */
export function useRouteDate(): RouteDate {
  const navigation = useNavigation();
  const { timezoneId } = usePlace().organization;
  const parameter = useRouteParameter('date');
  const todayText = useClock((date) => getDateQuerystring(getDateObjectFromInTimezone({ date, timezoneId })));
  const isRefused = parameter !== undefined && !isDateQuerystringValid(parameter);

  const showToday = useEffectEvent(() => navigation.setParams({ date: todayText }));
  useEffect(() => {
    if (isRefused) showToday();
  }, [isRefused]);

  return {
    // Moving by no day turns the 30th of February into the 1st of March.
    date: addDays(getDateObjectFromQuerystring(parameter && !isRefused ? parameter : todayText), 0),
    today: getDateObjectFromQuerystring(todayText),
    setDate: (date) => navigation.setParams({ date: getDateQuerystring(date) }),
  };
}
