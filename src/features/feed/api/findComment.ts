import { findSentIn } from '@/data/api/findSent';
import { isSameId } from '@/data/helpers/ids';
import { isSame } from '@/data/helpers/sameness';
import type { ActivityReaction } from '@/data/records/activityReaction';
import { fetchActivityGet } from './fetchActivityGet';
import type { NewReaction } from './fetchFeedReactionAdd';
import { fetchFeedReactionsGet } from './fetchFeedReactionsGet';

/** The comment that was sent. The post has one more then. */
export const findComment = findSentIn<NewReaction, ActivityReaction>(
  ({ activityRef: activityId, type: reactionType }, { userRef }) =>
    async (dispatch) => {
      const [comments] = await Promise.all([
        fetchFeedReactionsGet({ activityId, reactionType }),
        dispatch(fetchActivityGet({ activityId })),
      ]);
      return comments.filter((comment) => isSameId(comment.userRef, userRef));
    },
  ({ data, parentReactionRef }, sent) =>
    isSame(data.text, sent.data.text) && isSame(parentReactionRef, sent.parentReactionRef),
);
