import { isDeepEqual } from '@/data/comparison/deepEqual';
import { type DateObject, getDateObjectFromQuerystring, getDateQuerystring } from '@/data/dates/dates';
import { getDateEndInTimezone, getDateStartInTimezone } from '@/data/dates/timeZones';
import { useOrganizationContext, useViewer } from '@/data/hooks/organizationContext';
import { usePageResponse } from '@/data/hooks/usePageResponse';
import type { PollingState } from '@/data/hooks/usePolling';
import type { DeskBooking } from '@/data/records/deskBooking';
import { useSelectorDeskBookingsByDate } from '@/data/selectors/deskBookings';
import { useAppDispatch } from '@/data/store/hooks';
import { fetchDeskBookingsByOrganizationRefGet } from '../api/fetchDeskBookingsByOrganizationRefGet';

interface DeskBookings {
  deskBookings: DeskBooking[];
  /** Whether the very first response is pending. */
  isFirstAwaited: boolean;
  /** Loading state of the selected day. While it is loading, `deskBookings` are those of the previous day. */
  load: PollingState;
}

/** Returns the desk bookings of the current location on a day. */
export function useDeskBookings(date: DateObject): DeskBookings {
  const dispatch = useAppDispatch();
  const viewer = useViewer();
  const { id: organizationId, timezoneId } = useOrganizationContext().organization;
  const day = getDateQuerystring(date);

  const getPeriod = (dayText: string) => {
    const zonedDay = { dateObject: getDateObjectFromQuerystring(dayText), timezoneId };
    return { fromMsec: getDateStartInTimezone(zonedDay), untilMsec: getDateEndInTimezone(zonedDay) };
  };
  const fetchDay = async (dayText: string) => {
    const { fromMsec, untilMsec } = getPeriod(dayText);
    const [startDate, endDate] = [new Date(fromMsec).toISOString(), new Date(untilMsec).toISOString()];
    const period = { startDate, endDate, organizationRef: organizationId };
    await dispatch(fetchDeskBookingsByOrganizationRefGet(period));
  };

  const {
    response,
    error,
    isLoading,
    reload: refresh,
  } = usePageResponse(
    async (request) => {
      await fetchDay(request.day);
      return request;
    },
    { day, viewer },
  );
  const hasResponse = response?.day === day && isDeepEqual(response.viewer, viewer);
  const shownDay = (isLoading && response?.day) || day;
  return {
    deskBookings: useSelectorDeskBookingsByDate({ organizationId, ...getPeriod(shownDay) }),
    isFirstAwaited: isLoading && !response,
    load: { isLoading, hasResponse, error, refresh },
  };
}
