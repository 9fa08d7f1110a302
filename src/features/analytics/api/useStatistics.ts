import { get } from '@/data/api/requests';
import { getDateQuerystring } from '@/data/dates/dates';
import { getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClock } from '@/data/hooks/useClock';
import { useFetch } from '@/data/hooks/useFetch';
import {
  type DetailedStatistics,
  type OverviewStatistics,
  type StatisticsArea,
  statisticsPaths,
} from '@/data/records/statistics';

export const useOverviewStatistics = <Area extends StatisticsArea>(area: Area) =>
  useStatistics<OverviewStatistics[Area]>(area, 'overview');

export const useDetailedStatistics = <Area extends keyof DetailedStatistics>(area: Area) =>
  useStatistics<DetailedStatistics[Area]>(area, 'detailed');

/** Fetches the statistics of an area, and refetches them at midnight in the location's time zone. */
function useStatistics<Result extends object>(area: StatisticsArea, kind: 'overview' | 'detailed') {
  const { id: organizationRef, timezoneId } = useOrganizationContext().organization;
  const today = useClock((now) => getDateQuerystring(getDateObjectFromInTimezone({ date: now, timezoneId })));
  const { path } = get(`${statisticsPaths[area]}/analytics/${kind}`, { organizationRef });
  return useFetch<Result>(path, today);
}
