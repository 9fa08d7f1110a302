import { createSelector } from 'reselect';
import { hasMembershipVisibilityAccess } from '@/data/access/access';
import { getSortedByTitle } from '@/data/comparison/sorting';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { createOrganizationSelector } from './createOrganizationSelector';
import { selectViewerMembership } from './memberships';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';

const selectGuides = (state: RootState) => state.guidesReducers.guides;

const selectVisibleGuides = createSelector(
  [createOrganizationSelector(selectGuides), selectViewerMembership],
  (guides, membership) =>
    getSortedByTitle(
      guides.filter(
        // The server omits the title for users without access. The store may contain such a record of an earlier user.
        ({ title, visibilityType }) => title && hasMembershipVisibilityAccess(membership?.roleType, visibilityType),
      ),
    ),
);

export const useSelectorGuideInRoute = () => useRecordInRoute(selectGuides, 'guideId');

/** Returns the guides of the current page's location that the viewer can see, sorted by title. */
export function useSelectorGuidesInRoute() {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectVisibleGuides(state, organizationId));
}
