import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { ActivityReaction, ActivityReactionType } from '@/data/records/activityReaction';

/** Fetches all likes of a post, or all its comments. */
export async function fetchFeedReactionsGet({
  activityId,
  reactionType,
}: {
  activityId: string;
  reactionType: ActivityReactionType;
}): Promise<ActivityReaction[]> {
  const response = await fetchJson<{ reactions?: ActivityReaction[] }>(
    get(path`/activities/v1.0/${activityId}/reactions`, { type: reactionType }),
  );
  return response.reactions ?? [];
}
