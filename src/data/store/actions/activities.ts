import type { Activity } from '@/data/records/activity';
import type { ActivityReaction, ActivityReactionType } from '@/data/records/activityReaction';
import { counted, defineAction, defineAnswer, defineDone } from '../defineAction';
import type { SearchAnswer, SearchMeta } from '../searchIndexes';

type OfActivity = { activityId: string };

/** A page of a location's feed, or of its posts with one hashtag, as one user sees it. */
export const FETCH_ACTIVITIES_GET_SUCCESS = defineAnswer<
  SearchAnswer & { activities: Activity[]; activitiesDeleted: string[] },
  SearchMeta
>('FETCH_ACTIVITIES_GET_SUCCESS');
export const FETCH_ACTIVITY_GET_SUCCESS = defineAnswer<{ activity: Activity }>('FETCH_ACTIVITY_GET_SUCCESS');
export const FETCH_ACTIVITY_CREATE_SUCCESS = defineAnswer<{ activity: Activity }>('FETCH_ACTIVITY_CREATE_SUCCESS');
export const FETCH_ACTIVITY_UPDATE_SUCCESS = defineAnswer<{ activity: Activity }>('FETCH_ACTIVITY_UPDATE_SUCCESS');
export const FETCH_ACTIVITY_DELETE_SUCCESS = defineDone<OfActivity>('FETCH_ACTIVITY_DELETE_SUCCESS');
export const ACTIVITY_DELETE = defineAction<OfActivity>('ACTIVITY_DELETE');

export const FETCH_ACTIVITY_PIN_SUCCESS = defineDone<OfActivity>('FETCH_ACTIVITY_PIN_SUCCESS');
export const FETCH_ACTIVITY_UNPIN_SUCCESS = defineDone<OfActivity>('FETCH_ACTIVITY_UNPIN_SUCCESS');

/** The viewer's own likes and comments. */
export const FETCH_ACTIVITY_REACTION_ADD_SUCCESS = defineAnswer<{ reaction: ActivityReaction }>(
  'FETCH_ACTIVITY_REACTION_ADD_SUCCESS',
);
export const FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS = counted(
  defineDone<OfActivity & { reactionId: string; reactionKind: ActivityReactionType }>(
    'FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS',
  ),
);
