import { get } from '@/data/api/requests';
import { useFetch } from '@/data/api/useFetch';
import { getDateQuerystring } from '@/data/dates/dates';
import { getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClock } from '@/data/hooks/useClock';
import { type DetailedFigures, type FigureArea, figurePaths, type OverviewFigures } from '@/data/records/figures';

export const useOverviewFigures = <Area extends FigureArea>(area: Area) =>
  useFigures<OverviewFigures[Area]>(area, 'overview');

export const useDetailedFigures = <Area extends keyof DetailedFigures>(area: Area) =>
  useFigures<DetailedFigures[Area]>(area, 'detailed');

/** Fetches the figures of an area, and refetches them at midnight in the location's time zone. */
function useFigures<Result extends object>(area: FigureArea, kind: 'overview' | 'detailed') {
  const { id: organizationRef, timezoneId } = useOrganizationContext().organization;
  const today = useClock((now) => getDateQuerystring(getDateObjectFromInTimezone({ date: now, timezoneId })));
  const { path } = get(`${figurePaths[area]}/analytics/${kind}`, { organizationRef });
  return useFetch<Result>(path, today);
}
