import { type DateObject, getDateObjectFromQuerystring, getDateQuerystring } from '@/data/helpers/dates';
import { isDeepEqual } from '@/data/helpers/deepEqual';
import { getDateEndInTimezone, getDateStartInTimezone } from '@/data/helpers/timeZones';
import { usePlace, useViewer } from '@/data/hooks/place';
import { usePageAnswer } from '@/data/hooks/usePageAnswer';
import type { RepeatedCall } from '@/data/hooks/useRepeatedCall';
import type { DeskBooking } from '@/data/records/deskBooking';
import { useSelectorDeskBookingsByDate } from '@/data/selectors/deskBookings';
import { useAppDispatch } from '@/data/store/hooks';
import { fetchDeskBookingsByOrganizationRefGet } from '../api/fetchDeskBookingsByOrganizationRefGet';

interface DeskBookings {
  deskBookings: DeskBooking[];
  /** The very first answer is still to come. */
  isFirstAwaited: boolean;
  /** How the answer for the day stands. Until it is known, these are the bookings of the day shown before. */
  load: RepeatedCall;
}

/** What is booked on a day at the location around. */
export function useDeskBookings(date: DateObject): DeskBookings {
  const dispatch = useAppDispatch();
  const viewer = useViewer();
  const { id: organizationId, timezoneId } = usePlace().organization;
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
    answer: answered,
    error,
    isLoading,
    reload: refresh,
  } = usePageAnswer(
    async (question) => {
      await fetchDay(question.day);
      return question;
    },
    { day, viewer },
  );
  const isKnown = answered?.day === day && isDeepEqual(answered.viewer, viewer);
  const shownDay = (isLoading && answered?.day) || day;
  return {
    deskBookings: useSelectorDeskBookingsByDate({ organizationId, ...getStretch(shownDay) }),
    isFirstAwaited: isLoading && !answered,
    load: { isLoading, isKnown, error, refresh },
  };
}
