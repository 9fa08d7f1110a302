import { fetchJson } from '@/data/api/fetchJson';
import { post } from '@/data/api/requests';
import type { ActivityReaction } from '@/data/records/activityReaction';

/** Fields of a new like that the client sends. */
export type NewLike = Pick<ActivityReaction, 'activityRef' | 'data' | 'parentReactionRef' | 'type'>;

/** Needs no idempotency key: a user can like something only once. */
export const createReactionAddRequest = (reaction: NewLike) => post('/reactions/v1.0', { reaction });

/** Likes a comment. Returns the like, so that the caller can update the comment, which isn't in the store. */
export const fetchFeedReactionAdd = async ({ reaction }: { reaction: NewLike }) =>
  (await fetchJson<{ reaction: ActivityReaction }>(createReactionAddRequest(reaction))).reaction;
