import { type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard, type View } from 'react-native';
import { hasMembershipRoleFeedCommentPermission } from '@/data/access/access';
import { getDateTimeLongConfig } from '@/data/dates/dateFormats';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Activity } from '@/data/records/activity';
import type { ActivityReaction } from '@/data/records/activityReaction';
import { CommentNewInput } from '@/ui/comments/CommentNewInput';
import { CurrentUserPhoto } from '@/ui/images/CurrentUserPhoto';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import type { PageScrollHandle } from '@/ui/pages/usePageViewport';
import type { ActivityQueryParameter } from '../rules/links';
import { FeedActivity } from './FeedActivity';
import { FeedActivityComments } from './FeedActivityComments';
import { FeedCard } from './FeedCard';
import type { useCommentForm } from './useCommentForm';

interface FeedActivityMainProps {
  activity: Activity;
  comments: ActivityReaction[];
  areCommentsLoading: boolean;
  form: ReturnType<typeof useCommentForm>;
  page: RefObject<PageScrollHandle | null>;
  refreshing: boolean;
  onRefresh: () => void;
  /** Query parameters of the page. */
  filters: Partial<Record<ActivityQueryParameter, string>>;
}

/** A post with its comments, and the input for a new one. */
export function FeedActivityMain({
  activity,
  comments,
  areCommentsLoading,
  form,
  page,
  refreshing,
  onRefresh,
  filters,
}: FeedActivityMainProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, roleType, userRef } = useOrganizationContext();
  const mayComment = hasMembershipRoleFeedCommentPermission(roleType, organization);
  const section = useRef<View>(null);
  const { input } = form;

  const showComments = useEffectEvent(() => {
    if (filters.scrollToComments && section.current) page.current?.scrollTo(section.current);
    if (!filters.focusNewComment || !mayComment) return undefined;
    page.current?.scrollTo('end');
    const frame = requestAnimationFrame(() => input.current?.focus());
    return () => cancelAnimationFrame(frame);
  });
  useLayoutEffect(() => showComments(), []);

  const openSignIn = () => {
    // Blur the input, so that tapping it again reopens the sign-in popup if the user has closed it.
    input.current?.blur();
    navigation.navigate('ModalAuthPopup');
  };

  const submit = () => {
    Keyboard.dismiss();
    form.submit();
  };

  return (
    <PageBodySafeAreaViewColumn edges={mayComment ? ['left', 'right', 'bottom'] : ['left', 'right']}>
      <PageBodyScrollView ref={page} refreshing={refreshing} onRefresh={onRefresh}>
        <FeedCard>
          <FeedActivity
            activity={activity}
            dateFormatted={intl.formatDate(activity.createDate, getDateTimeLongConfig())}
            page={{
              commentsCount: comments.length,
              onActivityCommentNewFocus: () => input.current?.focus(),
            }}
          />
          <FeedActivityComments
            ref={section}
            activity={activity}
            comments={comments}
            isLoading={areCommentsLoading}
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
          isLoading={form.isSending}
          renderPhoto={userRef ? (photo) => <CurrentUserPhoto {...photo} /> : undefined}
          onFocus={userRef ? undefined : openSignIn}
          onCommentNewChange={form.setText}
          onCommentNewSubmit={submit}
        />
      )}
    </PageBodySafeAreaViewColumn>
  );
}
