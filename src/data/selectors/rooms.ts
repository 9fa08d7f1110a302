import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { createResourceSelectors, type DayBounds } from './selectResources';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';

const selectRooms = (state: RootState) => state.roomsReducers.rooms;

export const selectRoomById = (state: RootState, roomId: string | undefined) =>
  selectRooms(state).find(({ id }) => id === roomId);

const { selectVisible, selectBookable } = createResourceSelectors(selectRooms);

/** The room that the page around is about. */
export const useSelectorRoomByIdInRoute = () => useRecordInRoute(selectRooms, 'roomId');

/** The rooms of a location that the viewer may see, by title. */
export const useSelectorRoomsByOrganizationIdInProps = ({ organizationId }: { organizationId: string | undefined }) =>
  useAppSelector((state) => selectVisible(state, organizationId));

/** The same without the rooms that other companies hold on that day, which administrators see but don't book. */
export function useSelectorRoomsByOrganizationIdInRouteAssignedLast({ dayStart, dayEnd }: DayBounds) {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectBookable(state, organizationId, dayStart, dayEnd));
}
