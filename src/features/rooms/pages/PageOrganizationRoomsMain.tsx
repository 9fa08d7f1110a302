import { useIntl } from 'react-intl';
import { hasMembershipRoleRoomsAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchRoomsGet } from '@/data/calls/fetchRoomsGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import {
  useSelectorRoomsByOrganizationIdInProps,
  useSelectorRoomsByOrganizationIdInRouteAssignedLast,
} from '@/data/selectors/rooms';
import { useShownDay } from '@/features/bookings/sections/useShownDay';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { useRecordSearchButtons } from '@/ui/headers/useRecordSearchButtons';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { CalendarDay } from '../calendar/CalendarDay';
import { PageBodyNoRooms } from '../calendar/PageBodyNoRooms';

/** Calendar of a day with all rooms of a location. */
export default function PageOrganizationRoomsMain() {
  useTrackAmplitudePageOpenEvent('Rooms Opened');
  const intl = useIntl();
  const { organization, membership, roleType } = useOrganizationContext();
  const hasAccess = hasMembershipRoleRoomsAccess(roleType, organization);
  const load = useLoad(fetchRoomsGet, { organizationId: organization.id });
  const hasRooms = useSelectorRoomsByOrganizationIdInProps({ organizationId: organization.id }).length > 0;
  const rooms = useSelectorRoomsByOrganizationIdInRouteAssignedLast(useShownDay());
  const findButtons = useRecordSearchButtons(rooms, (roomId) =>
    getPageLink('/suite/organizations/:organizationId/rooms/:roomId', { organizationId: organization.id, roomId }),
  );

  return (
    <>
      <HeaderForPages
        titleText={intl.formatMessage({ defaultMessage: 'Rooms' })}
        rightButtons={hasAccess ? findButtons : []}
      />
      <PageLoadGate
        load={load}
        record={rooms}
        hasAccess={hasAccess}
        connectionErrorText={intl.formatMessage({
          id: 'suite-page-organization-bookings-calendar-get-failure',
          defaultMessage: "Couldn't show rooms. Check the internet and try again.",
        })}
      >
        {() =>
          hasRooms ? (
            <CalendarDay membership={membership} organization={organization} rooms={rooms} />
          ) : (
            <PageBodyNoRooms membership={membership} organizationId={organization.id} />
          )
        }
      </PageLoadGate>
    </>
  );
}
