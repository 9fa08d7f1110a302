import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSnapshotList } from '@/data/hooks/useSnapshotList';
import { selectListedActivities } from '@/data/selectors/activities';
import { useAppSelector } from '@/data/store/hooks';
import { findSearchIndex } from '@/data/store/snapshotPages';
import { fetchActivitiesGet } from '../api/fetchActivitiesGet';

/** Returns the posts of the current location, or only those with a hashtag, and the loading state of the list. */
export function useFeed(hashtag?: string) {
  const { organization, userRef } = useOrganizationContext();
  const organizationId = organization.id;
  const index = useAppSelector(({ activitiesReducers }) =>
    findSearchIndex(activitiesReducers.searchIndexes, { organizationRef: organizationId, hashtag, userRef }),
  );
  const list = useSnapshotList(fetchActivitiesGet, { organizationId, hashtag, userRef }, index);
  const activities = useAppSelector((state) => selectListedActivities(state, index));
  // After signing in, the user's own list isn't in the store yet. Show this as loading.
  return {
    list: {
      ...list,
      isLoading: list.isLoading || (!index && !list.error),
    },
    activities,
  };
}
