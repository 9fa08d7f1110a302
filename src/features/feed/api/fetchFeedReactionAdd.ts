import { plainCall } from '@/data/api/plainCall';
import { post, postOnce } from '@/data/api/requests';
import { ACTIVITY_REACTION_TYPE_COMMENT, type ActivityReaction } from '@/data/records/activityReaction';
import type { Intention } from '@/data/records/intention';

/** What somebody sends of a like or a comment. */
export type NewReaction = Pick<ActivityReaction, 'activityRef' | 'data' | 'parentReactionRef' | 'type'>;

/** Nobody likes anything twice. */
export const reactionAddRequest = ({ reaction, intention }: { reaction: NewReaction; intention?: Intention }) =>
  reaction.type === ACTIVITY_REACTION_TYPE_COMMENT
    ? postOnce('/reactions/v1.0', { reaction }, intention)
    : post('/reactions/v1.0', { reaction });

/** For likes of comments, which the store doesn't hold. */
export const fetchFeedReactionAdd = async (of: { reaction: NewReaction }) =>
  (await plainCall<{ reaction: ActivityReaction }>(reactionAddRequest(of))).reaction;
