import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { hasMembershipRoleRoomsAccess } from '@/data/helpers/access';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorMembershipByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { useSelectorOrganizationByIdInRoute } from '@/data/selectors/organizations';
import { useSelectorRoomsByOrganizationIdInRouteAssignedLast } from '@/data/selectors/rooms';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/screen';
import { PageLadder } from '@/ui/pages/PageLadder';
import { fetchRoomsGet } from '../api/fetchRoomsGet';
import { CalendarDay } from '../calendar/CalendarDay';
import { PageBodyNoRooms } from '../calendar/PageBodyNoRooms';

/** A day of all rooms of a location. */
export default function PageOrganizationRoomsMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/rooms', 'date'>) {
  const { organizationId } = route.params;
  useTrackAmplitudePageOpenEvent('Rooms Opened');
  const intl = useIntl();
  const load = useLoad(fetchRoomsGet, { organizationId });
  const organization = useSelectorOrganizationByIdInRoute();
  const membership = useSelectorMembershipByOrganizationIdAndUserIdInRoute();
  const rooms = useSelectorRoomsByOrganizationIdInRouteAssignedLast();
  const isForbidden = !hasMembershipRoleRoomsAccess(membership?.roleType, organization);
  const isKnown = rooms.length > 0 || !(load.isLoading || load.isRefreshing || load.error);
  const failedText = intl.formatMessage({
    id: 'suite-page-organization-bookings-calendar-get-failure',
    defaultMessage: "Couldn't show rooms. Check the internet and try again.",
  });

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Rooms' })} />
      <PageLadder
        load={load}
        record={isKnown ? organization : undefined}
        isLoginRequired={isForbidden}
        isForbidden={isForbidden}
        missingText={failedText}
        failedText={failedText}
      >
        {(shown) =>
          rooms.length ? (
            <CalendarDay membership={membership} organization={shown} rooms={rooms} />
          ) : (
            <PageBodyNoRooms membership={membership} organizationId={organizationId} />
          )
        }
      </PageLadder>
    </>
  );
}
