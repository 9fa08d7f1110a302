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
  /** The very first answer is still to come. */
  isFirstAwaited: boolean;
  /** How the answer for the day stands. Until it is known, these are the bookings of the day shown before. */
  load: PollingState;
}

/** What is booked on a day at the location around. */
export function useDeskBookings(date: DateObject): DeskBookings {
  const dispatch = useAppDispatch();
  const viewer = useViewer();
  const { id: organizationId, timezoneId } = useOrganizationContext().organization;
  const day = getDateQuerystring(date);

  const getStretch = (dayText: string) => {
    const zonedDay = { dateObject: getDateObjectFromQuerystring(dayText), timezoneId };
    return { fromMsec: getDateStartInTimezone(zonedDay), untilMsec: getDateEndInTimezone(zonedDay) };
  };
  const fetchDay = async (dayText: string) => {
    const { fromMsec, untilMsec } = getStretch(dayText);
    const [startDate, endDate] = [new Date(fromMsec).toISOString(), new Date(untilMsec).toISOString()];
    const stretch = { startDate, endDate, organizationRef: organizationId };
    await dispatch(fetchDeskBookingsByOrganizationRefGet(stretch));
  };

  const {
    response,
    error,
    isLoading,
    reload: refresh,
  } = usePageResponse(
    async (question) => {
      await fetchDay(question.day);
      return question;
    },
    { day, viewer },
  );
  const hasResponse = response?.day === day && isDeepEqual(response.viewer, viewer);
  const shownDay = (isLoading && response?.day) || day;
  return {
    deskBookings: useSelectorDeskBookingsByDate({ organizationId, ...getStretch(shownDay) }),
    isFirstAwaited: isLoading && !response,
    load: { isLoading, hasResponse, error, refresh },
  };
}
