import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { ACTIVITY_REACTION_TYPE_LIKE, type ActivityReaction } from '@/data/records/activityReaction';

/** Fetches all likes of a post. */
export async function fetchLikesGet({ activityId }: { activityId: string }): Promise<ActivityReaction[]> {
  const response = await fetchJson<{ reactions?: ActivityReaction[] }>(
    get(path`/activities/v1.0/${activityId}/reactions`, { type: ACTIVITY_REACTION_TYPE_LIKE }),
  );
  return response.reactions ?? [];
}
