import { View } from 'react-native';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { fetchActivityTranslation } from '@/data/calls/translations';
import type { Activity } from '@/data/records/activity';
import { useAppDispatch } from '@/data/store/hooks';
import { TextWrapper } from '@/ui/sections/TextWrapper';
import { TextMarkdown } from '@/ui/text/TextMarkdown';
import { TextRichTranslation } from '@/ui/text/TextRichTranslation';
import { TextUniversalSubhead } from '@/ui/text/TextUniversalSubhead';
import { ViewOverflowHidden } from '@/ui/text/ViewOverflowHidden';
import { type WithImageViewerProps, withImageViewer } from '@/ui/viewer/withImageViewer';
import { fetchActivityLikeAdd, fetchActivityLikeRemove } from '../api/fetchActivityLike';
import { FeedActivityBarBottom } from './FeedActivityBarBottom';
import { FeedActivityPinnedLabel } from './FeedActivityPinnedLabel';
import { FeedActivityTitle } from './FeedActivityTitle';
import { FeedMediaGrid } from './FeedMediaGrid';
import { FeedUrlPreview } from './FeedUrlPreview';
import { renderHashtag } from './HashtagLink';
import { useLike } from './useLike';

interface FeedActivityProps {
  activity: Activity;
  dateFormatted: string;
  /**
   * Set on the page of the post: the number of comments there, and a callback to focus the input. Elsewhere, the
   * buttons link to that page.
   */
  page?: { commentsCount: number; onActivityCommentNewFocus: () => void };
}

/** A post without its comments. */
function FeedActivityContent({
  activity,
  dateFormatted,
  page,
  onImageOpenTap,
}: FeedActivityProps & WithImageViewerProps) {
  const { id: activityId, organizationRef: organizationId, text, locale, attachments, reactionCounts } = activity;
  const dispatch = useAppDispatch();
  const media = attachments?.media ?? [];

  const like = useLike({
    likeId: activity.ownReactions?.like?.at(-1)?.id,
    likesCount: reactionCounts?.like ?? 0,
    add: async () => {
      await dispatch(fetchActivityLikeAdd({ activityId }));
      trackAmplitudeEvent('Feed Activity Like Added', { activityId, organizationId });
      // `fetchActivityLikeRemove` finds the id itself.
      return '';
    },
    remove: async () => {
      await dispatch(fetchActivityLikeRemove({ activityId }));
      trackAmplitudeEvent('Feed Activity Like Removed', { activityId, organizationId });
    },
  });

  return (
    <View>
      {activity.isPinned && <FeedActivityPinnedLabel />}
      <FeedActivityTitle activity={activity} dateFormatted={dateFormatted} isOnPage={page !== undefined} />
      {text !== '' && (
        <TextWrapper>
          <ViewOverflowHidden>
            <TextMarkdown Text={TextUniversalSubhead} renderHashtag={renderHashtag}>
              {text}
            </TextMarkdown>
          </ViewOverflowHidden>
        </TextWrapper>
      )}
      <TextRichTranslation
        text={text}
        locale={locale}
        renderHashtag={renderHashtag}
        fetchTranslation={(readerLocale) => fetchActivityTranslation({ id: activityId, locale: readerLocale })}
      />
      {attachments?.og && media.length === 0 && <FeedUrlPreview og={attachments.og} isInverted />}
      <FeedMediaGrid media={media} onTap={(selectedIndex) => onImageOpenTap({ media, selectedIndex })} />
      <FeedActivityBarBottom
        activity={activity}
        like={like}
        commentsCount={page?.commentsCount || (reactionCounts?.comment ?? 0)}
        onActivityCommentNewFocus={page?.onActivityCommentNewFocus}
      />
    </View>
  );
}

export const FeedActivity = withImageViewer<FeedActivityProps>(FeedActivityContent);
