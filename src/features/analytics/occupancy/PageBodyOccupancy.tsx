import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { fetchDesksGet } from '@/data/calls/fetchDesksGet';
import { fetchRoomsGet } from '@/data/calls/fetchRoomsGet';
import { formatToday } from '@/data/dates/dateFormats';
import { getDateObjectFromQuerystring, getDateQuerystring } from '@/data/dates/dates';
import { getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClock } from '@/data/hooks/useClock';
import { useLoad } from '@/data/hooks/useLoad';
import { DESK_TYPES_ARRAY } from '@/data/records/desk';
import { useSelectorDesksByOrganizationIdInProps } from '@/data/selectors/desks';
import { useSelectorRoomsByOrganizationIdInProps } from '@/data/selectors/rooms';
import type { ScrollTableHandle } from '@/platform/scrollTable/types';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageViewColumn100vh } from '@/ui/pages/PageViewColumn100vh';
import { SectionLoadStatus } from '@/ui/sections/SectionLoadStatus';
import { getTimelineWindow } from '../rules/timeline';
import { CalendarNavigation } from './CalendarNavigation';
import { OccupancyTimeline } from './OccupancyTimeline';

export function PageBodyOccupancy() {
  const intl = useIntl();
  const { id: organizationId, timezoneId } = useOrganizationContext().organization;
  const dateQuerystringNow = useClock((now) =>
    getDateQuerystring(getDateObjectFromInTimezone({ date: now, timezoneId })),
  );
  const table = useRef<ScrollTableHandle>(null);

  const roomsLoad = useLoad(fetchRoomsGet, { organizationId });
  const desksLoad = useLoad(fetchDesksGet, { organizationId });
  const loads = [roomsLoad, desksLoad];
  const rooms = useSelectorRoomsByOrganizationIdInProps({ organizationId });
  const desks = useSelectorDesksByOrganizationIdInProps({ organizationId });
  const resources = [...rooms, ...DESK_TYPES_ARRAY.flatMap((type) => desks.filter((desk) => desk.type === type))];

  // Wait for both requests: rooms are listed first, and would move the desks.
  if (loads.some(({ isLoading }) => isLoading)) return <PageBodyLoading />;
  if (resources.length === 0) {
    if (loads.some(({ isRefreshing }) => isRefreshing)) return <PageBodyLoading />;
    const error = roomsLoad.error ?? desksLoad.error;
    if (error)
      return (
        <PageBodyError
          error={error}
          connectionErrorText={intl.formatMessage({
            defaultMessage: "Couldn't show resources. Check the internet and try again.",
          })}
          onRetry={() => loads.map(({ reload }) => reload())}
        />
      );
    return <PageBodyNoData text={intl.formatMessage({ defaultMessage: 'No Resources' })} />;
  }

  const timeline = getTimelineWindow(getDateObjectFromQuerystring(dateQuerystringNow));
  return (
    <PageViewColumn100vh edges={['bottom', 'left', 'right']}>
      <CalendarNavigation todayLabel={formatToday({ intl })} onDateToday={() => table.current?.scrollToStart()} />
      {rooms.length === 0 && (
        <SectionLoadStatus
          load={roomsLoad}
          connectionErrorText={intl.formatMessage({
            id: 'suite-page-organization-bookings-calendar-get-failure',
            defaultMessage: "Couldn't show rooms. Check the internet and try again.",
          })}
        />
      )}
      {desks.length === 0 && (
        <SectionLoadStatus
          load={desksLoad}
          connectionErrorText={intl.formatMessage({
            id: 'suite-page-organization-desks-main-get-failure',
            defaultMessage: "Couldn't show desks. Check the internet and try again.",
          })}
        />
      )}
      <OccupancyTimeline ref={table} {...timeline} dateQuerystringNow={dateQuerystringNow} resources={resources} />
    </PageViewColumn100vh>
  );
}
