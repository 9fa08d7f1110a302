import { useIntl } from 'react-intl';
import { hasMembershipInNetwork } from '@/data/access/access';
import { getDateConfig } from '@/data/dates/dateFormats';
import { addDays, getUtcFromDateObject } from '@/data/dates/dates';
import { usePolling } from '@/data/hooks/usePolling';
import type { Membership, NetworkMember } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { getScheduleDateFrom, getScheduleDateTo } from '@/features/bookings/rules/schedule';
import { BookingsLoadStatus } from '@/features/bookings/sections/BookingsLoadStatus';
import { showDateDialog } from '@/platform/dialogs';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageViewColumn100vh } from '@/ui/pages/PageViewColumn100vh';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { fetchBookingsByOrganizationRefGet } from '../api/fetchBookingsByOrganizationRefGet';
import { type AxisXItem, getAxisXItem } from '../rules/axisXItem';
import { displayRoomPriceLabel } from '../rules/roomPrices';
import { CalendarColumnTitle } from './CalendarColumnTitle';
import { CalendarNavigation } from './CalendarNavigation';
import { CalendarTable } from './CalendarTable';
import { COLUMN_WIDTH, getCalendarHours } from './geometry';
import { PageBodyNoRooms } from './PageBodyNoRooms';
import { useCalendarDate } from './useCalendarDate';
import { useOpenBookingModal } from './useOpenBookingModal';

const PICTURE_HEIGHT = (COLUMN_WIDTH - 8) / 2;
/** Height of a room's name, seats and price below its image. */
const TEXTS_HEIGHT = 58;

interface CalendarDayProps {
  membership: Membership | NetworkMember | undefined;
  organization: Organization;
  /** Rooms that the viewer can book on the selected day. */
  rooms: Room[];
}

/** Calendar of a day, with a column for each room. */
export function CalendarDay({ membership, organization, rooms }: CalendarDayProps) {
  const intl = useIntl();
  const navigation = useNavigation();

  const { date, today, setDate, showToday, table } = useCalendarDate();
  const axisXItems = rooms.map((room) =>
    getAxisXItem({ day: date, id: room.id, membership, organization, room, today }),
  );
  const bookings = usePolling(fetchBookingsByOrganizationRefGet, {
    endDate: getScheduleDateTo({ membership, organization }, date),
    organizationRef: organization.id,
    startDate: getScheduleDateFrom({ membership, organization }, date),
  });
  const openBookingCreate = useOpenBookingModal(organization, bookings);

  const pickDate = async () => {
    const picked = await showDateDialog({ date });
    if (picked) setDate(picked);
  };

  // Create these outside of the condition below: the React Compiler doesn't memoize values inside conditions, so all
  // columns would re-render after each response.
  const hours = getCalendarHours({ membership, organization });
  const renderColumnTitle = ({ isDayDisabled, room }: AxisXItem) => (
    <CalendarColumnTitle
      isDayDisabled={isDayDisabled}
      room={room}
      textPrice={displayRoomPriceLabel({
        intl,
        organization,
        room,
        userHasMembershipInNetwork: hasMembershipInNetwork(membership?.roleType),
      })}
      onInformationTap={() => navigation.navigate('ModalOrganizationRoomDetails', { membership, organization, room })}
    />
  );

  return (
    <PageViewColumn100vh edges={['bottom', 'left', 'right']}>
      <CalendarNavigation
        title={intl.formatDate(getUtcFromDateObject(date), getDateConfig('UTC'))}
        onTitleTap={pickDate}
        onDateNext={() => setDate(addDays(date, 1))}
        onDatePrev={() => setDate(addDays(date, -1))}
        onDateToday={() => {
          showToday();
          bookings.refresh();
        }}
      />
      <BookingsLoadStatus {...bookings} />
      {rooms.length > 0 ? (
        <CalendarTable
          ref={table}
          axisXItems={axisXItems}
          headerHeight={PICTURE_HEIGHT + scaleByFontScale(TEXTS_HEIGHT)}
          hours={hours}
          getLabel={({ room }) => room.title}
          renderColumnTitle={renderColumnTitle}
          onIntervalFreeTap={openBookingCreate}
        />
      ) : (
        <PageBodyNoRooms membership={membership} organizationId={organization.id} />
      )}
    </PageViewColumn100vh>
  );
}
