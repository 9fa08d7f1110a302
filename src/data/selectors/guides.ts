import { createSelector } from 'reselect';
import { hasMembershipVisibilityAccess } from '@/data/access/access';
import { getSortedByTitle } from '@/data/comparison/sorting';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { createOrganizationSelector } from './createOrganizationSelector';
import { selectMembershipByOrganizationId } from './memberships';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';

const selectGuides = (state: RootState) => state.guidesReducers.guides;

const selectVisibleGuides = createSelector(
  [createOrganizationSelector(selectGuides), selectMembershipByOrganizationId],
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
  return useAppSelector((state) => selectVisibleGuides(state, organizationId));
}
