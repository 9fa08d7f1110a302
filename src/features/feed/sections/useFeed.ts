import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSnapshotList } from '@/data/hooks/useSnapshotList';
import { selectListedActivities } from '@/data/selectors/activities';
import { useAppSelector } from '@/data/store/hooks';
import { findSearchIndex } from '@/data/store/snapshotPages';
import { fetchActivitiesGet } from '../api/fetchActivitiesGet';

/** The posts of the location around, or those with a hashtag, and what loads them. */
export function useFeed(hashtag?: string) {
  const { organization, userRef } = useOrganizationContext();
  const organizationId = organization.id;
  const index = useAppSelector(({ activitiesReducers }) =>
    findSearchIndex(activitiesReducers.searchIndexes, { organizationRef: organizationId, hashtag, userRef }),
  );
  const list = useSnapshotList(fetchActivitiesGet, { organizationId, hashtag, userRef }, index);
  const activities = useAppSelector((state) => selectListedActivities(state, index));
  // Somebody who signs in has to wait for a list of their own.
  return {
    list: {
      ...list,
      isLoading: list.isLoading || (!index && !list.error),
    },
    activities,
  };
}
