import { useIntl } from 'react-intl';
import { hasMembershipRoleFeedCommentPermission } from '@/data/access/access';
import { isSameId } from '@/data/comparison/ids';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { ActivityReaction } from '@/data/records/activityReaction';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { ActivityCommentAction } from '@/ui/comments/ActivityCommentAction';
import { ActivityCommentSwipeable } from '@/ui/comments/ActivityCommentSwipeable';
import { useCommentAuthor } from '@/ui/comments/useCommentAuthor';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { displayFeedLikesLabel } from '../rules/counts';
import { renderHashtag } from './HashtagLink';
import { useToggleLike } from './useToggleLike';

interface FeedActivityCommentProps {
  comment: ActivityReaction;
  onCommentDelete: (comment: ActivityReaction) => void;
  onCommentReply: (comment: ActivityReaction) => void;
}

export function FeedActivityComment({ comment, onCommentDelete, onCommentReply }: FeedActivityCommentProps) {
  const { id, activityRef, userRef: authorRef, data, childrenCounts, ownChildren } = comment;
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, roleType, isAdmin, userRef } = useOrganizationContext();
  const author = useCommentAuthor(comment);

  const toggleLike = useToggleLike(activityRef, id);
  const likesCount = childrenCounts?.like ?? 0;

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
              likesCount > 0
                ? displayFeedLikesLabel({ intl, likes: likesCount })
                : intl.formatMessage({ id: 'utils-stream-comments-like', defaultMessage: 'Like' })
            }
            isActive={Boolean(ownChildren?.like?.length)}
            onTap={toggleLike}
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
