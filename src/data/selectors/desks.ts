import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { createResourceSelectors, type DayBounds } from './createResourceSelectors';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';

const selectDesks = (state: RootState) => state.desksReducers.desks;

export const selectDeskById = (state: RootState, deskId: string | undefined) =>
  selectDesks(state).find(({ id }) => id === deskId);

const { selectVisible, selectBookable } = createResourceSelectors(selectDesks);

export const useSelectorDeskInRoute = () => useRecordInRoute(selectDesks, 'deskId');

/** Returns the desks of a location that the viewer can see, sorted by title. */
export const useSelectorDesksByOrganizationIdInProps = ({ organizationId }: { organizationId: string | undefined }) =>
  useAppSelector((state) => selectVisible(state, organizationId));

/**
 * Returns the desks that the viewer can book on a day. Admins can see, but not book, desks that are assigned to
 * companies.
 */
export function useSelectorBookableDesksInRoute({ dayStart, dayEnd }: DayBounds) {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectBookable(state, organizationId, dayStart, dayEnd));
}
