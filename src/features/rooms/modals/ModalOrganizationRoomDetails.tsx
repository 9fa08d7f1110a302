import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchRoomTranslation } from '@/data/calls/translations';
import type { Membership, NetworkMember } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { ResourceDetails } from '@/features/bookings/sections/ResourceDetails';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { CoverImage } from '@/ui/images/CoverImage';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageColumn } from '@/ui/pages/PageColumn';
import { getRoomDetailsOverview } from '../rules/roomDetailsOverview';

type RoomDetailsProps = ModalProps<{
  membership: Membership | NetworkMember | undefined;
  organization: Organization;
  room: Room;
}>;

/** Photo, description and booking rules of a room. */
function ModalOrganizationRoomDetails({ route }: RoomDetailsProps) {
  const { room } = route.params;
  useTrackAmplitudePageOpenEvent('Room Details Opened');
  const intl = useIntl();
  const close = useCloseScreen();

  return (
    <>
      <HeaderForModals titleText={room.title} leftButtons={[getModalCloseButton({ intl, onTap: close })]} />
      <PageBodyScrollView>
        <PageColumn>
          {room.imageUrl && <CoverImage url={room.imageUrl} />}
          <ResourceDetails
            resource={room}
            overview={getRoomDetailsOverview({ ...route.params, intl })}
            textAdminsOnly={intl.formatMessage({ defaultMessage: 'Only administrators can see this room.' })}
            fetchTranslation={(locale) => fetchRoomTranslation({ id: room.id, locale })}
          />
        </PageColumn>
      </PageBodyScrollView>
    </>
  );
}

export default ModalOrganizationRoomDetails;
