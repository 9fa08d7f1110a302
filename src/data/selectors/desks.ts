import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { createResourceSelectors, type DayBounds } from './selectResources';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';

const selectDesks = (state: RootState) => state.desksReducers.desks;

export const selectDeskById = (state: RootState, deskId: string | undefined) =>
  selectDesks(state).find(({ id }) => id === deskId);

const { selectVisible, selectBookable } = createResourceSelectors(selectDesks);

/** The desk that the page around is about. */
export const useSelectorDeskByIdInRoute = () => useRecordInRoute(selectDesks, 'deskId');

/** The desks of a location that the viewer may see, by title. */
export const useSelectorDesksByOrganizationIdInProps = ({ organizationId }: { organizationId: string | undefined }) =>
  useAppSelector((state) => selectVisible(state, organizationId));

/** The same without the desks that other companies hold on that day, which administrators see but don't book. */
export function useSelectorDesksByOrganizationIdInRoute({ dayStart, dayEnd }: DayBounds) {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectBookable(state, organizationId, dayStart, dayEnd));
}
