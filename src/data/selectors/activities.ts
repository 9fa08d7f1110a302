import { createSelector } from 'reselect';
import { compareDates } from '@/data/comparison/sorting';
import type { Activity } from '@/data/records/activity';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { getListedRecords, type SearchIndex } from '@/data/store/snapshotPages';
import { useRecordInRoute } from './useRecordInRoute';

const selectActivities = (state: RootState) => state.activitiesReducers.activities;

export const useSelectorActivityInRoute = () => useRecordInRoute(selectActivities, 'activityId');

/**
 * Returns the posts of a list. The feed also contains a post that the user has just written, before the server lists
 * it.
 */
export const selectListedActivities = createSelector(
  [
    selectActivities,
    ({ activitiesReducers }: RootState) => activitiesReducers.activityCreatedId,
    (_: RootState, index: SearchIndex | undefined) => index,
  ],
  (activities, createdId, index) => {
    const created = activities.filter(
      ({ id, organizationRef }) => id === createdId && organizationRef === index?.organizationRef && !index.hashtag,
    );
    return getSortedActivities([...new Set([...created, ...getListedRecords(activities, index)])]);
  },
);

const selectComments = createSelector(
  [(state: RootState) => state.activitiesReducers.comments, (_, activityId: string) => activityId],
  (comments, activityId) =>
    comments
      .filter(({ activityRef }) => activityRef === activityId)
      .sort((one, other) => compareDates(one.createDate, other.createDate)),
);

/** Returns the comments on a post, the oldest first. */
export const useSelectorComments = (activityId: string) => useAppSelector((state) => selectComments(state, activityId));

/** Sorts pinned posts first, and then by date, the newest first. */
export const getSortedActivities = (activities: Activity[] = []) =>
  [...activities].sort(
    (one, other) =>
      Number(other.isPinned ?? false) - Number(one.isPinned ?? false) || compareDates(other.createDate, one.createDate),
  );
