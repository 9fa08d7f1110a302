import { createSelector } from 'reselect';
import { getResourceIsAssignedToMe, hasResourcesAccess } from '@/data/helpers/access';
import { getSortedResources } from '@/data/helpers/resources';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { selectMembershipByOrganizationId } from './memberships';
import { selectOfOrganization } from './selectOfOrganization';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';

const selectRooms = (state: RootState) => state.roomsReducers.rooms;

export const selectRoomById = (state: RootState, roomId: string | undefined) =>
  selectRooms(state).find(({ id }) => id === roomId);

const selectRoomsByOrganizationId = createSelector(
  [selectOfOrganization(selectRooms), selectMembershipByOrganizationId],
  (rooms, membership) => getSortedResources(rooms.filter((room) => hasResourcesAccess({ membership, resource: room }))),
);

const selectRoomsBookable = createSelector(
  [selectRoomsByOrganizationId, selectMembershipByOrganizationId],
  (rooms, membership) =>
    rooms.filter((room) => !room.companies?.length || getResourceIsAssignedToMe({ membership, resource: room })),
);

/** The room that the page around is about. */
export const useSelectorRoomByIdInRoute = () => useRecordInRoute(selectRooms, 'roomId');

/** The rooms of a location that the viewer may see, by title. */
export const useSelectorRoomsByOrganizationIdInProps = ({ organizationId }: { organizationId: string | undefined }) =>
  useAppSelector((state) => selectRoomsByOrganizationId(state, organizationId));

/** The same without the rooms of other companies, which administrators see but don't book. */
export function useSelectorRoomsByOrganizationIdInRouteAssignedLast() {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectRoomsBookable(state, organizationId));
}
