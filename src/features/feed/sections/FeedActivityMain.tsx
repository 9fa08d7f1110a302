import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard, type ScrollView, type View } from 'react-native';
import { hasMembershipRoleFeedCommentPermission } from '@/data/helpers/access';
import { getDateTimeLongConfig } from '@/data/helpers/dateFormats';
import { usePlace } from '@/data/hooks/place';
import type { Activity } from '@/data/records/activity';
import { CommentNewInput } from '@/ui/comments/CommentNewInput';
import { OwnPhoto } from '@/ui/images/OwnPhoto';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { LAYOUT_TIME } from '@/ui/pages/usePageSight';
import type { ActivityFilter } from '../rules/links';
import { FeedActivity } from './FeedActivity';
import { FeedActivityComments } from './FeedActivityComments';
import { FeedCard } from './FeedCard';
import type { useCommentForm } from './useCommentForm';
import type { useComments } from './useComments';

interface FeedActivityMainProps {
  activity: Activity;
  comments: ReturnType<typeof useComments>;
  form: ReturnType<typeof useCommentForm>;
  scroller: RefObject<ScrollView | null>;
  refreshing: boolean;
  onRefresh: () => void;
  /** What the link to the page asks for. */
  filters: Partial<Record<ActivityFilter, string>>;
}

/** A post with its comments, and the bar in which one writes another. */
export function FeedActivityMain({
  activity,
  comments,
  form,
  scroller,
  refreshing,
  onRefresh,
  filters,
}: FeedActivityMainProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, roleType, userRef } = usePlace();
  const mayComment = hasMembershipRoleFeedCommentPermission(roleType, organization);
  const section = useRef<View>(null);
  const { input } = form;

  const showComments = useEffectEvent(() => {
    if (filters.focusNewComment && mayComment) {
      const frame = requestAnimationFrame(() => {
        scroller.current?.scrollToEnd({ animated: false });
        input.current?.focus();
      });
      return () => cancelAnimationFrame(frame);
    }
    if (!filters.scrollToComments) return undefined;
    const timer = setTimeout(() => scrollTo(scroller.current, section.current), LAYOUT_TIME);
    return () => clearTimeout(timer);
  });
  useEffect(() => showComments(), []);

  const askToSignIn = () => {
    // Whoever comes back without having signed in can tap it again.
    input.current?.blur();
    navigation.navigate('ModalAuthPopup');
  };

  const submit = () => {
    Keyboard.dismiss();
    form.submit();
  };

  return (
    <PageBodySafeAreaViewColumn edges={mayComment ? ['left', 'right', 'bottom'] : ['left', 'right']}>
      <PageBodyScrollView ref={scroller} refreshing={refreshing} onRefresh={onRefresh}>
        <FeedCard>
          <FeedActivity
            activity={activity}
            dateFormatted={intl.formatDate(activity.createDate, getDateTimeLongConfig())}
            page={{
              commentsCount: comments.comments.length,
              onActivityCommentNewFocus: () => input.current?.focus(),
            }}
          />
          <FeedActivityComments
            ref={section}
            activity={activity}
            comments={comments}
            onCommentReply={form.reply}
            onCommentDeleted={form.forget}
          />
        </FeedCard>
      </PageBodyScrollView>
      {mayComment && (
        <CommentNewInput
          ref={input}
          text={form.text}
          placeholder={intl.formatMessage({
            id: 'suite-page-organization-stream-activity-main-comment-placeholder',
            defaultMessage: 'Add a comment...',
          })}
          isHashtagSupported
          isMentionValid={form.isMentionValid}
          isLoading={form.isSubmitting}
          renderPhoto={userRef ? (photo) => <OwnPhoto {...photo} /> : undefined}
          onFocus={userRef ? undefined : askToSignIn}
          onCommentNewChange={form.setText}
          onCommentNewSubmit={submit}
        />
      )}
    </PageBodySafeAreaViewColumn>
  );
}

function scrollTo(scroller: ScrollView | null, target: View | null) {
  const page = scroller?.getNativeScrollRef();
  if (!page || !target) return;
  const distance = target.getBoundingClientRect().top - page.getBoundingClientRect().top;
  scroller?.scrollTo({ y: page.scrollTop + distance });
}
