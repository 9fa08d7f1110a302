import type { Activity } from '@/data/records/activity';
import {
  ACTIVITY_REACTION_TYPE_LIKE,
  type ActivityReaction,
  type ActivityReactionType,
} from '@/data/records/activityReaction';
import {
  ACTIVITY_DELETE,
  FETCH_ACTIVITIES_GET_SUCCESS,
  FETCH_ACTIVITY_CREATE_SUCCESS,
  FETCH_ACTIVITY_DELETE_SUCCESS,
  FETCH_ACTIVITY_GET_SUCCESS,
  FETCH_ACTIVITY_PIN_SUCCESS,
  FETCH_ACTIVITY_REACTION_ADD_SUCCESS,
  FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS,
  FETCH_ACTIVITY_UNPIN_SUCCESS,
  FETCH_ACTIVITY_UPDATE_SUCCESS,
} from '../actions/activities';
import { defineSlice, SETTINGS_USER_REF_LOGGED_IN, SETTINGS_USER_REF_RESET, STORE_PURGE } from '../defineSlice';
import { removeItem, updateItem } from '../lists';
import { addOpenedItem, mergeSnapshotPage, type SnapshotRecords } from '../snapshotPages';

interface State extends Omit<SnapshotRecords<Activity>, 'items'> {
  activities: Activity[];
  /** The id of the post that the user has just written, until a list contains it. */
  activityCreatedId?: string;
}

/** Posts of all locations. Removed when a guest signs in, because other posts may be visible then. */
export const activitiesReducers = defineSlice<State>({
  name: 'activitiesReducers',
  initial: { activities: [], searchIndexes: [], openedIds: [] },
  resetBy: [SETTINGS_USER_REF_RESET, SETTINGS_USER_REF_LOGGED_IN, STORE_PURGE],
  transient: ['activityCreatedId', 'openedIds'],
  on: (on) => {
    on(FETCH_ACTIVITIES_GET_SUCCESS, ({ activities, activityCreatedId, ...lists }, { meta, payload }) => {
      const { items, searchIndexes } = mergeSnapshotPage({ items: activities, ...lists }, meta, {
        ...payload,
        items: payload.activities,
        deletedIds: payload.activitiesDeleted,
      });
      return {
        activities: items,
        searchIndexes,
        activityCreatedId: getUnlistedActivityId(searchIndexes, activityCreatedId),
      };
    });
    on(FETCH_ACTIVITY_CREATE_SUCCESS, (state, { payload: { activity } }) => ({
      ...storeOpenedActivity(state, activity),
      activityCreatedId: getUnlistedActivityId(state.searchIndexes, activity.id),
    }));
    on([FETCH_ACTIVITY_GET_SUCCESS, FETCH_ACTIVITY_UPDATE_SUCCESS], (state, { payload }) =>
      storeOpenedActivity(state, payload.activity),
    );
    on(FETCH_ACTIVITY_DELETE_SUCCESS, ({ activities }, { meta }) => ({
      activities: removeItem(activities, meta.activityId),
    }));
    on(ACTIVITY_DELETE, ({ activities }, { activityId }) => ({
      activities: removeItem(activities, activityId),
    }));

    for (const [changed, isPinned] of [
      [FETCH_ACTIVITY_PIN_SUCCESS, true],
      [FETCH_ACTIVITY_UNPIN_SUCCESS, false],
    ] as const)
      on(changed, ({ activities }, { meta }) => ({
        activities: updateItem(activities, meta.activityId, (activity) => ({ ...activity, isPinned })),
      }));

    on(FETCH_ACTIVITY_REACTION_ADD_SUCCESS, ({ activities }, { payload: { reaction } }) => ({
      activities: updateItem(activities, reaction.activityRef, (activity) =>
        includesViewerReaction(activity, reaction)
          ? activity
          : withReactions(activity, reaction.type, 1, (own) => [reaction, ...own]),
      ),
    }));
    on(
      FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS,
      ({ activities }, { meta: { activityId, reactionId, reactionKind } }) => ({
        activities: updateItem(activities, activityId, (activity) => {
          if (reactionKind !== ACTIVITY_REACTION_TYPE_LIKE)
            return withReactions(activity, reactionKind, -1, (own) => removeItem(own, reactionId));
          // Ignore the id, because the like may still be an optimistic update without one.
          const isLiked = getOwnReactions(activity, reactionKind).length > 0;
          return isLiked ? withReactions(activity, reactionKind, -1, () => []) : activity;
        }),
      }),
    );
  },
});

function storeOpenedActivity({ activities, openedIds }: State, activity: Activity): Partial<State> {
  const { items, ...opened } = addOpenedItem({ items: activities, openedIds }, activity);
  return { activities: items, ...opened };
}

const getUnlistedActivityId = (searchIndexes: State['searchIndexes'], activityId: string | undefined) =>
  searchIndexes.some(({ resultIds }) => resultIds.some((id) => id === activityId)) ? undefined : activityId;

const getOwnReactions = ({ ownReactions }: Activity, type: ActivityReactionType) => ownReactions?.[type] ?? [];

/** A user can only like a post once. */
const includesViewerReaction = (activity: Activity, { id, type }: ActivityReaction) =>
  getOwnReactions(activity, type).some((own) => type === ACTIVITY_REACTION_TYPE_LIKE || own.id === id);

function withReactions(
  activity: Activity,
  type: ActivityReactionType,
  added: number,
  changeOwn: (own: ActivityReaction[]) => ActivityReaction[],
): Activity {
  const count = Math.max((activity.reactionCounts?.[type] ?? 0) + added, 0);
  return {
    ...activity,
    reactionCounts: { ...activity.reactionCounts, [type]: count },
    ownReactions: { ...activity.ownReactions, [type]: changeOwn(getOwnReactions(activity, type)) },
  };
}
