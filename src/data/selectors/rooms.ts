import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { createResourceSelectors, type DayBounds } from './createResourceSelectors';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';

const selectRooms = (state: RootState) => state.roomsReducers.rooms;

export const selectRoomById = (state: RootState, roomId: string | undefined) =>
  selectRooms(state).find(({ id }) => id === roomId);

const { selectVisible, selectBookable } = createResourceSelectors(selectRooms);

export const useSelectorRoomByIdInRoute = () => useRecordInRoute(selectRooms, 'roomId');

/** Returns the rooms of a location that the viewer can see, sorted by title. */
export const useSelectorRoomsByOrganizationIdInProps = ({ organizationId }: { organizationId: string | undefined }) =>
  useAppSelector((state) => selectVisible(state, organizationId));

/**
 * Returns the rooms that the viewer can book on a day. Admins can see, but not book, rooms that are assigned to
 * companies.
 */
export function useSelectorRoomsByOrganizationIdInRouteAssignedLast({ dayStart, dayEnd }: DayBounds) {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectBookable(state, organizationId, dayStart, dayEnd));
}
