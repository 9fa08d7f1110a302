import { useIntl } from 'react-intl';
import {
  addDays,
  type DateObject,
  getDateQuerystring,
  getDatesInRange,
  getUtcFromDateObject,
} from '@/data/dates/dates';
import { formatInterval } from '@/data/dates/intervals';
import { getWeekdayLocalized } from '@/data/dates/weekdays';
import { usePolling } from '@/data/hooks/usePolling';
import type { Membership, NetworkMember } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { BookingsLoadStatus } from '@/features/bookings/sections/BookingsLoadStatus';
import { getMediaMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { PageViewColumn100vh } from '@/ui/pages/PageViewColumn100vh';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { fetchBookingsByRoomIdGet } from '../api/fetchBookingsByRoomIdGet';
import { getAxisXItem } from '../rules/axisXItem';
import { getRoomBookingLimitRoom } from '../rules/bookingTimes';
import { CalendarNavigation } from './CalendarNavigation';
import { CalendarRoomTitleDefault } from './CalendarRoomTitleDefault';
import { CalendarTable } from './CalendarTable';
import { getCalendarHours } from './geometry';
import { useCalendarDate } from './useCalendarDate';
import { useOpenBookingModal } from './useOpenBookingModal';

interface CalendarWeekProps {
  membership: Membership | NetworkMember | undefined;
  organization: Organization;
  room: Room;
}

/** Calendar of a room for a week, with a column for each day. */
export function CalendarWeek({ membership, organization, room }: CalendarWeekProps) {
  const intl = useIntl();
  const isWide = usePageWidth() > getMediaMobileMaxWidth();

  const { date, today, setDate, showToday, table } = useCalendarDate();
  const firstDay = addDays(date, -getWeekdayLocalized({ date, intl }));
  const lastDay = addDays(firstDay, 6);
  const axisXItems = getDatesInRange(firstDay, lastDay).map((day, weekday) =>
    getAxisXItem({ day, id: String(weekday), membership, organization, room, today }),
  );

  const startDate = axisXItems[0]?.scheduleFromMsec ?? 0;
  const endDate = axisXItems.at(-1)?.scheduleUntilMsec ?? 0;
  const limit = getRoomBookingLimitRoom(endDate - startDate);
  const bookings = usePolling(fetchBookingsByRoomIdGet, { endDate, limit, roomId: room.id, startDate });
  const openBookingCreate = useOpenBookingModal(organization, bookings);

  const formatDay = (day: DateObject, options: Intl.DateTimeFormatOptions) =>
    intl.formatDate(getUtcFromDateObject(day), { ...options, timeZone: 'UTC' });
  const formatBound = (day: DateObject) =>
    formatDay(day, isWide ? { year: 'numeric', month: 'long', day: 'numeric' } : { month: 'short', day: 'numeric' });

  return (
    <PageViewColumn100vh edges={['bottom', 'left', 'right']}>
      <CalendarNavigation
        title={formatInterval(formatBound(firstDay), formatBound(lastDay))}
        onDateNext={() => setDate(addDays(date, 7))}
        onDatePrev={() => setDate(addDays(date, -7))}
        onDateToday={() => {
          showToday();
          bookings.refresh();
        }}
      />
      <BookingsLoadStatus {...bookings} />
      <CalendarTable
        ref={table}
        axisXItems={axisXItems}
        headerHeight={scaleByFontScale(56)}
        hours={getCalendarHours({ membership, organization })}
        getLabel={({ day }) => formatDay(day, { weekday: 'long', month: 'long', day: 'numeric' })}
        renderColumnTitle={({ day, isDayDisabled }) => (
          <CalendarRoomTitleDefault
            dayOfMonth={day.day}
            weekday={formatDay(day, { weekday: 'long' })}
            isDayDisabled={isDayDisabled}
            isToday={getDateQuerystring(day) === getDateQuerystring(today)}
          />
        )}
        onIntervalFreeTap={openBookingCreate}
      />
    </PageViewColumn100vh>
  );
}
