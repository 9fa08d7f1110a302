import { fetchJson } from '@/data/api/fetchJson';
import { post } from '@/data/api/requests';
import type { ActivityReaction } from '@/data/records/activityReaction';

/** What somebody sends of a like. */
export type NewLike = Pick<ActivityReaction, 'activityRef' | 'data' | 'parentReactionRef' | 'type'>;

/** Nobody likes anything twice. */
export const createReactionAddRequest = (reaction: NewLike) => post('/reactions/v1.0', { reaction });

/** For likes of comments, which the store doesn't hold. */
export const fetchFeedReactionAdd = async ({ reaction }: { reaction: NewLike }) =>
  (await fetchJson<{ reaction: ActivityReaction }>(createReactionAddRequest(reaction))).reaction;
