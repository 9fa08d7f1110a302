import { useRef, useState } from 'react';
import { useViewer } from '@/data/hooks/organizationContext';
import { usePageResponse } from '@/data/hooks/usePageResponse';
import { ACTIVITY_REACTION_TYPE_COMMENT, type ActivityReaction } from '@/data/records/activityReaction';
import { fetchFeedReactionsGet } from '../api/fetchFeedReactionsGet';
import { removeComment } from '../rules/commentChanges';
import { getSortedComments } from '../rules/order';

/** Must be idempotent, since the comments may already contain the change. */
export type CommentsChange = (comments: ActivityReaction[]) => ActivityReaction[];

/** Fetches the comments on a post, and applies the changes made since the request was sent. */
export function useComments(activityId: string) {
  const viewer = useViewer();
  const [changes, setChanges] = useState<CommentsChange[]>([]);
  const changesCount = useRef(0);
  const [removedIds, setRemovedIds] = useState<string[]>([]);

  const { response, isLoading, reload } = usePageResponse(
    async () => {
      const since = changesCount.current;
      const reactions = await fetchFeedReactionsGet({ activityId, reactionType: ACTIVITY_REACTION_TYPE_COMMENT });
      return { since, comments: getSortedComments(reactions) };
    },
    { activityId, viewer },
  );

  const change = (next: CommentsChange) => {
    changesCount.current += 1;
    setChanges((earlier) => [...earlier, next]);
  };
  const comments = changes
    .slice(response?.since)
    .reduce((changed, changeComments) => changeComments(changed), response?.comments ?? []);

  /**
   * Hides a comment while it is being deleted. If the request fails, refetches the comments to find out whether it
   * still exists.
   */
  const remove = async (id: string, request: () => Promise<unknown>) => {
    if (removedIds.includes(id)) return;
    setRemovedIds((ids) => [...ids, id]);
    try {
      await request();
      change(removeComment(id));
    } catch {
      await reload();
    }
    setRemovedIds((ids) => ids.filter((removedId) => removedId !== id));
  };

  return {
    comments: comments.filter(({ id }) => !removedIds.includes(id)),
    isLoading: isLoading && !response,
    reload,
    change,
    remove,
  };
}
