import { useIntl } from 'react-intl';
import { fetchRoomDelete } from '@/data/calls/fetchRoomDelete';
import { fetchRoomsGet } from '@/data/calls/fetchRoomsGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { formatCompanies } from '@/data/selectors/companies';
import { useSelectorRoomsByOrganizationIdInProps } from '@/data/selectors/rooms';
import { useAppDispatch } from '@/data/store/hooks';
import { getRoomListPrice } from '@/features/rooms/rules/roomPrices';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { SectionRecords } from '@/ui/sections/SectionRecords';

/** Rooms of a location. Shows the companies that a room is assigned to, or else its price. */
export function SectionRooms() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { organization } = useOrganizationContext();
  const organizationId = organization.id;
  const load = useLoad(fetchRoomsGet, { organizationId });
  const rooms = useSelectorRoomsByOrganizationIdInProps({ organizationId });

  return (
    <SectionRecords
      header={intl.formatMessage({ defaultMessage: 'Rooms' })}
      records={rooms}
      load={load}
      getLabel={({ title }) => title}
      getValue={(room) =>
        room.companies?.length ? formatCompanies(intl, room.companies) : getRoomListPrice(intl, organization, room)
      }
      labelAdd={intl.formatMessage({ defaultMessage: 'Add' })}
      onAdd={() => navigation.navigate('ModalOrganizationRoomCreate', { organization })}
      onEdit={(room) => navigation.navigate('ModalOrganizationRoomEdit', { organization, room })}
      deletion={{
        title: intl.formatMessage({ defaultMessage: 'Delete Room' }),
        text: intl.formatMessage({
          id: 'alert-confirmation-organization-property-delete-text',
          defaultMessage:
            'Are you sure you want to delete this room? All bookings will be deleted without refunds. This action is irreversible.',
        }),
        remove: ({ id }) => dispatch(fetchRoomDelete({ roomId: id })),
      }}
    />
  );
}
