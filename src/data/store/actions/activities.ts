import type { Activity } from '@/data/records/activity';
import type { ActivityReaction, ActivityReactionType } from '@/data/records/activityReaction';
import { defineAction, defineResponseAction, defineVoidAction, markAsNonIdempotent } from '../defineAction';
import type { SnapshotPage, SnapshotPageMeta } from '../snapshotPages';

type ActivityIdMeta = { activityId: string };

/** A page of a location's feed, or of its posts with one hashtag. */
export const FETCH_ACTIVITIES_GET_SUCCESS = defineResponseAction<
  SnapshotPage & { activities: Activity[]; activitiesDeleted: string[] },
  SnapshotPageMeta
>('FETCH_ACTIVITIES_GET_SUCCESS');
export const FETCH_ACTIVITY_GET_SUCCESS = defineResponseAction<{ activity: Activity }>('FETCH_ACTIVITY_GET_SUCCESS');
export const FETCH_ACTIVITY_CREATE_SUCCESS = defineResponseAction<{ activity: Activity }>(
  'FETCH_ACTIVITY_CREATE_SUCCESS',
);
export const FETCH_ACTIVITY_UPDATE_SUCCESS = defineResponseAction<{ activity: Activity }>(
  'FETCH_ACTIVITY_UPDATE_SUCCESS',
);
export const FETCH_ACTIVITY_DELETE_SUCCESS = defineVoidAction<ActivityIdMeta>('FETCH_ACTIVITY_DELETE_SUCCESS');
export const ACTIVITY_DELETE = defineAction<ActivityIdMeta>('ACTIVITY_DELETE');

export const FETCH_ACTIVITY_PIN_SUCCESS = defineVoidAction<ActivityIdMeta>('FETCH_ACTIVITY_PIN_SUCCESS');
export const FETCH_ACTIVITY_UNPIN_SUCCESS = defineVoidAction<ActivityIdMeta>('FETCH_ACTIVITY_UNPIN_SUCCESS');

/** All comments on a post. */
export const FETCH_COMMENTS_GET_SUCCESS = defineResponseAction<{ reactions: ActivityReaction[] }, ActivityIdMeta>(
  'FETCH_COMMENTS_GET_SUCCESS',
);
/** Likes and comments of the viewer. */
export const FETCH_ACTIVITY_REACTION_ADD_SUCCESS = defineResponseAction<{ reaction: ActivityReaction }>(
  'FETCH_ACTIVITY_REACTION_ADD_SUCCESS',
);
export const FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS = markAsNonIdempotent(
  defineVoidAction<
    ActivityIdMeta & { reactionId: string; reactionKind: ActivityReactionType; parentReactionRef?: string }
  >('FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS'),
);
