import { useIntl } from 'react-intl';
import { hasMembershipRoleFeedCommentPermission } from '@/data/access/access';
import { refetchPages } from '@/data/api/pageRefetches';
import { isSameId } from '@/data/comparison/ids';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { ACTIVITY_REACTION_TYPE_LIKE, type ActivityReaction } from '@/data/records/activityReaction';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { ActivityCommentAction } from '@/ui/comments/ActivityCommentAction';
import { ActivityCommentSwipeable } from '@/ui/comments/ActivityCommentSwipeable';
import { useCommentAuthor } from '@/ui/comments/useCommentAuthor';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchFeedReactionAdd } from '../api/fetchFeedReactionAdd';
import { fetchFeedReactionDelete } from '../api/fetchFeedReactionDelete';
import { likeComment, unlikeComment } from '../rules/commentChanges';
import { displayFeedLikesLabel } from '../rules/counts';
import { renderHashtag } from './HashtagLink';
import type { CommentsChange } from './useComments';
import { useLike } from './useLike';

interface FeedActivityCommentProps {
  comment: ActivityReaction;
  onChange: (change: CommentsChange) => void;
  onCommentDelete: (comment: ActivityReaction) => void;
  onCommentReply: (comment: ActivityReaction) => void;
}

export function FeedActivityComment({ comment, onChange, onCommentDelete, onCommentReply }: FeedActivityCommentProps) {
  const { id, activityRef, userRef: authorRef, data, childrenCounts, ownChildren } = comment;
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, roleType, isAdmin, userRef } = useOrganizationContext();
  const author = useCommentAuthor(comment);

  const like = useLike({
    likeId: ownChildren?.like?.at(-1)?.id,
    likesCount: childrenCounts?.like ?? 0,
    add: async () => {
      const reaction = { activityRef, data: {}, parentReactionRef: id, type: ACTIVITY_REACTION_TYPE_LIKE };
      const added = await fetchFeedReactionAdd({ reaction });
      onChange(likeComment(id, added));
      return added.id;
    },
    remove: async (reactionId) => {
      await fetchFeedReactionDelete({ reactionId });
      onChange(unlikeComment(id, reactionId));
    },
    // The server may have processed the request nevertheless. Refetch the comments to find out.
    onFailure: refetchPages,
  });

  const isOwn = userRef !== undefined && userRef === authorRef;
  const reply = () => (userRef ? onCommentReply(comment) : navigation.navigate('ModalAuthPopup'));

  return (
    <ActivityCommentSwipeable
      date={comment.createDate}
      {...author}
      text={data.text}
      renderHashtag={renderHashtag}
      renderMention={({ mention = '', value }) => {
        const mentioned = data.mentions?.find((each) => isSameId(each.id, mention));
        if (!mentioned) return value;
        return (
          <ActionLinkPrimary href={getPageLink('/suite/profile/:userId', { userId: mention })}>
            {mentioned.value || intl.formatMessage({ id: 'utils-profile-name-default', defaultMessage: 'No Name' })}
          </ActionLinkPrimary>
        );
      }}
      actions={
        <>
          <ActivityCommentAction
            label={
              like.likesCount > 0
                ? displayFeedLikesLabel({ intl, likes: like.likesCount })
                : intl.formatMessage({ id: 'utils-stream-comments-like', defaultMessage: 'Like' })
            }
            isActive={like.isLiked}
            onTap={like.toggle}
          />
          {hasMembershipRoleFeedCommentPermission(roleType, organization) && (
            <ActivityCommentAction
              label={intl.formatMessage({ id: 'utils-stream-comments-reply', defaultMessage: 'Reply' })}
              onTap={reply}
            />
          )}
        </>
      }
      onCommentDelete={isOwn || isAdmin ? () => onCommentDelete(comment) : undefined}
    />
  );
}
