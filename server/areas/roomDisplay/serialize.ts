import { hasMembershipVisibilityAccess } from '@/data/access/access';
import { getDateEndInTimezone, getDateObjectFromInTimezone, getDateStartInTimezone } from '@/data/dates/timeZones';
import { MEMBER_ROLE_TYPE } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import type { RoomDisplayBooking, RoomDisplayRecords } from '@/data/records/roomDisplay';
import { nameVisibilities } from '@/data/records/user';
import { VISIBILITY_TYPE_MEMBERS } from '@/data/records/visibility';
import { formatUserName } from '@/data/texts/names';
import { getBusyInterval, getOpeningHoursToday } from '@/features/kiosks/roomDisplay/busyInterval';
import type { Data } from '../../data/data';
import { overlapsRange, sortByDate } from '../../history';
import { serializeOrganization } from '../organizations/serialize';
import { serializeRoom } from '../rooms/serialize';

/** A room and its bookings today. Contains only public fields, because everybody can read the display. */
export function serializeRoomDisplay(data: Data, organization: Organization, room: Room): RoomDisplayRecords {
  const now = Date.now();
  const { timezoneId } = organization;
  const day = { dateObject: getDateObjectFromInTimezone({ date: now, timezoneId }), timezoneId };
  const today = { from: getDateStartInTimezone(day), until: getDateEndInTimezone(day) };
  const bookings = sortByDate(
    data.roomBookings.filter(
      ({ dateEnd, dateStart, deleteDate, roomRef }) =>
        roomRef === room.id && !deleteDate && overlapsRange(dateStart, dateEnd, today),
    ),
    ({ dateStart }) => dateStart,
    'dateStart:asc',
  );
  const { roomAvailableUntilTimestamp: closes } = getOpeningHoursToday(organization, now);
  return {
    organization: serializeOrganization({ data, viewer: undefined }, organization),
    room: {
      ...serializeRoom({ data, viewer: undefined }, room),
      availability: getBusyInterval(bookings, now, closes) ?? null,
    },
    roomBookings: bookings.map((booking) => serializeRoomDisplayBooking(data, booking)),
  };
}

/** Contains the title and the booker's name only if all members of the location can see them. */
function serializeRoomDisplayBooking(data: Data, booking: Data['roomBookings'][number]): RoomDisplayBooking {
  const { id, title, dateStart, dateEnd, isCheckInRequired, isCheckedIn } = booking;
  const booker = data.accounts.find(({ userRef }) => userRef === booking.userRefOwner)?.user;
  const isShown = (visibility = VISIBILITY_TYPE_MEMBERS as string) =>
    hasMembershipVisibilityAccess(MEMBER_ROLE_TYPE, visibility);
  return {
    id,
    dateStart,
    dateEnd,
    isCheckInRequired,
    isCheckedIn,
    ...(isShown(booker?.bookingTitleVisibilityType) && { title }),
    ...(isShown(nameVisibilities.get(booker?.profileInBookingsVisibility ?? '')) && {
      userName: formatUserName(booker),
    }),
  };
}
