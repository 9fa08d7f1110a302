import { View } from 'react-native';
import { fetchActivityTranslation } from '@/data/calls/translations';
import type { Activity } from '@/data/records/activity';
import { TextWrapper } from '@/ui/sections/TextWrapper';
import { TextMarkdown } from '@/ui/text/TextMarkdown';
import { TextRichTranslation } from '@/ui/text/TextRichTranslation';
import { TextUniversalSubhead } from '@/ui/text/TextUniversalSubhead';
import { ViewOverflowHidden } from '@/ui/text/ViewOverflowHidden';
import { type WithImageViewerProps, withImageViewer } from '@/ui/viewer/withImageViewer';
import { FeedActivityBarBottom } from './FeedActivityBarBottom';
import { FeedActivityPinnedLabel } from './FeedActivityPinnedLabel';
import { FeedActivityTitle } from './FeedActivityTitle';
import { FeedMediaGrid } from './FeedMediaGrid';
import { FeedUrlPreview } from './FeedUrlPreview';
import { renderHashtag } from './HashtagLink';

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
  const { id, text, locale, attachments, reactionCounts } = activity;
  const media = attachments?.media ?? [];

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
        fetchTranslation={(readerLocale) => fetchActivityTranslation({ id, locale: readerLocale })}
      />
      {attachments?.og && media.length === 0 && <FeedUrlPreview og={attachments.og} isInverted />}
      <FeedMediaGrid media={media} onTap={(selectedIndex) => onImageOpenTap({ media, selectedIndex })} />
      <FeedActivityBarBottom
        activity={activity}
        commentsCount={page?.commentsCount || (reactionCounts?.comment ?? 0)}
        onActivityCommentNewFocus={page?.onActivityCommentNewFocus}
      />
    </View>
  );
}

export const FeedActivity = withImageViewer<FeedActivityProps>(FeedActivityContent);
