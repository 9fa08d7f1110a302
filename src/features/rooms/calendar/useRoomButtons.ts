import { useIntl } from 'react-intl';
import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import type { Membership, NetworkMember } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { useShareButton } from '@/ui/headers/useShareButton';
import { activeKiosk } from '@/ui/navigation/activeKiosk';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { isScreenTabletSize } from '@/ui/pages/isScreenTabletSize';

interface RoomAndViewer {
  membership: Membership | NetworkMember | undefined;
  organization: Organization;
  room: Room;
}

/** Returns the header buttons of a room's calendar. Empty if the viewer has no access to the room. */
export function useRoomButtons(viewed: RoomAndViewer | undefined): HeaderButton[] {
  const intl = useIntl();
  const navigation = useNavigation();
  const getShareButton = useShareButton();
  if (!viewed) return [];

  const { membership, organization, room } = viewed;
  const isAdmin = isMembershipRoleTypeAdmin(membership?.roleType);
  const ids = { organizationId: organization.id, roomId: room.id };

  const information: HeaderButton = {
    label: intl.formatMessage({ defaultMessage: 'Information' }),
    icon: 'info-outline',
    showInContextMenu: isAdmin,
    onTap: () => navigation.navigate('ModalOrganizationRoomDetails', viewed),
  };
  const roomDisplay: HeaderButton = {
    label: intl.formatMessage({ defaultMessage: 'Room Display' }),
    showInContextMenu: true,
    onTap: () =>
      activeKiosk.set({
        name: 'RootRoomDisplayNative',
        passProps: { defaultOrganization: organization, defaultRoom: room },
      }),
  };
  const share = getShareButton({
    href: getPageLink('/suite/organizations/:organizationId/rooms/:roomId', ids),
    eventName: 'Room Calendar Share Tapped',
    ids,
  });
  return [...(isAdmin && isScreenTabletSize() ? [roomDisplay] : []), information, share];
}
