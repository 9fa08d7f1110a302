import { createSelector } from 'reselect';
import { hasMembershipVisibilityAccess } from '@/data/helpers/access';
import { getSortedByTitle } from '@/data/helpers/sorting';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { selectMembershipByOrganizationId } from './memberships';
import { selectOfOrganization } from './selectOfOrganization';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';

const selectGuides = (state: RootState) => state.guidesReducers.guides;

const selectVisible = createSelector(
  [selectOfOrganization(selectGuides), selectMembershipByOrganizationId],
  (guides, membership) =>
    getSortedByTitle(
      guides.filter(
        // Without a title it is one that was closed to an earlier viewer.
        ({ title, visibilityType }) => title && hasMembershipVisibilityAccess(membership?.roleType, visibilityType),
      ),
    ),
);

/** The guide that the page around is about. */
export const useSelectorGuideByIdInRoute = () => useRecordInRoute(selectGuides, 'guideId');

/** The guides of the location of the page around that the viewer may read, by title. */
export function useSelectorGuidesByOrganizationIdInRoute() {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectVisible(state, organizationId));
}
