import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { hasMembershipRoleFeedCommentPermission, hasMembershipRoleFeedCommentsAccess } from '@/data/access/access';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Activity } from '@/data/records/activity';
import { MIN_TEXT_SCALE } from '@/platform/shrinkToFitText/types';
import { ActionLink } from '@/ui/buttons/ActionLink';
import { ButtonFilledTonalAndroid } from '@/ui/buttons/ButtonFilledTonalAndroid';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { displayFeedCommentsLabel, displayFeedLikesLabel } from '../rules/counts';
import { getActivityLink } from '../rules/links';
import { FEED_ACTIVITY_PADDING_HORIZONTAL } from './feedSizes';
import { useToggleLike } from './useToggleLike';

interface FeedActivityBarBottomProps {
  activity: Activity;
  commentsCount: number;
  /** Undefined in lists, where the buttons link to the page of the post. */
  onActivityCommentNewFocus?: () => void;
}

/** The numbers of likes and comments of a post, and the buttons to like and comment. */
export function FeedActivityBarBottom({
  activity,
  commentsCount,
  onActivityCommentNewFocus,
}: FeedActivityBarBottomProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const styles = useStyles();
  const navigation = useNavigation();
  const { organization, roleType } = useOrganizationContext();
  const toggleLike = useToggleLike(activity.id);
  const isLiked = Boolean(activity.ownReactions?.like?.length);
  const likesCount = activity.reactionCounts?.like ?? 0;
  const hasLikes = likesCount > 0;
  const hasComments = commentsCount > 0 && hasMembershipRoleFeedCommentsAccess(roleType, organization);
  const isOnPage = onActivityCommentNewFocus !== undefined;
  const label = {
    numberOfLines: 1,
    styleColor: theme.onSurfaceVariant,
    style: fontMaterialStyles.textAppearanceLabelLarge,
  };
  const labelLike = intl.formatMessage({ id: 'utils-stream-comments-like', defaultMessage: 'Like' });
  const labelComment = intl.formatMessage({ id: 'utils-stream-comments-comment', defaultMessage: 'Comment' });
  const length = Math.max(labelLike.length, labelComment.length);
  // Both buttons have the same width. They wrap if the longer label doesn't fit into half of the row, even at the
  // minimum text size.
  const half = [styles.half, { flexBasis: BUTTON_PADDING + scaleByFontScale(MIN_LETTER_WIDTH * length) }];

  return (
    <View style={styles.container}>
      {(hasLikes || hasComments) && (
        <View style={styles.labels}>
          {hasLikes && (
            <ActionLink
              {...label}
              onTap={() => navigation.navigate('ModalOrganizationFeedActivityLikes', { activity })}
            >
              {displayFeedLikesLabel({ intl, likes: likesCount })}
            </ActionLink>
          )}
          {hasComments && (
            <ActionLink {...label} href={isOnPage ? undefined : getActivityLink(activity, 'scrollToComments')}>
              {displayFeedCommentsLabel({ comments: commentsCount, intl })}
            </ActionLink>
          )}
        </View>
      )}
      <View style={styles.buttons}>
        <ButtonFilledTonalAndroid
          label={labelLike}
          iconLeftNameAndroid={isLiked ? 'favorite' : 'favorite-border'}
          isOn={isLiked}
          isNarrow
          onTap={toggleLike}
          style={half}
        />
        {hasMembershipRoleFeedCommentPermission(roleType, organization) && (
          <ButtonFilledTonalAndroid
            label={labelComment}
            iconLeftNameAndroid="comment"
            isNarrow
            onTap={onActivityCommentNewFocus}
            href={isOnPage ? undefined : getActivityLink(activity, 'focusNewComment')}
            style={half}
          />
        )}
      </View>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  container: { paddingHorizontal: FEED_ACTIVITY_PADDING_HORIZONTAL, paddingVertical: 8, gap: 8 },
  labels: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  half: { flexGrow: 1, flexShrink: 1 },
}));

/** Width of the icon and of the padding around icon and label. */
const BUTTON_PADDING = 42;
const MIN_LETTER_WIDTH = 9 * MIN_TEXT_SCALE;
