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
  FETCH_COMMENTS_GET_SUCCESS,
} from '../actions/activities';
import { defineSlice, SETTINGS_USER_REF_LOGGED_IN, SETTINGS_USER_REF_RESET, STORE_PURGE } from '../defineSlice';
import { addItem, addItems, removeItem, updateItem } from '../lists';
import { addOpenedItem, mergeSnapshotPage, type SnapshotRecords } from '../snapshotPages';

interface State extends Omit<SnapshotRecords<Activity>, 'items'> {
  activities: Activity[];
  /** Comments on the posts that were opened. */
  comments: ActivityReaction[];
  /** The id of the post that the user has just written, until a list contains it. */
  activityCreatedId?: string;
}

/** Posts of all locations. Removed when a guest signs in, because other posts may be visible then. */
export const activitiesReducers = defineSlice<State>({
  name: 'activitiesReducers',
  initial: { activities: [], comments: [], searchIndexes: [], openedIds: [] },
  resetBy: [SETTINGS_USER_REF_RESET, SETTINGS_USER_REF_LOGGED_IN, STORE_PURGE],
  transient: ['activityCreatedId', 'comments', 'openedIds'],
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

    on(FETCH_COMMENTS_GET_SUCCESS, ({ comments }, { meta, payload }) => ({
      comments: addItems(comments, payload.reactions, ({ activityRef }) => activityRef !== meta.activityId),
    }));
    on(FETCH_ACTIVITY_REACTION_ADD_SUCCESS, (state, { payload: { reaction } }) => {
      const { activityRef, parentReactionRef, type } = reaction;
      if (type === ACTIVITY_REACTION_TYPE_LIKE) return changeOwnLike(state, activityRef, parentReactionRef, reaction);
      return {
        activities: updateItem(state.activities, activityRef, (activity) => {
          const own = activity.ownReactions?.comment ?? [];
          const isKnown = own.some(({ id }) => id === reaction.id);
          return isKnown ? activity : { ...activity, ...changeReactions(activity, type, [reaction, ...own], 1) };
        }),
        comments: addItem(state.comments, reaction),
      };
    });
    on(FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS, (state, { meta }) => {
      const { activityId, parentReactionRef, reactionId, reactionKind } = meta;
      if (reactionKind === ACTIVITY_REACTION_TYPE_LIKE) return changeOwnLike(state, activityId, parentReactionRef);
      const comments = removeItem(state.comments, reactionId);
      if (comments === state.comments) return undefined;
      return {
        activities: updateItem(state.activities, activityId, (activity) => {
          const own = removeItem(activity.ownReactions?.comment ?? [], reactionId);
          return { ...activity, ...changeReactions(activity, reactionKind, own, -1) };
        }),
        comments,
      };
    });
  },
});

function storeOpenedActivity({ activities, openedIds }: State, activity: Activity): Partial<State> {
  const { items, ...opened } = addOpenedItem({ items: activities, openedIds }, activity);
  return { activities: items, ...opened };
}

const getUnlistedActivityId = (searchIndexes: State['searchIndexes'], activityId: string | undefined) =>
  searchIndexes.some(({ resultIds }) => resultIds.some((id) => id === activityId)) ? undefined : activityId;

/**
 * Adds the user's like to a post or to a comment on it, or removes it. Ignores the id of the like, because an
 * optimistic update has none.
 */
function changeOwnLike(
  { activities, comments }: State,
  activityId: string,
  commentId: string | undefined,
  like?: ActivityReaction,
): Partial<State> {
  const change = (reactions: Reactions): Reactions => {
    const isLiked = Boolean(reactions.ownReactions?.like?.length);
    if (isLiked === Boolean(like)) return reactions;
    return changeReactions(reactions, ACTIVITY_REACTION_TYPE_LIKE, like ? [like] : [], like ? 1 : -1);
  };
  if (!commentId)
    return { activities: updateItem(activities, activityId, (activity) => ({ ...activity, ...change(activity) })) };
  return {
    comments: updateItem(comments, commentId, (comment) => {
      const changed = change({ reactionCounts: comment.childrenCounts, ownReactions: comment.ownChildren });
      return { ...comment, childrenCounts: changed.reactionCounts, ownChildren: changed.ownReactions };
    }),
  };
}

type Reactions = Pick<Activity, 'reactionCounts' | 'ownReactions'>;

/** Replaces the user's own likes or comments, and changes the number of all. */
const changeReactions = (
  { reactionCounts, ownReactions }: Reactions,
  type: ActivityReactionType,
  own: ActivityReaction[],
  added: number,
): Reactions => ({
  reactionCounts: { ...reactionCounts, [type]: Math.max((reactionCounts?.[type] ?? 0) + added, 0) },
  ownReactions: { ...ownReactions, [type]: own },
});
