import { plainCall } from '@/data/api/plainCall';
import { postOnce } from '@/data/api/requests';
import type { ActivityReaction } from '@/data/records/activityReaction';

/** What somebody sends of a like or a comment. */
export type NewReaction = Pick<ActivityReaction, 'activityRef' | 'data' | 'parentReactionRef' | 'type'>;

export const reactionAddRequest = ({ reaction }: { reaction: NewReaction }) =>
  postOnce('/reactions/v1.0', { reaction });

/** For likes of comments, which the store doesn't hold. */
export const fetchFeedReactionAdd = async (of: { reaction: NewReaction }) =>
  (await plainCall<{ reaction: ActivityReaction }>(reactionAddRequest(of))).reaction;
