import type { Ref } from 'react';
import { View } from 'react-native';
import { hasMembershipRoleFeedCommentsAccess } from '@/data/access/access';
import { refetchPages } from '@/data/api/pageRefetches';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Activity } from '@/data/records/activity';
import { ACTIVITY_REACTION_TYPE_COMMENT, type ActivityReaction } from '@/data/records/activityReaction';
import { useAppDispatch } from '@/data/store/hooks';
import { Rows } from '@/ui/rows/Rows';
import { SectionLoadingWithHeight } from '@/ui/sections/SectionLoadingWithHeight';
import { makeStyles } from '@/ui/theme/makeStyles';
import { fetchCommentDelete } from '../api/fetchCommentDelete';
import { FeedActivityComment } from './FeedActivityComment';
import { FEED_ACTIVITY_PADDING_HORIZONTAL } from './feedSizes';

interface FeedActivityCommentsProps {
  ref: Ref<View>;
  activity: Activity;
  comments: ActivityReaction[];
  isLoading: boolean;
  onCommentReply: (comment: ActivityReaction) => void;
  onCommentDeleted: (commentId: string) => void;
}

/** The comments on a post, the oldest first. */
export function FeedActivityComments({
  ref,
  activity: { id: activityId, reactionCounts },
  comments,
  isLoading,
  onCommentReply,
  onCommentDeleted,
}: FeedActivityCommentsProps) {
  const styles = useStyles();
  const dispatch = useAppDispatch();
  const { organization, roleType } = useOrganizationContext();
  const isWaiting = comments.length === 0 && isLoading && Boolean(reactionCounts?.comment);
  const isEmpty = comments.length === 0 || !hasMembershipRoleFeedCommentsAccess(roleType, organization);
  if (isEmpty && !isWaiting) return null;

  const removeComment = ({ id: reactionId }: ActivityReaction) =>
    dispatch(fetchCommentDelete({ activityId, reactionId, reactionKind: ACTIVITY_REACTION_TYPE_COMMENT })).then(
      () => onCommentDeleted(reactionId),
      refetchPages,
    );

  return (
    <View ref={ref} style={styles.container}>
      {isWaiting && <SectionLoadingWithHeight />}
      <Rows items={comments} gap={16}>
        {(comment) => (
          <FeedActivityComment comment={comment} onCommentDelete={removeComment} onCommentReply={onCommentReply} />
        )}
      </Rows>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: {
    marginVertical: 8,
    borderTopWidth: 1,
    borderTopColor: theme.surfaceVariant,
    paddingHorizontal: FEED_ACTIVITY_PADDING_HORIZONTAL,
    paddingTop: 16,
    paddingBottom: 8,
  },
}));
