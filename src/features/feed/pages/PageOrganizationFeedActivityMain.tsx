import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchBadgeFeedActivityDismiss } from '@/data/calls/badges';
import { hasMembershipRoleFeedAccess } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { useBadgeDismissal } from '@/data/hooks/useBadgeDismissal';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorActivityInRoute } from '@/data/selectors/activities';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { pageLink } from '@/ui/navigation/pageLink';
import type { PageProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageLadder } from '@/ui/pages/PageLadder';
import type { ScrollingPage } from '@/ui/pages/usePageSight';
import { fetchActivityGet } from '../api/fetchActivityGet';
import { addComment } from '../rules/commentChanges';
import type { ActivityFilter } from '../rules/links';
import { FeedActivityMain } from '../sections/FeedActivityMain';
import { useActivityActions } from '../sections/useActivityActions';
import { useCommentForm } from '../sections/useCommentForm';
import { useComments } from '../sections/useComments';

/** One post, and what others say to it. */
export default function PageOrganizationFeedActivityMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/feed/activities/:activityId', ActivityFilter>) {
  const { activityId, organizationId, ...filters } = route.params;
  useTrackAmplitudePageOpenEvent('Feed Activity Opened');
  const intl = useIntl();
  const { organization, roleType } = usePlace();
  const load = useLoad(fetchActivityGet, { activityId });
  const activity = useSelectorActivityInRoute();
  const comments = useComments(activityId);
  const page = useRef<ScrollingPage>(null);
  const { isDeleting, share, pin, edit, report, remove } = useActivityActions(activity, useCloseScreen());
  useBadgeDismissal(fetchBadgeFeedActivityDismiss, { activityId }, load);

  // It belongs to the page, not to the post: somebody who signs in while writing goes on writing.
  const form = useCommentForm({
    activityId,
    organizationId,
    onSent: (comment) => {
      comments.change(addComment(comment));
      page.current?.show('end');
    },
  });

  return (
    <>
      <HeaderForPages
        titleText={intl.formatMessage({ defaultMessage: 'Feed Post' })}
        rightButtons={[...remove, ...report, ...edit, ...pin, ...share]}
      />
      {isDeleting ? (
        <PageBodyLoading />
      ) : (
        <PageLadder
          load={load}
          record={activity}
          hasAccess={hasMembershipRoleFeedAccess(roleType, organization)}
          missingText={intl.formatMessage({ defaultMessage: 'The post does not exist or was deleted.' })}
          missingHref={pageLink('/suite/organizations/:organizationId/feed', { organizationId })}
        >
          {(shown) => (
            <FeedActivityMain
              activity={shown}
              comments={comments}
              form={form}
              page={page}
              filters={filters}
              refreshing={load.isRefreshing}
              onRefresh={() => {
                load.reload();
                comments.reload();
              }}
            />
          )}
        </PageLadder>
      )}
    </>
  );
}
