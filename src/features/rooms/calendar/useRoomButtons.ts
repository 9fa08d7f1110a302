import { useIntl } from 'react-intl';
import { logGAShareEvent } from '@/data/analytics/appEvents';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import type { Membership, NetworkMember } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { useSelectorNetworkDomain } from '@/data/selectors/network';
import { share } from '@/ui/device/share';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { pageLink } from '@/ui/navigation/pageLink';
import { useSetRoot } from '@/ui/navigation/rootChoice';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { isScreenTabletSize } from '@/ui/pages/isScreenTabletSize';

interface Viewed {
  membership: Membership | NetworkMember | undefined;
  organization: Organization;
  room: Room;
}

/** What the header of a room's calendar offers, once the viewer may see the room. */
export function useRoomButtons(viewed: Viewed | undefined): HeaderButton[] {
  const intl = useIntl();
  const navigation = useNavigation();
  const setRoot = useSetRoot();
  const domain = useSelectorNetworkDomain();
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
      setRoot({ name: 'RootRoomDisplayNative', passProps: { defaultOrganization: organization, defaultRoom: room } }),
  };
  const shareLink: HeaderButton = {
    label: intl.formatMessage({ defaultMessage: 'Share' }),
    icon: 'share',
    onTap: () => {
      trackAmplitudeEvent('Room Calendar Share Tapped', ids);
      logGAShareEvent({ content_type: 'url', item_id: '', method: '' });
      share({ url: domain + pageLink('/suite/organizations/:organizationId/rooms/:roomId', ids) });
    },
  };
  return [...(isAdmin && isScreenTabletSize() ? [roomDisplay] : []), information, shareLink];
}
